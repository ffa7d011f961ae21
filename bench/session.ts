import { chromium } from 'playwright-core';

import { findBrowser } from '../e2e/findBrowser';
import { submitLogin } from '../e2e/submitLogin';
import { SlowPhone } from './SlowPhone';

export const TABS = '[data-testid="Tabs:Newsfeed"]';

/** What a sign-in leaves on the device. */
export type Session = Record<string, string>;

export async function createSession(url: string, username: string): Promise<Session> {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ locale: 'en-US', isMobile: true, hasTouch: true });
  await page.goto(url);
  await submitLogin(page, username);
  await page.locator(TABS).waitFor();
  const stored = await page.evaluate(() => Object.entries<string>(localStorage));
  await browser.close();
  return Object.fromEntries(stored.filter(([key]) => key.startsWith('sessionStorage:')));
}

/** A phone on which a member is signed in and has not used the app yet. */
export async function startMembersPhone(session: Session): Promise<SlowPhone> {
  const phone = await SlowPhone.start();
  await phone.prepare((stored) => {
    if (localStorage.length === 0) Object.assign(localStorage, stored);
  }, session);
  return phone;
}
