/*
 * Drives the registered translation service against a sandboxed server that holds one post. The
 * service keeps languages in memory and in the app's storage, where the last target is kept too,
 * so both are purged before each test. Faults added to the sandbox answer in place of the usual
 * replies.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';
import { ActivityModel } from '../entities/ActivityModel';

const { resolve } = serviceLocator;

const sandbox = sandboxFor();
let guid: string;

beforeAll(async () => {
  ({ guid } = sandbox.state.posts.create(serviceLocator.session.guid!, { message: 'Soup' }));
});
beforeEach(() => resolve('translation').purgeLanguagesCache());

const answer = (body: Record<string, unknown>) =>
  sandbox.faults.add({ path: 'api/v1/translation/translate/*', status: 200, body });

test('languages are asked for once', async () => {
  const translation = resolve('translation');
  await expect(translation.getLanguageName('')).resolves.toBe('None');
  await expect(translation.getLanguageName('de')).resolves.toBe('German');
  sandbox.faults.add({ path: 'api/v1/translation/languages', status: 500 });
  // 'Unknown' stands for a code that is not in the list as well as for a list that could not be
  // had.
  await expect(translation.getLanguageName('xx')).resolves.toBe('Unknown');

  translation.purgeLanguagesCache();
  // With memory and storage both emptied, the failing request is reached; the service logs the
  // failure and answers undefined instead of throwing.
  await expect(translation.getLanguages()).resolves.toBeUndefined();
  await expect(translation.getLanguageName('de')).resolves.toBe('Unknown');
});

test('the language of a translation is offered again, also when there was nothing to translate', async () => {
  const translation = resolve('translation');
  // The purge removed the stored default, so this call fetches the languages, and the server's own
  // default comes along with them.
  await expect(translation.getUserDefaultLanguage()).resolves.toBe('en');
  const { message } = await translation.translate(guid, 'de');
  expect(message).toEqual({ content: '[de] Soup', source: 'en' });
  await expect(translation.getUserDefaultLanguage()).resolves.toBe('de');

  answer({ translation: {} });
  // The target is stored before the translation is looked at, so 'fr' is remembered although the
  // call rejects.
  await expect(translation.translate(guid, 'fr')).rejects.toThrow('No translation available');
  await expect(translation.getUserDefaultLanguage()).resolves.toBe('fr');
});

test('a full device keeps nobody from reading a translation', async () => {
  const full = () => {
    throw new Error('The device is full');
  };
  const { app } = serviceLocator.storages;
  const spies = [jest.spyOn(app, 'set'), jest.spyOn(app, 'setObject')];
  // Only writing fails. The fetched list is put in memory before it is stored, so the name is
  // still found.
  spies.forEach((spy) => spy.mockImplementation(full));
  jest.spyOn(console, 'error').mockImplementation();
  await expect(resolve('translation').getLanguageName('de')).resolves.toBe('German');
  const { message } = await resolve('translation').translate(guid, 'de');
  expect(message?.content).toBe('[de] Soup');
  jest.restoreAllMocks();
});

test('the server can have the languages forgotten', async () => {
  const translation = resolve('translation');
  answer({ translation: { message: { content: 'Suppe' } }, purgeLanguagesCache: true });
  await translation.translate(guid, 'de');
  // The purge follows the storing of 'de'; the other way round, 'de' would be left. Storage is
  // read directly because `getUserDefaultLanguage` would fetch the languages and store a default
  // again.
  expect(serviceLocator.storages.app.getString('translation:userDefault')).toBeUndefined();
});

// A description counts only in a comment, and a title only along with a `custom_type`. What is
// quoted is judged by the same rules and needs a guid of its own.
test.each([
  [{ message: 'Soup' }, true],
  [{}, false],
  [{ type: 'comment', description: 'Soup' }, true],
  [{ custom_type: 'image', title: 'Soup' }, true],
  [{ title: 'Soup' }, false],
  [{ revelm_object: { guid: '2', message: 'Soup' } }, true],
  [{ revelm_object: { guid: '2' } }, false],
  [{ guid: '', message: 'Soup' }, false],
])('%j can be translated: %s', (fields, expected) => {
  // The row's fields come last, so that an empty guid can replace '1'.
  const post = ActivityModel.create({ guid: '1', ...fields });
  expect(resolve('translation').isTranslatable(post)).toBe(expected);
});
