import { untracked } from 'mobx';

import { perAccount } from '@/network/sessions/accountBoundary';
import { accountValue } from '@/network/sessions/accountValue';

import { CommentDraft } from './CommentDraft';

const MOST_TEXTS = 20;

const drafts = perAccount(() => new Map<string, CommentDraft>());

/** What was typed last, and where, the latest at the end: it outlasts the app, which phones end at will. */
const texts = accountValue(
  'COMMENT_DRAFTS',
  (stored: [place: string, text: string][] = []) => stored,
);

/**
 * What the member is writing at a place: a listing, or a published comment. It waits there while its
 * sheet is closed and other posts are read.
 */
export function getDraft(place: string): CommentDraft {
  const all = drafts();
  let draft = all.get(place);
  if (!draft) {
    // Whoever shows this draft has nothing to do with the others.
    const stored = untracked(() => texts.get().find(([other]) => other === place));
    draft = new CommentDraft(stored?.[1], (text) => keepText(place, text));
    all.set(place, draft);
  }
  return draft;
}

export function dropDraft(place: string): void {
  drafts().delete(place);
  keepText(place, '');
}

function keepText(place: string, text: string): void {
  const others = texts.get().filter(([other]) => other !== place);
  if (text) texts.set([...others, [place, text] as [string, string]].slice(-MOST_TEXTS));
  else if (others.length < texts.get().length) texts.set(others);
}
