import { createSandbox } from '../sandbox/server';
import { createSession, startMembersPhone } from './session';

const FIELD = '[data-testid=PostInput]';
const SEND = '[data-testid=PostButton]';

/** Slower than that a key is felt, in milliseconds. */
const FELT = 50;

const LENGTH = 1500;
const SENTENCE =
  'Off to the lake with @linus and @grace at noon, #sailing and #cooking included: ' +
  'the way is on https://example.com/maps/lake?from=harbour#pier, the price $VLM 5. ';
const TEXT = SENTENCE.repeat(Math.ceil(LENGTH / SENTENCE.length)).slice(0, LENGTH);

/** How soon a member sees what they write: a long post with links, tags and mentions, typed and pasted. */
export async function measureTyping(website: string): Promise<Record<string, string>> {
  const sandbox = await createSandbox({ website });
  const phone = await startMembersPhone(await createSession(sandbox.url, 'ada'));
  await phone.open(`${sandbox.url}composer`, SEND);
  await phone.tap(FIELD);

  await phone.run(recordKeys);
  await phone.type(TEXT);
  const typed = await phone.run(() => window.keyTimes.splice(0));
  await phone.paste(TEXT);
  await phone.type(SENTENCE);
  const pasted = await phone.run(() => window.keyTimes.splice(0));
  await phone.stop();
  await sandbox.close();
  return { ...describe('typed', typed), ...describe('pasted', pasted) };
}

declare global {
  interface Window {
    keyTimes: number[];
  }
}

/** Runs in the page. A key counts until the frame is drawn that shows what it did. */
function recordKeys(): void {
  window.keyTimes = [];
  let pressedAt = 0;
  addEventListener('keydown', ({ timeStamp }) => (pressedAt = timeStamp), true);
  addEventListener(
    'input',
    () => {
      const start = pressedAt;
      requestAnimationFrame(() =>
        setTimeout(() => window.keyTimes.push(Math.round(performance.now() - start))),
      );
    },
    true,
  );
}

function describe(way: string, times: readonly number[]): Record<string, string> {
  const felt = times.filter((time) => time > FELT).length;
  return {
    [`keys over ${FELT} ms, ${way}`]: `${felt} of ${times.length}`,
    [`slowest key, ${way}`]: `${Math.max(...times)} ms`,
  };
}
