import { untracked } from 'mobx';

import { perAccount } from '@/network/sessions/accountBoundary';
import { accountTexts } from '@/network/sessions/accountTexts';

import { CommentDraft } from './CommentDraft';

const drafts = perAccount(() => new Map<string, CommentDraft>());

const texts = accountTexts('COMMENT_DRAFTS');

/**
 * What the member is writing at a place: a listing, or a published comment. It waits there while its
 * sheet is closed and other posts are read.
 */
export function getDraft(place: string): CommentDraft {
  const all = drafts();
  let draft = all.get(place);
  if (!draft) {
    // Whoever shows this draft has nothing to do with the others.
    const stored = untracked(() => texts.get(place));
    draft = new CommentDraft(stored, (text) => texts.set(place, text));
    all.set(place, draft);
  }
  return draft;
}

/** The published comment says what it said. */
export function dropDraft(place: string): void {
  drafts().get(place)?.attachment.delete(false);
  drafts().delete(place);
  texts.set(place, '');
}
