const WEB_SCHEME = /^https?:\/\//i;

/** What comes from other servers may hold any scheme, such as those that start other apps. */
export function isWebAddress(url: string): boolean {
  return WEB_SCHEME.test(url);
}
