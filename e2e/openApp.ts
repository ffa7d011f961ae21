import { chromium, type Browser, type BrowserContextOptions, type Page } from 'playwright-core';

import { createSandbox, type Sandbox, type SandboxOptions } from '../sandbox/server';
import { findBrowser } from './findBrowser';

const PHONE: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
  locale: 'en-US',
  serviceWorkers: 'block',
};

interface Visit {
  sandbox: Sandbox;
  page: Page;
  /** Another phone on the same network. */
  openPhone(): Promise<Page>;
}

let browser: Browser | undefined;
const sandboxes: Sandbox[] = [];

/** The exported app on a phone's screen, with a sandbox of its own. */
export async function openApp(
  options: SandboxOptions = {},
  device: BrowserContextOptions = {},
): Promise<Visit> {
  const website = process.env.WEBSITE;
  if (!website) throw new Error('Walks need the exported app: run them with `npm test -- e2e/...`');
  const sandbox = await createSandbox({ website, ...options });
  sandboxes.push(sandbox);
  const opened = (browser ??= await chromium.launch({
    executablePath: findBrowser(),
    // Its own camera shows a moving picture. Whoever has been asked lets the app use it.
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  }));

  const openPhone = async () => {
    const context = await opened.newContext({ ...PHONE, ...device, baseURL: sandbox.url });
    const page = await context.newPage();
    await page.goto('/');
    return page;
  };
  return { sandbox, page: await openPhone(), openPhone };
}

// Browsers now and then break off what a page has begun. What fails twice is a fault, and both are logged.
jest.retryTimes(1, { logErrorsBeforeRetry: true });

afterEach(async () => {
  // A page that is still open shares the camera with the next one.
  await Promise.all(browser?.contexts().map((context) => context.close()) ?? []);
  await Promise.all(sandboxes.splice(0).map((sandbox) => sandbox.close()));
});
afterAll(() => browser?.close());
