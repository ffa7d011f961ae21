export interface TextSelection {
  start: number;
  end: number;
}

/** The mention or hashtag that is being written at the caret. */
export interface TypedTag {
  /** From its sign to the caret: "@an". */
  query: string;
  /** Where the whole word stands in the text, with what follows the caret. */
  start: number;
  end: number;
}

/** What still belongs to the word after the caret. Names may hold marks, but don't end with them. */
const RESTS: Record<string, RegExp> = {
  '@': /^(?:[.@-]?\w)+/,
  '#': /^[\wÀ-ÿ\u0E00-\u0E7F\u2460-\u9FBB]+/,
};

/** Without a selection the caret is at the end of the text. */
export function findTypedTag(
  text: string,
  { start: caret }: Pick<TextSelection, 'start'> = { start: text.length },
): TypedTag | undefined {
  const head = text.slice(0, caret);
  const start = Math.max(head.lastIndexOf(' '), head.lastIndexOf('\n')) + 1;
  const query = head.slice(start);
  const rest = RESTS[query.charAt(0)];
  if (!rest || query.length < 2) return undefined;
  const [following = ''] = rest.exec(text.slice(caret)) ?? [];
  return { query, start, end: start + query.length + following.length };
}

/** The text with the full name or tag in place of the word, and where the caret goes on. */
export function replaceTypedTag(text: string, { query, start, end }: TypedTag, value: string) {
  const head = `${text.slice(0, start)}${query.charAt(0)}${value} `;
  return { text: head + text.slice(end), caret: head.length };
}
