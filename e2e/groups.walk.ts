/*
 * Walks through the groups in a real browser: joining and posting, keeping the reader's place,
 * searching, and the header that folds away. Each test opens its own app, signs in and goes to the
 * Groups tab through openGroups. From there they look things up through onScreen, because screens
 * and tabs that are out of use stay in the page and would match as well. The last test sends raw
 * touches and records where the tabs stand in each frame, so that a jump between two resting
 * places shows up too.
 */
import type { Locator, Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

type Point = [x: number, y: number];

/**
 * Waits for the first post before it changes tabs, so that the login is over. The notice behind
 * "Got it" has to be dismissed before the groups can be used.
 */
async function openGroups(page: Page, username: string): Promise<void> {
  await submitLogin(page, username);
  await page.getByTestId('post').first().waitFor();
  await page.getByTestId('Tabs:Groups').click();
  await page.getByText('Got it').click();
}

/** A browser keeps the screens below, and the tabs beside. */
const onScreen = (page: Page, found: Locator) =>
  found.and(page.locator(':not([inert] *)')).filter({ visible: true }).last();

const see = (page: Page, text: string | RegExp) => onScreen(page, page.getByText(text));

/**
 * Exact, or "Join" would also find a button whose name merely contains it.
 */
const getButton = (page: Page, name: string) =>
  onScreen(page, page.getByRole('button', { name, exact: true }));

const getTab = (page: Page, name: string) =>
  onScreen(page, page.getByRole('tab', { name, exact: true }));

it('leads from no group into one, where what is posted shows at once', async () => {
  const { sandbox, page } = await openApp();
  const { groups, members, posts } = sandbox.state;
  const kofi = members.lookUp('kofi')!.guid;
  // The text for a member without groups shows just when none is left, so they are all left before
  // the login.
  for (const group of groups.of(kofi)) groups.leave(kofi, group.guid);
  await openGroups(page, 'kofi');

  await page.getByText('You are not in any groups at the moment').waitFor();
  await getButton(page, 'Discover').dblclick();
  await see(page, 'Sourdough & Co.').click();
  await getButton(page, 'Join').click();
  await getButton(page, 'Leave').waitFor();
  // A single group is expected, as all others were left above: what the server holds is checked,
  // not just the changed button.
  const [group] = groups.of(kofi);
  expect(group?.name).toBe('Sourdough & Co.');

  await onScreen(page, page.getByTestId('ComposeButton')).click();
  await page.getByTestId('PostInput').fill('Is this bread?');
  await page.getByRole('button', { name: 'Send', disabled: false }).click();
  await onScreen(page, page.getByTestId('post').filter({ hasText: 'Is this bread?' })).waitFor();
  const [post] = posts.all().filter(({ message }) => message === 'Is this bread?');
  // The post has to belong to the group, and not merely show up on its screen.
  expect(post?.container_guid).toBe(group?.guid);

  await getButton(page, 'Go back').click();
  await see(page, 'Yarn & Yap').click();
  // A group that was not joined opens too, but tells the visitor why there is nothing to read.
  await see(page, 'This discussion is only available to group members.').waitFor();
  await getButton(page, 'Go back').click();
  await getButton(page, 'Go back').click();
  await see(page, "Groups you've joined").waitFor();
  await see(page, 'Sourdough & Co.').waitFor();
  // Without a filter for visible ones: the text has to be gone even from the screens that are
  // kept.
  await page.getByText('You are not in any groups at the moment').waitFor({ state: 'detached' });
});

it('keeps the place of whoever writes a post while they read further down', async () => {
  const { page } = await openApp();
  await openGroups(page, 'ada');
  await see(page, 'Night Sky Watchers').click();
  await see(page, 'Meet at the old quarry').waitFor();
  // A locator is looked up anew at each use, so the same one serves before the text is drawn, and
  // for both measurements.
  const read = see(page, 'It came up behind the water tower');
  // The wheel turns what lies under the pointer, so the pointer has to stand over the list first.
  await page.mouse.move(200, 500);
  // The count answers at once, without waiting, so the wheel goes on by 300 pixels until the text
  // is in the page.
  while (!(await read.count())) await page.mouse.wheel(0, 300);
  await read.scrollIntoViewIfNeeded();
  const { y } = (await read.boundingBox())!;

  await onScreen(page, page.getByTestId('ComposeButton')).click();
  await page.getByTestId('PostInput').fill('What was that?');
  await page.getByRole('button', { name: 'Send', disabled: false }).click();
  await page.getByTestId('PostInput').waitFor({ state: 'detached' });
  // The new post comes in above, and what was being read may shift by less than half a pixel.
  expect((await read.boundingBox())!.y).toBeCloseTo(y, 0);
});

it('searches the posts and the members of a group apart', async () => {
  const { page } = await openApp();
  await openGroups(page, 'ada');
  await see(page, 'Sourdough & Co.').click();
  await see(page, 'Starter emergency').waitFor();
  const search = async (text: string) => {
    await getButton(page, 'Menu').click();
    await see(page, 'Search Group').click();
    // Finds the field by its focus: the search has to be ready for typing as soon as it opens.
    await page.locator('input:focus').fill(text);
    await page.keyboard.press('Enter');
  };

  await search('recipe');
  // The posts that do not match have to go; that the search was sent is not enough.
  await see(page, 'Starter emergency').waitFor({ state: 'detached' });
  await getTab(page, 'Members').click();
  await see(page, '@ruth').waitFor();
  await search('hana');
  await see(page, '@ruth').waitFor({ state: 'detached' });
  // Ends the search among the members alone. The one among the posts must still be there when its
  // tab is opened again.
  await getButton(page, 'Close').click();
  await see(page, '@ruth').waitFor();
  await getTab(page, 'Latest').click();
  await page.locator('input[value=recipe]').waitFor();
  // The other field slides out.
  await page.getByPlaceholder('Search Group').nth(1).waitFor({ state: 'detached' });
  await getButton(page, 'Close').click();
  await see(page, 'Starter emergency').waitFor();

  await getTab(page, 'Top').click();
  await search('recipe');
  // A search that is started from Top has to lead over to Latest.
  await getTab(page, 'Latest').and(page.locator('[aria-selected=true]')).waitFor();
});

it('moves the header with the finger, and not when the tab changes', async () => {
  const { page } = await openApp();
  await openGroups(page, 'ada');
  await see(page, 'Sourdough & Co.').click();
  await see(page, 'Starter emergency').waitFor();

  // Playwright's own touchscreen can just tap. A finger that moves has to be sent through the
  // DevTools protocol.
  const phone = await page.context().newCDPSession(page);
  const drag = async ([fromX, fromY]: Point, [toX, toY]: Point) => {
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: object[]) =>
      phone.send('Input.dispatchTouchEvent', { type, touchPoints } as never);
    await touch('touchStart', { x: fromX, y: fromY });
    // Ten even moves: from 600 to 450 each one covers 15 pixels, so the page sees a drag and not a
    // single leap.
    for (let step = 1; step <= 10; step += 1) {
      await touch('touchMove', {
        x: fromX + ((toX - fromX) * step) / 10,
        y: fromY + ((toY - fromY) * step) / 10,
      });
    }
    // Without a fling.
    await page.waitForTimeout(100);
    // Sent without points, as no finger is left on the glass.
    await touch('touchEnd');
  };
  const getFirstPost = () =>
    page.getByTestId('post').evaluateAll((posts) => {
      const places = posts
        .filter((post) => !post.closest('[inert]'))
        .map((post) => post.getBoundingClientRect());
      // The lists of the other tabs stand beside this one, with another left edge, and are not
      // counted. A list that is still sliding in is not at 0 either, so the tabs have to be at
      // rest before this is asked.
      return Math.min(...places.filter(({ left }) => left === 0).map(({ top }) => top));
    });

  /** Where the tabs stand, frame by frame, until the next call. */
  const watch = () =>
    page.evaluate<number[]>(`(() => {
      const seen = window.seen ?? [];
      const tabs = [...document.querySelectorAll('[role=tablist]')].find((each) => each.textContent === 'LatestTopMembers');
      const mine = (window.seen = []);
      const look = () => {
        if (window.seen !== mine) return;
        mine.push(Math.round(tabs.getBoundingClientRect().top));
        requestAnimationFrame(look);
      };
      look();
      return seen;
    })()`);

  const atRest = (await getTab(page, 'Top').boundingBox())!.y;
  for (const name of ['Members', 'Top', 'Latest']) {
    await getTab(page, name).click();
    await page.waitForTimeout(500);
    // Starts a new record and drops the old one, so that the next call returns the frames of the
    // drag alone.
    await watch();
    await drag([200, 600], [200, 450]);
    await page.waitForTimeout(300);
    const up = await watch();
    await drag([200, 450], [200, 650]);
    await page.waitForTimeout(300);
    const down = await watch();
    // Sorting must change nothing: while the finger goes up, the tabs may rise or stand still, but
    // never fall back, not even for one frame.
    expect(up).toEqual([...up].sort((a, b) => b - a));
    expect(down).toEqual([...down].sort((a, b) => a - b));
    // The way up is 150 pixels and the way down 200, so the tabs end where they started.
    expect([up[0], down.at(-1)]).toEqual([atRest, atRest].map(Math.round));
    // The first frame of the way down shows how far the way up had carried them: more than 100 of
    // its 150 pixels.
    expect(atRest - down[0]!).toBeGreaterThan(100);
  }
  await watch();
  // On the picture, which has nothing to press.
  await drag([200, 140], [200, 40]);
  await page.waitForTimeout(300);
  const moved = await watch();
  expect(moved).toEqual([...moved].sort((a, b) => b - a));
  // A drag of 100 pixels leaves the header partly folded, the state in which a change of tabs
  // could most easily make it jump.
  const halfway = moved.at(-1)!;
  expect(atRest - halfway).toBeGreaterThan(50);
  // The distance from the tabs to the first post, which the other tab has to show as well.
  const gap = (await getFirstPost()) - halfway;

  await getTab(page, 'Top').click();
  await see(page, 'Discard recipe').waitFor();
  // A sideways drag turns to the next tab, and the one after it turns back.
  await drag([340, 600], [40, 600]);
  await see(page, '@hana').waitFor();
  await drag([40, 600], [340, 600]);
  await page.waitForTimeout(1000);
  // Covers the tap and both swipes: in all frames since the last call the tabs may have stood at
  // one single height.
  expect(new Set(await watch())).toEqual(new Set([halfway]));
  expect(await getFirstPost()).toBeCloseTo(halfway + gap, 0);

  // Far down the tabs stay in sight, and the name is in the bar.
  await drag([200, 700], [200, 100]);
  await drag([200, 700], [200, 100]);
  await page.waitForTimeout(300);
  // A precision of -1 allows a difference of less than 5 pixels, so anything between 49 and 59
  // will do.
  expect((await getTab(page, 'Latest').boundingBox())!.y).toBeCloseTo(54, -1);
});
