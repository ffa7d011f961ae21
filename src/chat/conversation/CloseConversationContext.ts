import { createContext } from 'react';

/** For the screens of a conversation: closes all of them. */
export const CloseConversationContext = createContext<() => unknown>(() => undefined);
