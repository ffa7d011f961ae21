/*
 * Runs the query for a room's messages once and shares its result through a context, so that the
 * components below read one list and one set of actions.
 */
import { observer } from 'mobx-react-lite';
import { createContext, use, type PropsWithChildren } from 'react';

import { useChatRoomMessagesQuery } from './useChatRoomMessagesQuery';

const ChatRoomMessagesContext = createContext<ReturnType<typeof useChatRoomMessagesQuery> | null>(
  null,
);

/** The messages of a room, for all components of its conversation. */
export const ChatRoomMessagesProvider = observer(function ChatRoomMessagesProvider({
  roomGuid,
  children,
}: PropsWithChildren<{ roomGuid: string }>) {
  // The hook runs inside the observer, so a change to MobX state that it reads renders the
  // provider again.
  return (
    <ChatRoomMessagesContext value={useChatRoomMessagesQuery(roomGuid)}>
      {children}
    </ChatRoomMessagesContext>
  );
});

export function useChatRoomMessageContext() {
  const messages = use(ChatRoomMessagesContext);
  // Null is the context's default and means that no provider stands above.
  if (!messages) {
    throw new Error('useChatRoomMessageContext must be used within a ChatRoomMessagesProvider');
  }
  return messages;
}
