/*
 * Checks which video of the newsfeed plays, with what sound and from which position, while the
 * member scrolls and opens a post. The sandbox posts are dated so that the two in question head
 * the feed in a known order. Each step then asks watch for the one playing video and compares its
 * source with the step before.
 */
import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/** Waits until one video plays, alone, not the one from `before`, and has got as far as `second`. */
async function watch(page: Page, before = '', second = 0) {
  // The function runs in the browser and sees no variables from here, so before and second are
  // handed over as an argument. It is tried again until it returns something other than false.
  const facts = await page.waitForFunction(
    ({ before: last, second: start }) => {
      const playing = Array.from(document.querySelectorAll('video')).filter((v) => !v.paused);
      const video = playing.pop();
      // After pop, anything left in the list is a second video playing at the same time, which
      // counts as not ready.
      if (!video || playing.length || video.src === last || video.currentTime < start) return false;
      return { src: video.src, muted: video.muted, position: video.currentTime };
    },
    { before, second },
  );
  return facts.jsonValue() as Promise<{ src: string; muted: boolean; position: number }>;
}

it('plays the video in view, and goes on with it on the screen of its post and back', async () => {
  const { page, sandbox } = await openApp();
  const { posts, media } = sandbox.state;
  const [long, short] = posts
    .all()
    .filter(({ attachment_guids: [guid] }) => guid && media.get(guid).kind === 'video')
    .filter(({ message }) => !message.includes('give it a moment'));
  long!.time_created = sandbox.state.now() - 1;
  short!.time_created = sandbox.state.now();
  await submitLogin(page);
  await page.getByText(short!.message).waitFor();

  // Nothing starts before the member has touched the list.
  await page.mouse.move(200, 500);
  // The wheel scrolls whatever lies under the pointer, so the mouse is moved over the list first.
  await page.mouse.wheel(0, 100);
  const first = await watch(page);
  expect(first.muted).toBe(true);
  await page.getByLabel('Turn sound on').click();
  await page.mouse.wheel(0, 500);
  // Three seconds in, a video that started afresh on the next screen would be told apart by its
  // position there, which must be above 2.
  const second = await watch(page, first.src, 3);
  expect(second.muted).toBe(false);

  await page.getByText(long!.title).click();
  await page.getByTestId('floatingBackButton').waitFor();
  const alone = await watch(page);
  expect(alone).toMatchObject({ src: second.src, muted: false });
  expect(alone.position).toBeGreaterThan(2);
  await page.getByTestId('floatingBackButton').click();

  await page.getByLabel('Play', { exact: true }).filter({ visible: true }).last().click();
  const back = await watch(page);
  expect(back).toMatchObject({ src: second.src, muted: false });
  expect(back.position).toBeGreaterThanOrEqual(alone.position);
});

it('plays a stream that is on the air, and the recording of one that is over', async () => {
  const { page, sandbox } = await openApp();
  const { posts, now } = sandbox.state;
  const [live, recorded] = ['?v=pass', '?v=harbour'].map((url) =>
    posts.all().find(({ link }) => link?.perma_url === url)!,
  );
  recorded!.time_created = now() - 1;
  live!.time_created = now();
  await submitLogin(page);
  await page.getByText(live!.message).waitFor();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 50);
  // Waiting for the first second proves that the stream moves, not just that it is no longer
  // paused.
  const first = await watch(page, '', 1);
  expect(first.src).toMatch(/flight.mp4$/);
  await page.mouse.wheel(0, 500);
  const second = await watch(page, first.src, 1);
  expect(second.src).toMatch(/waves.mp4$/);
});
