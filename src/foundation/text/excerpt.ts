/** The beginning of a text that is longer than there is room for. A record may lack it. */
export const excerpt = <Text extends string | null | undefined>(text: Text, limit: number) =>
  text && text.length > limit ? `${cutText(text, limit - 3)}...` : text;

/** No more characters than the length. Half an emoji is no letter: one at the cut is left out. */
export function cutText(text: string, length: number): string {
  const last = text.charCodeAt(length - 1);
  return text.slice(0, last >= 0xd800 && last <= 0xdbff ? length - 1 : length);
}
