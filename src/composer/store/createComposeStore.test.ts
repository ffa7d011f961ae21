import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createComposeStore } from './createComposeStore';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

beforeEach(async () => {
  await serviceLocator.config.update();
  sandbox.requests.length = 0;
});

test('publishes a text with its tags', async () => {
  const store = createComposeStore();
  store.setText('Hello #one (#two) #a#b');
  store.addTag('two');
  const post = await store.submit();
  expect(toasts).toEqual([]);
  expect(post).toMatchObject({ message: 'Hello #one (#two) #a#b', tags: ['one', 'two', 'a'] });
  expect(store.posting).toBe(false);
});
