/** The beginning of a text that is longer than there is room for. */
export const excerpt = (text: string, limit: number) =>
  text.length > limit ? `${text.slice(0, limit - 3)}...` : text;
