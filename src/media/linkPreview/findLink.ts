/** What may follow in a link. Brackets belong to it only if they close again. */
const PART = String.raw`[^\s()<>]|\((?:[^\s()<>]|\([^\s()<>]+\))*\)`;

// Repeats single characters only: repeated runs of them would take seconds on a few dots.
const LINK = new RegExp(
  [
    String.raw`\b(?:[a-z][\w-]+:(?:\/{1,3}|[a-z\d%])|www\d{0,3}\.|[a-z\d.-]+\.[a-z]{2,4}\/)`,
    `(?:${PART})+`,
    // Where a sentence goes on after the link, its punctuation is not part of it.
    String.raw`(?:\((?:[^\s()<>]|\([^\s()<>]+\))*\)|[^\s!()[\]{};:'".,<>?«»“”‘’\x60])`,
  ].join(''),
  'i',
);

/** The first link of a text, as it was typed. */
export function findLink(text: string): string | undefined {
  return LINK.exec(text)?.[0];
}
