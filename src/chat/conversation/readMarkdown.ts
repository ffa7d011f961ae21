import { Marked, type Token, Tokenizer, type TokenizerAndRendererExtension } from 'marked';

import { APP_URI } from '@/foundation/config/constants';
import { regex } from '@/foundation/text/regex';

/** What typewriters have for the signs of printers. Nothing of it stands in an address or in code. */
const PRINTED: [typed: RegExp, printed: string][] = [
  [/\+-/g, '±'],
  [/\.{3}/g, '…'],
  [/(?<!-)---(?!-)/g, '—'],
  [/(?<=^|\s)--(?=\s|$)|(?<=[^\s-])--(?=[^\s-])/g, '–'],
  [/(?<=[\s([{])"|^"(?=[\p{L}\p{N}])/gu, '“'],
  [/"/g, '”'],
  [/(?<=[\s([{])'|^'(?=[\p{L}\p{N}])/gu, '‘'],
  [/'/g, '’'],
];

const print = (text: string) =>
  PRINTED.reduce((printed, [typed, sign]) => printed.replace(typed, sign), text);

/** Only the first mention of a message is a link. */
let hasMention = false;

const mention: TokenizerAndRendererExtension = {
  name: 'mention',
  level: 'inline',
  start: (source) => (hasMention ? undefined : indexOf('@', source)),
  tokenizer(source, before) {
    if (hasMention || !source.startsWith('@') || /\w$/.test(before.at(-1)?.raw ?? '')) return;
    const [raw] = regex.tag.exec(source) ?? [];
    if (!raw || !source.startsWith(raw)) return;
    hasMention = true;
    return toLink(raw, `${APP_URI}${raw.slice(1)}`);
  },
};

/** An address of which people have left out the beginning. */
const shortAddress: TokenizerAndRendererExtension = {
  name: 'shortAddress',
  level: 'inline',
  start: (source) => regex.shortUrl.exec(source)?.index,
  tokenizer(source) {
    const match = regex.shortUrl.exec(source);
    if (match?.index !== 0 || match[0].includes('://')) return undefined;
    return toLink(match[0], match[0]);
  },
};

const indexOf = (sign: string, source: string) => {
  const index = source.indexOf(sign);
  return index < 0 ? undefined : index;
};

const toLink = (raw: string, href: string) => ({
  type: 'link',
  raw,
  href,
  text: raw,
  tokens: [{ type: 'text', raw, text: raw }],
});

const none = () => undefined;

/** The tokens that hold what is read. */
const WORDS = ['text', 'escape', 'codespan', 'code'];

const reader = new Marked({
  extensions: [mention, shortAddress],
  tokenizer: {
    // Whatever somebody has typed is to be read.
    html: none,
    tag: none,
    def: none,
    // Pictures of other sites would tell them who reads the message.
    link: (source) => (source.startsWith('!') ? undefined : false),
    inlineText(source) {
      const token = Tokenizer.prototype.inlineText.call(this, source);
      return token && { ...token, text: print(token.text) };
    },
  },
});

/** What a message says, in the pieces that are drawn. */
export function readMarkdown(text: string): Token[] {
  hasMention = false;
  const tokens = reader.lexer(text);
  // A message of nothing but signs, like "-" or "#", means the signs.
  return hasWords(tokens) ? tokens : [{ type: 'text', raw: text, text }];
}

function hasWords(tokens: Token[]): boolean {
  let isFound = false;
  void reader.walkTokens(tokens, (token) => {
    isFound ||= WORDS.includes(token.type) && 'text' in token && Boolean(token.text.trim());
  });
  return isFound;
}
