/** What stands before an "@" names no host unless it ends with the host's part of the address. */
const HOST = /^(?:https?:\/\/)?(?:[^/?#\\\n]*@)?(?:www\.)?([^:/?#\\\n]+)/i;

/** The host of a link, as members know it. */
export function domain(url: string): string {
  const host = HOST.exec(url)?.[1] ?? url;
  return host.split('www.').at(-1) ?? host;
}
