import {
  APP_API_URI,
  APP_SCHEME_URI,
  APP_URI,
  IS_TENANT,
  VELMS_MOBILE_URI,
} from '@/foundation/config/constants';
import { decode } from './decode';
import { findLinkedScreen, type LinkedScreen } from './findLinkedScreen';
import { toWebAddress } from './toWebAddress';

/** What a link opens. */
export type LinkTarget =
  | { opens: 'screen'; screen: LinkedScreen }
  | { opens: 'newPassword'; params: { username?: string; code?: string } }
  /** A page of the network inside the app, where the member is signed in too. */
  | { opens: 'page'; url: string }
  | { opens: 'browser'; url: string };

interface Link {
  /** Nothing where the app only has to open. */
  target?: LinkTarget;
  /** Who invited the member. */
  referrer?: string;
}

/** The path, without the slashes at its start, and the query. */
const ADDRESS = /^https?:\/\/[^/?#]*\/*([^?#]*)(?:\?([^#]*))?/i;

/** Members invite others to this page. Whoever is invited into the app registers here. */
const REGISTRATION = /^register\/?$/;

/** With these the page of a bank leads back to a card that is being saved. */
const BANK_RETURN = `${APP_SCHEME_URI}safepay?`;

/**
 * Tells what a link asks for; nothing for one that is empty or not of the web. Anybody can write a link, so
 * nothing in it is taken on trust.
 */
export function readLink(link: string): Link | undefined {
  if (link.startsWith(BANK_RETURN)) return undefined;
  const fullLink = link.replace(/\/$/, '');
  const address = toWebAddress(fullLink);
  const [, path = '', search = ''] = ADDRESS.exec(address) ?? [];
  if (!path && !search) return undefined;
  if (path.startsWith('forgot-password')) {
    return { target: { opens: 'newPassword', params: readResetCode(path) } };
  }
  const query = readQuery(search);
  return {
    target: path ? findTarget(fullLink, address, path, query) : undefined,
    referrer: query.get('referrer'),
  };
}

function findTarget(
  link: string,
  address: string,
  path: string,
  query: Map<string, string>,
): LinkTarget | undefined {
  if (query.get('webview') === '1' && isOwnPage(address)) return { opens: 'page', url: address };
  if (REGISTRATION.test(path)) return undefined;

  if (IS_TENANT) {
    // The site itself shows where the network's own scheme leads.
    const screen = link.startsWith(APP_SCHEME_URI) ? undefined : findLinkedScreen(path, query);
    return screen ? { opens: 'screen', screen } : { opens: 'browser', url: address };
  }
  const screen = findLinkedScreen(path, query);
  if (screen) return { opens: 'screen', screen };
  const url = toMobileSite(address);
  // The system would hand the same address back to the app.
  return url === link ? undefined : { opens: 'browser', url };
}

const toMobileSite = (address: string) =>
  address.startsWith(APP_URI) ? VELMS_MOBILE_URI + address.slice(APP_URI.length) : address;

/** The values stay as they were written. */
function readQuery(search: string): Map<string, string> {
  const pairs = search.split('&').map((pair) => pair.split(/=(.*)/s) as [string, string?]);
  return new Map(pairs.filter((pair): pair is [string, string] => pair[1] !== undefined));
}

/** Some mail programs escape the semicolons. */
function readResetCode(path: string): { username?: string; code?: string } {
  const [, username = '', code = ''] =
    /;username=([^;]*);code=([^;&/]*)/.exec(path.replace(/%3B/gi, ';')) ?? [];
  return { username: decode(username) || undefined, code: decode(code) || undefined };
}

/**
 * Whether it is a page of the network for certain, which may learn who asks for it. What lies below
 * "api/" is none: it would act in the member's name.
 */
function isOwnPage(address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { origin, pathname } = new URL(address);
  return origin === new URL(APP_API_URI).origin && !/^\/api\b|%|\/\//i.test(pathname);
}
