/*
 * Runs the store with the service from the container against the sandbox, and reads from the
 * recorded requests what was asked for. The timers are real, so a test that goes through
 * `richEmbedCheck` has to wait longer than the store's 750 milliseconds.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { sandboxFor } from '../../../testing/sandboxFor';

import { RichEmbedStore } from './RichEmbedStore';

const sandbox = sandboxFor('ada');
let store: RichEmbedStore;

const asked = () =>
  sandbox.requests
    .filter(({ path }) => path === 'api/v1/newsfeed/preview')
    .map(({ query }) => (query as { url: string }).url);
const pause = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

beforeEach(() => {
  store = new RichEmbedStore(serviceLocator.resolve('richEmbed'));
  sandbox.requests.length = 0;
});

// Stops a timer that still runs, as its request would otherwise turn up in the next test.
afterEach(() => {
  store.clearRichEmbedAction();
});

test('asks once the member pauses, and not again for the same link', async () => {
  // The texts come 100 milliseconds apart, so each call cancels the timer of the one before, and
  // only the last address is asked for.
  for (const text of ['www.a.exampl', 'www.a.example', 'www.a.example/x']) {
    store.richEmbedCheck(text);
    await pause(100);
  }
  await pause(900);
  expect(store.meta).toMatchObject({ url: 'https://www.a.example/x' });
  // Differs from the address held in case alone, so no timer starts. The text after it has no
  // link, which leaves a card that is there untouched.
  store.richEmbedCheck('Look: WWW.a.example/x, nice');
  store.richEmbedCheck('Look:');
  await pause(900);
  expect(asked()).toEqual(['https://www.a.example/x']);
  expect(store.hasRichEmbed).toBe(true);
});

test('drops what arrives for a link that was removed or replaced', async () => {
  sandbox.faults.add({ path: 'api/v1/newsfeed/preview', delay: 150 });
  const first = store.setRichEmbed('https://a.example/1');
  await pause(50);
  // Lifted before the second request, so that only the first is slow and its answer finds another
  // address in `richEmbedUrl`.
  sandbox.faults.clear();
  await store.setRichEmbed('https://a.example/2');
  await first;
  expect(store.meta?.url).toBe('https://a.example/2');

  const third = store.setRichEmbed('https://a.example/3');
  store.clearRichEmbed();
  await third;
  expect(store.hasRichEmbed).toBe(false);
});

test('holds nothing after a failure, and asks again with the next change', async () => {
  sandbox.faults.add({ path: 'api/v1/newsfeed/preview', status: 500, times: 1 });
  await store.setRichEmbed('https://a.example/');
  expect(store.hasRichEmbed).toBe(false);
  // The space is not part of the link. The same address is asked for again because the failure has
  // reset `hasRichEmbed`.
  store.richEmbedCheck('https://a.example/ ');
  await pause(900);
  expect(store.meta).toMatchObject({ url: 'https://a.example/' });
});
