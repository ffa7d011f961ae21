const LONGEST = 2083;

/** Whether a boost may lead there: a web address with its scheme. */
export const isURL = (text: string): boolean =>
  text.length < LONGEST && /^https?:\/\/[a-z\d-]+(\.[a-z\d-]+)*(:\d+)?(\/.*)?$/i.test(text);
