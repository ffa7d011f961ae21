import { accountValue } from './accountValue';

const MOST_TEXTS = 20;

/** What the member has typed and not sent, by place: it outlasts the app, which phones end at will. */
export function accountTexts(key: string) {
  /** The latest at the end. */
  const texts = accountValue(key, (stored: [place: string, text: string][] = []) => stored);
  return {
    get: (place: string) => texts.get().find(([other]) => other === place)?.[1] ?? '',
    set(place: string, text: string): void {
      const others = texts.get().filter(([other]) => other !== place);
      if (text) texts.set([...others, [place, text] as [string, string]].slice(-MOST_TEXTS));
      else if (others.length < texts.get().length) texts.set(others);
    },
  };
}
