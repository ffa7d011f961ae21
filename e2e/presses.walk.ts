/*
 * Checks what the app makes of touches that are easily mistaken for others: a scroll that begins
 * on a button, a long press, and taps repeated while something opens, closes or moves. Raw touch
 * events serve where the finger has to stay down or travel. For repeated taps, tapTwice and
 * tapUntil take the place of an element once and keep to it, so that later taps meet whatever has
 * come to lie there.
 */
import type { Locator } from 'playwright-core';

import { findMiddle, type Point } from './findMiddle';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';
import { fillRegistration } from './submitRegistration';

it('tells a tap, a long press and the start of a scroll apart, on a button and on the post around it', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  // A tap by Playwright lets go at once. The DevTools protocol, which only Chromium offers here,
  // sends the start, the moves and the end of a touch one by one.
  const phone = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints });

  const post = page.getByTestId('post').filter({ hasText: 'First loaf' });
  const upvote = post.getByLabel('Upvote');
  const isCast = () => upvote.getAttribute('aria-pressed');
  await upvote.scrollIntoViewIfNeeded();

  const { x, y } = await findMiddle(upvote);
  await touch('touchStart', { x, y });
  // One touch that travels 200 pixels upwards in 20 steps of 10. It starts on the button, but must
  // count as a scroll and not as a vote.
  for (let way = 10; way <= 200; way += 10) await touch('touchMove', { x, y: y - way });
  await touch('touchEnd');
  // The button has to have moved by more than 100 of the 200 pixels. The rest is leeway, as a
  // browser lets a finger travel a little before it starts to scroll.
  expect((await findMiddle(upvote)).y).toBeLessThan(y - 100);
  expect(await isCast()).toBe('false');

  const text = post.getByText('First loaf');
  // The scroll may have left it under the bar at the top.
  await text.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  // The finger stays down until the app has answered, so no length for the long press has to be
  // guessed.
  await touch('touchStart', await findMiddle(text));
  await page.getByText('Copied').waitFor();
  await touch('touchEnd');
  await upvote.tap();
  await post.locator('[aria-pressed=true]').waitFor();
  // Neither has opened the post.
  expect(await page.getByTestId('floatingBackButton').count()).toBe(0);

  await text.tap();
  await page.getByTestId('floatingBackButton').waitFor();
});

it('opens one post at two quick taps, not also the one that it quotes', async () => {
  const { page, sandbox } = await openApp();
  const { members, posts } = sandbox.state;
  const [quoted, quoting] = ['noor', 'mateo'].map((name) => members.lookUp(name)!.guid);
  const { guid: revelm_guid } = posts.create(quoted!, { message: 'In other words' });
  posts.create(quoting!, { message: 'In my words', revelm_guid });
  await submitLogin(page);

  // Where the post's own screen shows the quoted one.
  const { x, y } = await findMiddle(page.getByText('In my words'));
  for (let tap = 0; tap < 2; tap++) await page.touchscreen.tap(x, y);
  await page.getByTestId('floatingBackButton').first().waitFor();
  // Only what is in view can be clicked.
  await page.getByText('In my words').last().click({ trial: true });
});

it('leaves the menu and the search open when the tap that opened them is repeated', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  await tapUntilOpen(page.getByRole('button', { name: 'Menu' }), '[aria-label="Switch Account"]');
  await page.getByLabel('Switch Account').click();
  await page.getByText('Add existing account').waitFor();
  await page.goto('/');
  await tapUntilOpen(page.getByRole('button', { name: 'Search' }), '[data-testid=searchInput]');
  await page.getByTestId('searchInput').fill('ada');
  await page.getByText('Ada Lindqvist').waitFor();
});

it('opens nothing of what lay below when the tap that closed a screen is repeated', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  await page.getByTestId('post').first().waitFor();
  const compose = page.getByLabel('Compose', { exact: true });
  await compose.click();
  await page.getByText('Create a post').click();
  // The menu of the feed lies below it.
  await tapUntil(page.getByLabel('Close').last(), '[data-testid=PostInput]', false);
  // This click waits until nothing covers the button, so it would time out if the repeated tap had
  // opened something on top of the feed.
  await compose.click();
  await page.getByText('Create a post').waitFor();
});

it('opens nothing of what comes into the place of a notice that was closed by two quick taps', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  const notice = page.getByText('Build your algorithm');
  await notice.waitFor();
  // The menu of the post below.
  await tapTwice(page.getByLabel('Close').first());
  await notice.waitFor({ state: 'detached' });
  await page.getByLabel('Compose', { exact: true }).click();
  await page.getByText('Create a post').waitFor();
});

it('chooses one tab at two quick taps, not also the one that comes into its place', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  await page.getByTestId('post').first().waitFor();
  await page.goto('/wallet/tokens/rewards');
  const transactions = page.getByRole('tab', { name: 'Transactions' });
  await tapTwice(transactions);
  await page.getByText('Pending').waitFor();
  expect(await transactions.getAttribute('aria-selected')).toBe('true');
});

it('opens the schedule of a post at two quick taps, not also what can be bought there', async () => {
  const { page } = await openApp();
  await submitLogin(page);
  await page.getByTestId('post').first().waitFor();
  await page.goto('/composer');
  await page.getByTestId('PostInput').waitFor();
  await page.getByLabel('Post Options').last().click();
  await tapTwice(page.getByText('Schedule Post'));
  await page.getByText('Done').click();
  // Anything opened by the second tap would lie over this entry and keep the trial from passing.
  await page.getByText('Schedule Post').click({ trial: true });
});

it('leaves the captcha open when the tap that asked for it is repeated', async () => {
  const { page } = await openApp();
  await fillRegistration(page, 'newcomer');
  await tapUntilOpen(page.getByTestId('registerButton'), '[aria-modal=true]');
  await page.getByRole('textbox', { name: 'Captcha' }).fill('velms');
});

it('closes a toast without doing what the toast offers', async () => {
  const { page } = await openApp();
  // Has yet to confirm the e-mail address, and is led there by the toast.
  await submitLogin(page, 'linus');
  const toast = page.getByText('Please confirm your email address.');

  await page.getByLabel('Upvote').first().tap();
  await toast.waitFor();
  await page.getByLabel('Close').last().tap();
  await toast.waitFor({ state: 'detached' });
  // A second vote brings the toast back. This time its text is tapped, which leads to the code,
  // whereas the cross above only made it go away.
  await page.getByLabel('Downvote').first().tap();
  await toast.tap();
  await page.getByLabel('Verification Code').waitFor();
});

/** Between two quick taps, in milliseconds. */
const QUICK = 200;

/**
 * The middle is measured before the first tap. If that tap moves or removes the element, the
 * second one still lands on the old spot.
 */
async function tapTwice(element: Locator): Promise<void> {
  const { x, y } = await findMiddle(element);
  for (let tap = 0; tap < 2; tap++) {
    await element.page().touchscreen.tap(x, y);
    // Also waits after the second tap, which gives a wrong reaction 200 ms to show before the walk
    // goes on.
    await element.page().waitForTimeout(QUICK);
  }
}

/** Taps the place of the button in every frame, the last time when what it opens has just come to lie there. */
const tapUntilOpen = (button: Locator, opened: string) => tapUntil(button, opened, true);

/**
 * Runs inside the page, because calls from the test would come too far apart to hit every frame.
 * With `isOpen` true it taps until something matches the selector, with false until nothing does.
 * The promise settles only once that state is reached.
 */
function tapUntil(button: Locator, selector: string, isOpen: boolean): Promise<void> {
  return button.evaluate(
    (element, wanted) => {
      // Measured once, before the first tap, as the button may have moved or gone by a later
      // frame.
      const { left, top, width, height } = element.getBoundingClientRect();
      return new Promise<void>((resolve) => {
        const tap = () => {
          // Looked up before the click, not after it. The frame that first finds the wanted state
          // therefore still sends one tap, and this is the one that could hit what has just
          // appeared or been uncovered.
          const isDone = (document.querySelector(wanted.selector) !== null) === wanted.isOpen;
          // The click goes to whatever is on top at that point, which need not be the button.
          // Outside the visible area there is no such element, and the frame passes without a tap.
          document
            .elementFromPoint(left + width / 2, top + height / 2)
            ?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
          if (isDone) resolve();
          else requestAnimationFrame(tap);
        };
        tap();
      });
    },
    { selector, isOpen },
  );
}
