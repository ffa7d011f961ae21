/*
 * Checks that the newsfeed keeps the reader's place while posts arrive, unfold, or come and go
 * above it. Most tests follow one pattern: fill the sandbox with posts, sign in, measure where
 * something stands, change the feed, and measure again. Posts added through the sandbox after the
 * login reach the app just when it asks or is told, so the tests bring that about by a reload, a
 * switch of apps or a vote. The wheel turns what is under the pointer, which is why the mouse is
 * moved over the feed first.
 */
import type { Locator, Page } from 'playwright-core';

import { addPosts } from '../testing/addPosts';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';
import { waitForQuiet } from './waitForQuiet';

/** The member looks at another app for a moment. */
async function switchAppAndBack(page: Page): Promise<void> {
  // Both states are gone through, as the app should notice the return and not just the final
  // state, which is the one it had before.
  for (const state of ['hidden', 'visible']) {
    await page.evaluate((visibility) => {
      // Covers the browser's own property on this document. It has to be configurable, or the
      // second pass could not define it again and would throw.
      Object.defineProperty(document, 'visibilityState', {
        configurable: true,
        get: () => visibility,
      });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }
}

it('leads back from a post to where the member was reading', async () => {
  const { sandbox, page } = await openApp();
  addPosts(sandbox.state, 30, sandbox.state.members.lookUp('mateo')!.guid);
  await submitLogin(page, 'ada');
  // The posts are numbered 0 to 29, so "Post 7" fits one of them; with 70 or more it would also
  // fit "Post 70". Just the visible one counts, as the feed stays in the page below the opened
  // post.
  const post = page.getByTestId('post').filter({ hasText: 'Post 7' }).filter({ visible: true });
  await page.getByText('Post 29').waitFor();
  await page.mouse.move(200, 400);
  while (!(await post.count())) await page.mouse.wheel(0, 400);
  await post.scrollIntoViewIfNeeded();
  const before = await post.boundingBox();

  await post.getByText('Post 7').click();
  await page.getByTestId('floatingBackButton').waitFor();
  await page.getByLabel('Upvote').filter({ visible: true }).click();
  await page.getByText('1 upvote').waitFor();
  await page.getByTestId('floatingBackButton').click();

  // The vote that was given on the post's own screen has to show in the feed as well.
  await post.getByText('1', { exact: true }).waitFor();
  // Place and size have to be the same to the pixel, even though the vote has changed the row.
  expect(await post.boundingBox()).toEqual(before);
});

it('stays at a long post whose reader folds it up at its end', async () => {
  const { sandbox, page } = await openApp();
  // Long enough that folding it up takes away far more than a screen.
  const message = Array.from({ length: 300 }, (_, index) => `Line ${index}`).join('\n');
  sandbox.state.posts.create(sandbox.state.members.lookUp('mateo')!.guid, { message });
  await submitLogin(page, 'ada');
  const post = page.getByTestId('post').filter({ hasText: 'Line 0' });
  await post.getByText('Show More').click();
  // Nobody has read it any sooner. A tap that meets the shield would scroll the page to find its way.
  await page.getByTestId('doubleTapShield').waitFor({ state: 'detached' });
  const comments = post.getByLabel('Comments');
  await comments.scrollIntoViewIfNeeded();
  const before = await comments.boundingBox();
  await post.getByText('Show less').click();
  await post.getByText('Show More').waitFor();
  // Hundreds of lines vanish above the button, and it must still stand under the finger that has
  // just folded them.
  expect(await comments.boundingBox()).toEqual(before);
});

// As many as fit on a page push what is being read off it.
it.each([
  [6, 'Post 18', 'Post 18'],
  [20, 'Post 18', 'Post 18'],
  [6, 'Post 16', 'Boosted'],
])('leaves a reader where they are when %i newer posts come late', async (count, read, top) => {
  const { sandbox, page } = await openApp();
  const author = sandbox.state.members.lookUp('mateo')!.guid;
  addPosts(sandbox.state, 20, author);
  await submitLogin(page, 'ada');
  await page.getByText('Post 19').waitFor();
  // The reload below can show posts without the server just if the feed has been stored by then.
  await page.waitForFunction(() => Object.keys(localStorage).join().includes('NewsfeedCache'));

  // The stored posts are shown while the requests for new ones are dropped, so that those come
  // late, when the reader has already settled.
  const endFault = sandbox.faults.add({ path: 'api/graphql', drop: true });
  await page.reload();
  await page.getByText('Post 19').waitFor();
  const getPost = (text: string) => page.getByTestId('post').filter({ hasText: text }).first();
  // What is brought to the top is not always what is measured: in the last row a boosted post is
  // at the edge, and the post that is read is another.
  await getPost(top).evaluate((row) => row.scrollIntoView({ behavior: 'instant' }));
  // Looked up anew each time, as the row may be drawn again when the list changes.
  const getY = async () => (await getPost(read).boundingBox())?.y;
  const before = await getY();

  for (const guid of addPosts(sandbox.state, count, author)) {
    const news = sandbox.state.posts.get(guid);
    // Dated now, so that they belong above everything the reader has seen.
    Object.assign(news, { message: 'News', time_created: sandbox.state.now() });
  }
  endFault();
  await waitForQuiet(page, sandbox);
  // Whether 6 or 20 posts come in above, the one being read may move by less than half a pixel.
  expect(await getY()).toBeCloseTo(before!, 0);
  // They may stand too far above to be drawn.
  await page.mouse.move(200, 400);
  while (!(await page.getByText('News').count())) await page.mouse.wheel(0, -400);
});

it('announces new posts, and shows them at the top', async () => {
  const { sandbox, page } = await openApp();
  const author = sandbox.state.members.lookUp('mateo')!.guid;
  addPosts(sandbox.state, 20, author);
  await submitLogin(page, 'ada');
  await page.getByText('Post 19').waitFor();
  await page.mouse.move(200, 400);
  // Away from the top, so that the new posts are announced instead of simply appearing.
  await page.mouse.wheel(0, 1500);

  // Posts are dated in whole seconds.
  await page.waitForTimeout(1000);
  const [newest = ''] = addPosts(sandbox.state, 3, author).map((guid) => {
    const post = sandbox.state.posts.get(guid);
    // The guid makes each text unique, so that one post can be looked for.
    Object.assign(post, { message: `News ${guid}`, time_created: sandbox.state.now() });
    return post.message;
  });
  // The app is not told of the new posts; coming back to it is what makes it ask.
  await switchAppAndBack(page);
  const announcement = page.getByText('See 3 latest posts');
  await announcement.waitFor();
  // Whoever is at the top can still choose another feed.
  await page.mouse.wheel(0, -3000);
  const tab = page.getByRole('tab', { name: 'Top' });
  // An element without a box counts as 0, which areTabsFree takes for not yet free.
  const getY = async (element: Locator) => (await element.boundingBox())?.y ?? 0;
  const areTabsFree = async () => {
    const y = await getY(tab);
    // With the tab at 120, the announcement has to stand lower than 165, and so leaves the tab
    // free to press.
    return y > 100 && (await getY(announcement)) > y + 45;
  };
  while (!(await areTabsFree())) await page.waitForTimeout(50);
  // Leaves the top again before the press, so that the announcement itself has to bring the list
  // back up.
  await page.mouse.wheel(0, 1500);
  await page.mouse.wheel(0, -100);
  await announcement.click();
  await page.getByText(newest).waitFor();
  await announcement.waitFor({ state: 'detached' });
  // In the page is not enough: the newest post has to be within the first 844 pixels.
  expect((await page.getByText(newest).boundingBox())?.y).toBeLessThan(844);
});

it('leads from the end of the highlights to the beginning of the top posts', async () => {
  const { page } = await openApp();
  await submitLogin(page, 'ada');
  await page.getByTestId('post').first().waitFor();
  await page.mouse.move(200, 400);
  const button = page.getByText('See more top posts');
  // Does not wait but looks at once, and scrolling goes on until the button comes into view.
  while (!(await button.isVisible())) await page.mouse.wheel(0, 400);
  await button.click();

  const tab = page.getByRole('tab', { name: 'Top', selected: true });
  await tab.waitFor();
  await page.getByText('Found in a second-hand atlas').waitFor();
  // The row of tabs must not have been left above the edge: the new list starts from its
  // beginning, not from the old depth.
  expect((await tab.boundingBox())?.y).toBeGreaterThan(0);
});

it('shows the votes of others on a post that nobody has touched', async () => {
  const { sandbox, page } = await openApp();
  const author = sandbox.state.members.lookUp('mateo')!.guid;
  const [guid = ''] = addPosts(sandbox.state, 1, author);
  await submitLogin(page, 'ada');
  const post = page.getByTestId('post').filter({ hasText: 'Post 0' });
  await post.waitFor();
  // Matches a text of digits alone, so it is there just when the post shows a number of votes.
  const count = post.getByLabel('Upvote').getByText(/^\d+$/);
  // A post that is only scrolled past is not followed, so the first votes may go unheard.
  for (const { guid: voter } of sandbox.state.members.all()) {
    // One more member votes each second until a vote is heard. The wait after the loop fails the
    // test if none ever was.
    if (await count.isVisible()) break;
    sandbox.state.vote(voter, guid, 'up');
    await page.waitForTimeout(1000);
  }
  await count.waitFor();
});

it.each([
  { browser: 'a browser that keeps places', keepsPlaces: true },
  { browser: 'another', keepsPlaces: false },
])('does not move what is read when posts come and go above it in $browser', async (test) => {
  const { page } = await openApp({ posts: 40 });
  // Switches off the browser's scroll anchoring, so that the app has to keep the place by its own
  // means.
  if (!test.keepsPlaces) await page.addStyleTag({ content: '* { overflow-anchor: none }' });
  await submitLogin(page, 'ada');
  await page.getByTestId('post').first().waitFor();

  /** Scrolls the feed so far, and answers how far what stands in the middle has moved. */
  const scroll = async (distance: number) => {
    // A handle keeps hold of this very element, so both measurements are of the same one, even
    // when other rows come in around it.
    const seen = await page.evaluateHandle(() => {
      const element = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
      // What a post consists of may change: a player takes the place of its empty box.
      return element?.closest('[data-testid="post"]') ?? element;
    });
    /** As painted, which is not always how the page is laid out between two frames. */
    const getTop = () =>
      seen.evaluate(
        (element) =>
          new Promise<number>((resolve) => {
            // An observer reports once as soon as it starts to observe, with the place taken while
            // the frame is made. One report is enough, so it is disconnected at once.
            const observer = new IntersectionObserver((changes) => {
              observer.disconnect();
              resolve(changes[0]!.boundingClientRect.top);
            });
            observer.observe(element!);
          }),
      );
    const before = await getTop();
    await seen.evaluate((element, top) => {
      let list = element!;
      // Climbs to the nearest ancestor that scrolls, as it is the list that moves and not the
      // window.
      while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!;
      list.scrollBy({ top, behavior: 'instant' });
    }, distance);
    await page.waitForTimeout(50);
    // A scroll by 200 should give -200. If a row of 80 pixels came in above and nothing made up
    // for it, the answer would be -120.
    return Math.round((await getTop()) - before);
  };

  // The precision of -1 lets less than 5 pixels pass at each step, so a jump shows in the step in
  // which it happens.
  for (let count = 0; count < 30; count++) expect(await scroll(200)).toBeCloseTo(-200, -1);
  for (let count = 0; count < 20; count++) expect(await scroll(-200)).toBeCloseTo(200, -1);
  // Upwards from a place that was never scrolled past.
  await scroll(9000);
  await page.waitForTimeout(500);
  // The first rounds went about 6,000 pixels down and 4,000 back up. From there the leap of 9,000
  // ends far below what was seen, so most of this way up leads past posts whose heights are not
  // yet known.
  for (let count = 0; count < 30; count++) expect(await scroll(-200)).toBeCloseTo(200, -1);
});
