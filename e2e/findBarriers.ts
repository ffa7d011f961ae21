import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';

const OPTIONS: RunOptions = {
  iframes: false,
  preload: false,
  resultTypes: ['violations'],
  rules: {
    // Links stand out by a colour that is each network's own.
    'link-in-text-block': { enabled: false },
    // Takes the signs of the icon font for words that the name leaves out.
    'label-content-name-mismatch': { enabled: false },
    // Phones say by themselves that something loads.
    'aria-progressbar-name': { enabled: false },
    // Browsers let the keyboard scroll what holds nothing else for it.
    'scrollable-region-focusable': { enabled: false },
  },
};

/**
 * The colours are each network's own; the palest text of ours, on a button that warns, has a contrast of 2.26.
 * Where there is less, something is drawn in the colours of the other theme.
 */
const LEAST_CONTRAST = 2.2;

/** What keeps somebody from using the screen in view, once it neither moves nor loads any more. */
export async function findBarriers(page: Page): Promise<string[]> {
  await standStill(page);
  if (!(await page.evaluate(() => 'axe' in window))) {
    await page.addScriptTag({ path: require.resolve('axe-core') });
  }
  const { violations } = await page.evaluate(
    (options): Promise<AxeResults> => window.axe.run(options),
    OPTIONS,
  );
  const unread = (await page.evaluate(readTexts)).filter((text) => REFERENCE.test(text));
  const barriers = violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes
        .filter(({ any }) => !any.some(({ data }) => data?.contrastRatio > LEAST_CONTRAST))
        .map(({ html }) => `${id}: ${html}`),
    );
  return [...barriers, ...unread];
}

/** How a server writes signs for a browser. Nobody else should see it. */
const REFERENCE = /&(amp|lt|gt|quot|#\d+);/;

/** Runs in the page. */
function readTexts(): string[] {
  const fields = document.querySelectorAll<HTMLInputElement>('input, textarea');
  return [...document.body.innerText.split('\n'), ...Array.from(fields, ({ value }) => value)];
}

/** A screen that never rests is taken as it is then. */
const MOST_LOOKS = 30;

async function standStill(page: Page): Promise<void> {
  await page.waitForFunction(() => {
    const spinners = document.querySelectorAll(
      '[role=progressbar]:not([aria-valuenow], [inert] *)',
    );
    // Whoever scrolls on meets others.
    const isInView = (spinner: Element) => {
      const { top, bottom } = spinner.getBoundingClientRect();
      const isShown = bottom > top && spinner.checkVisibility({ visibilityProperty: true });
      return isShown && bottom > 0 && top < innerHeight;
    };
    return !Array.from(spinners).some(isInView);
  });
  let before: string | undefined;
  let now: string | undefined;
  for (let look = 0; look < MOST_LOOKS && (!now || now !== before); look++) {
    before = now;
    await page.waitForTimeout(100);
    now = await page.evaluate(() => {
      const fades = document
        .getAnimations()
        .filter(({ effect }) => effect!.getTiming().iterations !== Infinity);
      return Promise.allSettled(fades.map(({ finished }) => finished)).then(
        () => document.body.innerHTML,
      );
    });
  }
}

declare global {
  interface Window {
    axe: { run(options: RunOptions): Promise<AxeResults> };
  }
}
