/*
 * Runs the translation store against a sandbox, whose faults make the translate request fail or
 * answer late. One post serves both cases, and each has a store of its own.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createTranslateStore } from './createTranslateStore';

const REQUEST = 'api/v1/translation/translate/*';
const toasts = collectToasts();

const sandbox = sandboxFor();
let guid: string;

beforeAll(async () => {
  const post = { message: 'Soup &amp; bread', title: 'Dinner' };
  ({ guid } = sandbox.state.posts.create(serviceLocator.session.guid!, post));
});

test('a translation stays when the next one fails', async () => {
  const store = createTranslateStore();
  await store.translate('de', guid);
  // The message takes the first place, so the title "Dinner" is left out, and its &amp; is
  // decoded. The empty strings are the description and the body, which this post lacks.
  expect(store.getDataFromTranslation()).toEqual(['[de] Soup & bread', '', '']);
  expect(store.translatedFrom).toBe('English');

  sandbox.faults.add({ path: REQUEST, status: 500 });
  await store.translate('es', guid);
  expect(store.translating).toBe(false);
  expect(store.getTranslated('message')).toContain('[de]');
  expect(store.translatedFrom).toBe('English');
  expect(toasts).toEqual(['There was an error on translation\nPlease try again']);
});

test('of two languages the one chosen last shows, whichever answer comes first', async () => {
  const store = createTranslateStore();
  // Only the first request, the one for "de", is held back by 200 ms, so "es" is answered before
  // it.
  sandbox.faults.add({ path: REQUEST, delay: 200, times: 1 });
  await Promise.all([store.translate('de', guid), store.translate('es', guid)]);
  expect(store.getTranslated('message')).toContain('[es]');
});
