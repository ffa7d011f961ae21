import { perAccount } from '@/network/sessions/accountBoundary';

import { CommentDraft } from './CommentDraft';

const drafts = perAccount(() => new Map<string, CommentDraft>());

/**
 * What the member is writing at a place: a listing, or a published comment. It waits there while its
 * sheet is closed and other posts are read.
 */
export function getDraft(place: string): CommentDraft {
  const all = drafts();
  const draft = all.get(place) ?? new CommentDraft();
  all.set(place, draft);
  return draft;
}

export function dropDraft(place: string): void {
  drafts().delete(place);
}
