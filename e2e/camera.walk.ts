/*
 * Takes photos and a clip in the app, or picks a large photo, and checks what reaches the server.
 * The helpers follow the path of a picture: write opens a post, takePhoto and use bring in the
 * picture, and send returns the stored media. Colours are compared on thumbnails of three by three
 * pixels, which is enough to tell filters and parts of the picture apart. Turning the phone is
 * done by swapping the width and height of the viewport.
 */
import type { Page } from 'playwright-core';

import type { Sandbox } from '../sandbox/server';
import { findBarriers } from './findBarriers';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

async function write(page: Page, text: string): Promise<void> {
  await submitLogin(page);
  await page.getByTestId('ComposeButton').click();
  await page.getByText('Create a post', { exact: true }).click();
  await page.getByTestId('PostInput').fill(text);
}

const openCamera = (page: Page) => page.getByLabel('Camera', { exact: true }).click();

/** A tap does not count while the phone is being turned. */
async function takePhoto(page: Page): Promise<void> {
  const photo = page.getByText('Use photo');
  while (!(await photo.isVisible())) {
    await page.getByLabel('Take photo').click();
    // When no photo shows within three seconds, the error is dropped and the loop taps again.
    await photo.waitFor({ timeout: 3000 }).catch(() => {});
  }
}

async function use(page: Page, name: 'Use photo' | 'Use video'): Promise<void> {
  // A second tap must not add the picture twice. The button's going shows that the picture was
  // taken over.
  await page.getByText(name).dblclick();
  await page.getByText(name).waitFor({ state: 'detached' });
}

/** What the server has got of the post. */
async function send(page: Page, { state }: Sandbox, text: string) {
  await page.getByRole('button', { name: 'Send', disabled: false }).click();
  await page.getByTestId('post').filter({ hasText: text }).waitFor();
  // Found by its exact text, so each test needs a text of its own. The media come in the order of
  // the attachments.
  const post = state.posts.all().find(({ message }) => message === text)!;
  return post.attachment_guids.map((guid) => state.media.get(guid));
}

/** The colours of a picture in three rows of three: red, green and blue. */
function readColors(page: Page, url: string): Promise<number[][]> {
  // Runs in the page, because decoding and scaling need the browser's own picture functions. The
  // file becomes nine pixels, one for each part.
  return page.evaluate(
    (source) =>
      fetch(source)
        .then((response) => response.blob())
        .then((file) => createImageBitmap(file, { resizeWidth: 3, resizeHeight: 3 }))
        .then((picture) => {
          const canvas = new OffscreenCanvas(3, 3).getContext('2d')!;
          canvas.drawImage(picture, 0, 0);
          const { data } = canvas.getImageData(0, 0, 3, 3);
          // Each pixel has four values and the last, its opacity, is dropped: place 4 takes the
          // values 16 to 18.
          return Array.from({ length: 9 }, (_, place) =>
            Array.from(data.slice(place * 4, place * 4 + 3)),
          );
        }),
    url,
  );
}

const readSent = (page: Page, guid: string) => readColors(page, `/fs/v1/thumbnail/${guid}/xlarge`);

/** As a phone takes them: twelve megapixels, each part of another colour. */
async function takeLargePhoto(page: Page): Promise<Buffer> {
  const address = await page.evaluate(() => {
    const canvas = document.createElement('canvas');
    canvas.width = 3024;
    canvas.height = 4032;
    const context = canvas.getContext('2d')!;
    const colors = ['#a33', '#3a3', '#33a', '#aa3', '#3aa', '#a3a', '#777', '#c84', '#48c'];
    colors.forEach((color, place) => {
      context.fillStyle = color;
      // Each part is a third of the width and height. Place 5 is in column 2 and row 1, so it
      // starts at 2016, 1344.
      context.fillRect((place % 3) * 1008, Math.floor(place / 3) * 1344, 1008, 1344);
    });
    return canvas.toDataURL('image/jpeg');
  });
  // A data address has its base64 text behind the comma. It is passed as text because a Buffer
  // cannot come out of the page.
  return Buffer.from(address.split(',')[1]!, 'base64');
}

it('posts a photo with a filter and one taken on its side, once the camera is allowed', async () => {
  const { page, sandbox } = await openApp();
  // An empty list refuses every permission instead of leaving the browser to ask.
  await page.context().grantPermissions([]);
  await write(page, 'Two of them');
  await openCamera(page);
  await page.getByText('You have blocked access').waitFor();
  await page.context().grantPermissions(['camera', 'microphone']);
  await page.getByText('Back', { exact: true }).click();

  await openCamera(page);
  await takePhoto(page);
  expect(await findBarriers(page)).toEqual([]);
  await page.getByLabel('Inkwell').click();
  await use(page, 'Use photo');

  await page.setViewportSize({ width: 844, height: 390 });
  await openCamera(page);
  await takePhoto(page);
  // The first shot is thrown away here, so the post must still end up with two pictures.
  await page.getByText('Retake').click();
  await takePhoto(page);
  await use(page, 'Use photo');
  await page.setViewportSize({ width: 390, height: 844 });

  const sent = await send(page, sandbox, 'Two of them');
  expect(sent).toMatchObject([
    { kind: 'image', width: 1080, height: 1440 },
    { kind: 'image', width: 1440, height: 1080 },
  ]);
  const [grey, green] = await Promise.all(sent.map(({ guid }) => readSent(page, guid)));
  // Grey has nearly equal parts: 120, 124 and 118 differ by 6 and pass.
  for (const color of grey!) expect(Math.max(...color) - Math.min(...color)).toBeLessThan(8);
  // The test camera's picture is green. Green well above red shows that the filter of the first
  // photo was not carried over to the second.
  for (const [red, most] of green!) expect(most! - red!).toBeGreaterThan(50);
});

it('makes a moment of a large photo: whole, with the look that was shown', async () => {
  const { page, sandbox } = await openApp();
  await page.context().grantPermissions(['camera', 'microphone']);
  await submitLogin(page);
  await page.getByLabel('New Moment').click();
  // Listened for before the tap, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByLabel('Photo & Video Library').last().click();
  const buffer = await takeLargePhoto(page);
  await (await chooser).setFiles({ name: 'large.jpg', mimeType: 'image/jpeg', buffer });

  await page.getByLabel('Xpro2').click();
  // Waits until the filtered preview has a source of its own. Two missing sources are equal and a
  // missing one is falsy, so neither ends the wait early.
  const look = await page.waitForFunction(() => {
    const find = (name: string) =>
      document.querySelector<HTMLImageElement>(`[aria-label="${name}"] img`)?.src;
    return find('Xpro2') !== find('Normal') && find('Xpro2');
  });
  const shown = await readColors(page, String(await look.jsonValue()));
  await page.getByText('Use photo').dblclick();
  await page.getByTestId('PostInput').fill('Nine colours');

  const [photo, ...others] = await send(page, sandbox, 'Nine colours');
  // The shape stays three to four: 4032 shrinks to 2048, and 3024 with it to 1536.
  expect(photo).toMatchObject({ width: 1536, height: 2048 });
  expect(others).toEqual([]);
  const sent = await readSent(page, photo!.guid);
  // Compares all 27 values, three for each part. Small differences are allowed, as the picture is
  // scaled and compressed on its way.
  const differences = sent.flat().map((part, index) => Math.abs(part - shown.flat()[index]!));
  expect(Math.max(...differences)).toBeLessThan(12);
});

it('keeps a clip that the limit has ended, taken on its side', async () => {
  const { page, sandbox } = await openApp();
  // Set before the login. Nothing below taps to stop, so this limit has to end the recording.
  sandbox.network.max_video_length = 2;
  await write(page, 'Two seconds');
  await openCamera(page);
  await page.getByText('Continue').click();
  await page.getByRole('tab', { name: 'Video' }).click();
  await page.setViewportSize({ width: 844, height: 390 });
  await page.getByLabel('Record').click();
  await page.waitForFunction(() => {
    const clip = document.querySelector<HTMLVideoElement>('video[src^="blob:"]');
    // The width is 0 until the clip's data is read, and 0 is not above 0, so this also waits for
    // loading.
    return clip && clip.videoWidth > clip.videoHeight;
  });
  await page.setViewportSize({ width: 390, height: 844 });
  await use(page, 'Use video');
  expect(await send(page, sandbox, 'Two seconds')).toMatchObject([{ kind: 'video' }]);
});
