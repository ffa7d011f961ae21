/*
 * Opens one showcase screen after another, each on a fresh phone, and merges the frame figures of
 * their scrolling into one record.
 */
import { createSandbox } from '../sandbox/server';
import { describeFrames, scrollList } from './scrollList';
import { SlowPhone } from './SlowPhone';

/**
 * The key names the list in the report, the value is the screen asked for in the address.
 */
const LISTS = { OffsetList: 'LongOffsetList', 'sticky list': 'LongStickyList' };
const POST = '[data-testid=post]';

/** How smoothly a thousand posts scroll, from the second screenful to the last. */
export async function measureLists(showcase: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website: showcase });
  const figures = {};
  for (const [name, screen] of Object.entries(LISTS)) {
    const frames = await measureList(`${sandbox.url}showcase?screen=${screen}`);
    Object.assign(figures, describeFrames(frames, name));
  }
  await sandbox.close();
  return figures;
}

async function measureList(url: string): Promise<number[]> {
  const phone = await SlowPhone.start();
  await phone.open(url, POST);
  // Scrolls in steps of 120 pixels: on a list 800 high it stops at 840.
  await phone.run(scrollList, { selector: POST, isFirstScreen: true });
  const frames = await phone.measureFrames(scrollList, { selector: POST, isFirstScreen: false });
  await phone.stop();
  return frames;
}
