import type { Page } from 'playwright-core';

import type { Sandbox } from '../sandbox/server';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

async function write(page: Page, text: string): Promise<void> {
  await submitLogin(page);
  await page.getByTestId('ComposeButton').click();
  await page.getByText('Create a post', { exact: true }).click();
  await page.getByTestId('PostInput').fill(text);
}

const openCamera = (page: Page) => page.getByLabel('Camera', { exact: true }).click();

async function use(page: Page, name: 'Use photo' | 'Use video'): Promise<void> {
  await page.getByText(name).dblclick();
  await page.getByText(name).waitFor({ state: 'detached' });
}

/** What the server has got of the post. */
async function send(page: Page, { state }: Sandbox, text: string) {
  await page.getByRole('button', { name: 'Send', disabled: false }).click();
  await page.getByTestId('post').filter({ hasText: text }).waitFor();
  const post = state.posts.all().find(({ message }) => message === text)!;
  return post.attachment_guids.map((guid) => state.media.get(guid));
}

/** The colour in the middle of a picture: red, green and blue. */
function readColor(page: Page, guid: string): Promise<number[]> {
  return page.evaluate(
    (url) =>
      fetch(url)
        .then((response) => response.blob())
        .then((file) => createImageBitmap(file))
        .then((picture) => {
          const canvas = new OffscreenCanvas(1, 1).getContext('2d')!;
          canvas.drawImage(picture, -picture.width / 2, -picture.height / 2);
          return Array.from(canvas.getImageData(0, 0, 1, 1).data).slice(0, 3);
        }),
    `/fs/v1/thumbnail/${guid}/xlarge`,
  );
}

it('posts a photo with a filter and one taken on its side, once the camera is allowed', async () => {
  const { page, sandbox } = await openApp();
  await page.context().grantPermissions([]);
  await write(page, 'Two of them');
  await openCamera(page);
  await page.getByText('You have blocked access').waitFor();
  await page.context().grantPermissions(['camera', 'microphone']);
  await page.getByText('Back', { exact: true }).click();

  await openCamera(page);
  await page.getByLabel('Take photo').click();
  await page.getByLabel('Inkwell').click();
  await use(page, 'Use photo');

  await page.setViewportSize({ width: 844, height: 390 });
  await openCamera(page);
  await page.getByLabel('Take photo').click();
  await page.getByText('Retake').click();
  await page.getByLabel('Take photo').click();
  await use(page, 'Use photo');
  await page.setViewportSize({ width: 390, height: 844 });

  const sent = await send(page, sandbox, 'Two of them');
  expect(sent).toMatchObject([
    { kind: 'image', width: 1080, height: 1440 },
    { kind: 'image', width: 1440, height: 1080 },
  ]);
  const [grey, green] = await Promise.all(sent.map(({ guid }) => readColor(page, guid)));
  expect(Math.max(...grey!) - Math.min(...grey!)).toBeLessThan(8);
  expect(green![1]! - green![0]!).toBeGreaterThan(50);
});

it('keeps a clip that the limit has ended', async () => {
  const { page, sandbox } = await openApp();
  sandbox.network.max_video_length = 2;
  await write(page, 'Two seconds');
  await openCamera(page);
  await page.getByText('Continue').click();
  await page.getByRole('tab', { name: 'Video' }).click();
  await page.getByLabel('Record').click();
  await use(page, 'Use video');
  expect(await send(page, sandbox, 'Two seconds')).toMatchObject([{ kind: 'video' }]);
});
