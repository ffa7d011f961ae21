const WEB_ADDRESS = /^https?:\/\/[^\s/]/i;

/** What comes from other servers may hold any scheme, such as those that start other apps. */
export function isWebAddress(url: string): boolean {
  return WEB_ADDRESS.test(url);
}
