import { createContext } from 'react';

import type { CommentsStore } from './CommentsStore';

/** Tells the sheet which level of the thread is in view: there goes what the member writes. */
export const CommentInputContext = createContext<(store: CommentsStore) => void>(() => {});
