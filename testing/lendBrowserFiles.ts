import { JSDOM, VirtualConsole } from 'jsdom';

/**
 * Node sends no files by XMLHttpRequest, so a test of uploads borrows what a browser does it with. It
 * does so after the services are there, since they bring in a Blob of their own. Answers what makes a
 * file of the given content.
 */
export function lendBrowserFiles(origin: string): (content: Buffer<ArrayBuffer>) => Blob {
  const page = new JSDOM('', { url: origin, virtualConsole: new VirtualConsole() });
  const { XMLHttpRequest, FormData, File, Blob } = page.window;
  Object.assign(globalThis, { XMLHttpRequest, FormData, File });
  return (content) => new Blob([content]);
}
