import { regex } from '@/foundation/text/regex';

export type TagKind = keyof typeof regex;

/** A piece of a text that leads somewhere. */
export interface Tag {
  kind: TagKind;
  /** Without the character that marks a hashtag, a cashtag or a mention. */
  token: string;
}

export type TextPart = string | Tag;

/** In this order: what one kind has taken, such as the "#" in an address, is no other's. */
const KINDS: TagKind[] = ['url', 'shortUrl', 'wwwUrl', 'hash', 'cash', 'tag'];

const PATTERNS = Object.fromEntries(
  KINDS.map((kind) => [kind, new RegExp(regex[kind], 'gim')]),
) as typeof regex;

/** Most texts have none of these, and nothing to look for. */
const MAY_HAVE_TAGS = /[#$@]|:\/\/|www\.|\.(?:com|org|net)\//i;

const ADDRESS = /[-A-Z0-9à-œ+&@#/%?=~_|!:,.;()]*/iy;
const SENTENCE_MARKS = '?!:,.;';
const SHORTEST_ADDRESS = 'www.x'.length;

/** A feed draws the same texts again and again. */
const cache = new Map<string, readonly TextPart[]>();
const CACHE_SIZE = 500;

/** The text in its order, with the links, hashtags, cashtags and mentions set apart. */
export function splitTags(text: string): readonly TextPart[] {
  if (!MAY_HAVE_TAGS.test(text)) return [text];
  const known = cache.get(text);
  if (known) return known;

  let parts: TextPart[] = [text];
  for (const kind of KINDS) {
    parts = parts.flatMap((part) => (typeof part === 'string' ? splitByKind(part, kind) : part));
  }
  const [oldest] = cache.keys();
  if (cache.size >= CACHE_SIZE && oldest !== undefined) cache.delete(oldest);
  cache.set(text, parts);
  return parts;
}

function splitByKind(text: string, kind: TagKind): TextPart[] {
  const pattern = PATTERNS[kind];
  const isAddress = kind === 'url' || kind === 'shortUrl' || kind === 'wwwUrl';
  const parts: TextPart[] = [];
  let end = 0;
  pattern.lastIndex = 0;
  for (let match = pattern.exec(text); match; match = pattern.exec(text)) {
    const [whole, before = '', found = ''] = match;
    const tokenStart = match.index + whole.length - found.length;
    const token = isAddress ? readAddress(text, tokenStart) : found;
    if (isAddress && token.length < SHORTEST_ADDRESS) continue;
    const plain = text.slice(end, match.index) + before;
    if (plain) parts.push(plain);
    parts.push({ kind, token });
    end = tokenStart + token.length;
    pattern.lastIndex = end;
  }
  if (end < text.length) parts.push(text.slice(end));
  return parts;
}

/**
 * The whole address that begins here: with its query and the brackets in it, but without the marks and the
 * closing bracket of the sentence around it.
 */
function readAddress(text: string, start: number): string {
  ADDRESS.lastIndex = start;
  const [address = ''] = ADDRESS.exec(text) ?? [];
  let openBrackets = address.split('(').length - address.split(')').length;
  let end = address.length;
  for (; end > 0; end--) {
    const last = address.charAt(end - 1);
    if (last === '(') openBrackets--;
    else if (last === ')' && openBrackets < 0) openBrackets++;
    else if (!SENTENCE_MARKS.includes(last)) break;
  }
  return address.slice(0, end);
}
