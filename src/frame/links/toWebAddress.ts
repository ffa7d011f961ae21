import { APP_SCHEME_URI, APP_URI } from '@/foundation/config/constants';

/** Texts of the server use our own network's in every build. */
const APP_SCHEMES = [APP_SCHEME_URI, 'velmsapp://'];

/** Where a link of the app's own lies on the web site. Other links stay as they are. */
export function toWebAddress(link: string): string {
  const scheme = APP_SCHEMES.find((each) => link.startsWith(each));
  return scheme ? APP_URI + link.slice(scheme.length) : link;
}
