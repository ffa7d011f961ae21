import { createSandbox } from '../sandbox/server';
import { scrollList } from './scrollList';
import { SlowPhone } from './SlowPhone';

const LISTS = { OffsetList: 'LongOffsetList', 'sticky list': 'LongStickyList' };
const POST = '[data-testid=post]';
/** Longer frames can be seen, in milliseconds. */
const LONG = 50;

/** How smoothly thousands of posts scroll, from the second screenful to the last. */
export async function measureLists(gallery: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website: gallery });
  // Side by side, since the way is long: what the processor does for each is counted apart.
  const figures = await Promise.all(
    Object.entries(LISTS).map(async ([name, screen]) => {
      const frames = await measureList(`${sandbox.url}gallery?screen=${screen}`);
      const long = frames.filter((milliseconds) => milliseconds > LONG).length;
      return {
        [`longest frame, ${name}`]: `${Math.round(Math.max(...frames))} ms`,
        [`frames over ${LONG} ms, ${name}`]: `${long} of ${frames.length}`,
      };
    }),
  );
  await sandbox.close();
  return Object.assign({}, ...figures) as Record<string, string>;
}

async function measureList(url: string): Promise<number[]> {
  const phone = await SlowPhone.start();
  await phone.open(url, POST);
  await phone.page.evaluate(scrollList, { selector: POST, isFirstScreen: true });
  const frames = await phone.measureFrames(() =>
    phone.page.evaluate(scrollList, { selector: POST, isFirstScreen: false }),
  );
  await phone.stop();
  return frames;
}
