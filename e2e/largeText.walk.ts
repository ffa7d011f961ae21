/*
 * Opens the settings row by row with Tab and Enter, while the texts are drawn at twice their size.
 * The nested SETTINGS object is both the map and the expectation: openAll follows it down, checks
 * each screen for barriers and cut texts, and goes back before it takes the next row. Since press
 * moves on from wherever the focus is, each return has to put the focus back on the row that was
 * left.
 */
import type { Page } from 'playwright-core';

import { findBarriers } from './findBarriers';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/** Of all texts but the icons, which are letters too. */
const TWICE_THE_SIZE =
  ':is([dir=auto], input, textarea):not([dir=auto] *, [aria-hidden]) { zoom: 2 }';

/** By their rows: the rows of the menus that they open, or a text of the screens. */
interface Menu {
  /**
   * A nested object is a further menu to walk through; a string ends the branch and names a text
   * that proves that the screen is open.
   */
  [row: string]: Menu | string;
}

const SETTINGS: Menu = {
  Account: {
    'Email Address': 'Current Email',
    'Display Language': 'English',
    Password: 'Confirm New Password',
    Notifications: { Email: 'I receive a payment', Push: 'Votes' },
    'NSFW Content': 'Always show mature content',
    'Autoplay Videos': 'Enable video autoplay',
    'Background video playback': 'Enable background playback',
    'Boosted Content': 'BOOST AUTO-ROTATION',
    'User Data & Analytics': 'Delete my observational data',
    'Deactivate Account': 'Deactivate my account',
    'Delete Account': 'Delete my account',
  },
  Security: {
    'Two-factor authentication (2FA)': 'Use an application on your phone',
    'Your Devices': 'Revoke',
  },
  Payments: {
    'Payment Methods': 'Select a credit card',
    'Recurring Payments': "You don't have any recurring subscription",
    Supervelm: 'Set your minimum offer amount',
  },
  'Choose Browser': 'Default Browser',
  Other: {
    'Blocked Channels': "You don't have any blocked Channels",
    Memberships: 'Add a membership tier',
    'Data Saver': 'Disable on Wi-Fi',
    App: 'Brand',
  },
  Resources: 'Bill of Rights',
};

it('opens every setting with the keyboard alone, and shows it whole in text of twice the size', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  await page.getByTestId('ComposeButton').waitFor();
  // Added after the login, as a style tag lasts no longer than the loaded document.
  await page.addStyleTag({ content: TWICE_THE_SIZE });
  await press(page, 'Menu');
  await press(page, 'Settings');
  await openAll(page, SETTINGS);
});

async function openAll(page: Page, menu: Menu): Promise<void> {
  for (const [row, inside] of Object.entries(menu)) {
    await press(page, row);
    // A menu is known by its first row: after "Account" that is "Email Address", so the order of
    // the keys matters here.
    const text = typeof inside === 'string' ? inside : Object.keys(inside)[0]!;
    await page.getByText(text).filter({ visible: true }).first().waitFor();
    const faults = [...(await findBarriers(page)), ...(await findCutTexts(page))];
    // The row stands on both sides so that a failure tells on which screen the faults were found.
    expect([row, ...faults]).toEqual([row]);
    // The rows inside are walked while their menu is still open; going back first would leave them
    // out of reach.
    if (typeof inside !== 'string') await openAll(page, inside);
    await press(page, /^Go back$|, back$/);
    // Whoever comes back goes on from there.
    await page.locator(':focus', { hasText: row }).waitFor();
  }
}

/** Goes on with the Tab key until it is reached. */
async function press(page: Page, name: string | RegExp): Promise<void> {
  const isReached = async () => {
    const focused = await page.evaluate(() => {
      // The label wins over the text, as it does for a screen reader. Without a focused element
      // the answer is empty, which matches no row.
      const { activeElement: element } = document;
      // Icons are letters of a font.
      return element?.ariaLabel ?? element?.textContent?.replace(/\p{Co}/gu, '') ?? '';
    });
    // A row may show more after its name, such as its current value, so the beginning is enough.
    return typeof name === 'string' ? focused.startsWith(name) : name.test(focused);
  };
  // Looks before the first Tab, so a control that has the focus already is pressed at once. The
  // limit turns an unreachable row into an error that names it, instead of a timeout.
  for (let presses = 0; !(await isReached()); presses++) {
    if (presses > 50) throw new Error(`The keyboard does not reach "${name}"`);
    await page.keyboard.press('Tab');
  }
  await page.keyboard.press('Enter');
}

/** The title of a screen may be: whoever sees it has come from a row of that name. */
function findCutTexts(page: Page): Promise<string[]> {
  return page
    .locator('[dir=auto]:not([role=heading], [dir=auto] *, [aria-hidden])')
    .filter({ visible: true })
    .evaluateAll((texts) =>
      texts
        .filter((text) => {
          const { left, right } = text.getBoundingClientRect();
          // Cut off means beyond either edge of the window, or wider inside than its own box. Both
          // widths are rounded to whole pixels, so one pixel is let pass: 201 in 200 is fine, 202
          // is not.
          return left < 0 || right > innerWidth || text.scrollWidth > text.clientWidth + 1;
        })
        .map((text) => `cut off: ${text.textContent}`),
    );
}
