/*
 * Checks the texts, the language at start, the switching and the dates of `I18nService`, with the
 * device languages and the server mocked. The languages are loaded once before all tests, so a
 * switch shows at once; the test of late arrivals uses a module registry of its own to begin
 * without them. Services created within one test share its storage, which is how a kept choice is
 * seen. The date tests fix the clock, because their results depend on the distance to now.
 */
import { act, render, screen } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { Storages } from '@/foundation/storages/Storages';
import { getDeviceLanguages } from '@/platform/localization';
import type * as Service from './I18nService';
import { I18nService, type DateMode } from './I18nService';
import { SupportedLanguages, type Language } from './languages';
import type * as Loading from './loadLanguage';
import { loadLanguage } from './loadLanguage';
import type { TranslationKey } from './TranslationKey';

// Jest lifts this call above the imports, so the service gets the mock when it loads.
jest.mock('@/platform/localization', () => ({ getDeviceLanguages: jest.fn(() => ['en-US']) }));

const post = jest.fn(() => Promise.resolve({}));
let storages: Storages;

function createService(language?: Language): I18nService {
  const i18n = new I18nService(storages, { post });
  // Without a language the service keeps the one it works out from the storage and the device.
  if (language) i18n.setLocale(language, false);
  return i18n;
}

// `setLocale` does not wait for a language to load. With all of them present, the tests can expect
// the new texts right after the call.
beforeAll(() => Promise.all(SupportedLanguages.map(loadLanguage)));

beforeEach(() => {
  post.mockClear();
  storages = new Storages();
  storages.app.clearAll();
});

describe('texts', () => {
  // In Spanish a count of 1 takes the singular and 0 does not. A key that names its form, such as
  // '.other', keeps that form even for a count of 1.
  test.each<[Language, TranslationKey, number, string]>([
    ['de', 'wallet.rewards', 2, 'Belohnungen'],
    ['de', 'wallet.rewards', 1, 'Reward'],
    ['es', 'interactions.revelms', 1, 'republicación'],
    ['es', 'interactions.revelms', 0, 'revelms'],
    ['ru', 'interactions.upVotes', 21, 'upvotes'],
    ['en', 'viewRepliesComments.other', 1, 'View 1 replies'],
    ['en', 'groups.listMembersCount', 1, '1 members'],
  ])('%s: %s for a count of %i', (language, key, count, text) => {
    expect(createService(language).t(key, { count })).toBe(text);
  });

  test('a value is shown as it is, whatever it holds', () => {
    // '$&' has a meaning in the replacement string of `String.replace`, and '{{amount}}' looks
    // like a placeholder. Both must come out literally, so a value may be neither expanded nor
    // filled in a second time.
    const values = { amount: '$5', name: '$& {{amount}}' };
    expect(createService().t('wire.confirmMessage', values)).toBe(
      'You will send $5 to @$& {{amount}}',
    );
  });

  // In turn: a name that every plain object inherits, a group instead of a text, and an entry that
  // does not exist.
  test.each([
    'notificationSettings.constructor',
    'notificationSettings',
    'reports.reasons.99.label',
  ])('a key that leads to no text has the fallback of its caller: %s', (key) => {
    const i18n = createService('de');
    // `tf` returns the fallback untouched, with its placeholder still unfilled.
    expect(i18n.tf(key, 'From the {{server}}')).toBe('From the {{server}}');
    expect(i18n.t(key as TranslationKey)).toMatch(/missing.*de.*translation/);
  });
});

describe('start', () => {
  // Device languages must match exactly: 'es-ES' and 'de-DE' both miss, which leaves 'en'. A
  // supported stored language wins over the device, while `bestLocale` still tells what the device
  // alone would give. The unsupported 'xx' is passed over.
  test.each([
    { stored: undefined, device: ['es-ES', 'de-DE'], locale: 'en', bestLocale: 'en' },
    { stored: undefined, device: ['de', 'en'], locale: 'en', bestLocale: 'en' },
    { stored: '', device: ['de'], locale: 'de', bestLocale: 'de' },
    { stored: 'fr', device: ['de'], locale: 'fr', bestLocale: 'de' },
    { stored: 'xx', device: ['de'], locale: 'de', bestLocale: 'de' },
  ])('stored $stored on a device in $device', ({ stored, device, ...expected }) => {
    if (stored !== undefined) storages.app.set('locale', stored);
    // Answers one call; a further one would get 'en-US' again.
    jest.mocked(getDeviceLanguages).mockReturnValueOnce(device);
    expect(createService()).toMatchObject(expected);
    // Starting only reads: a language taken from the device is neither stored nor sent to the
    // server.
    expect(storages.app.getString('locale')).toBe(stored);
    expect(post).not.toHaveBeenCalled();
  });
});

test('how long ago something was is right for as long as it is shown', () => {
  jest.useFakeTimers();
  const i18n = createService();
  const time = Date.now();
  // No prop or state changes here, so only something observable inside `date` can redraw the label
  // as time passes.
  const Age = observer(() => <View accessibilityLabel={i18n.date(time, 'friendly')} />);
  const { unmount } = render(<Age />);
  act(() => jest.advanceTimersByTime(3 * 60 * 60 * 1000));
  screen.getByLabelText('3h');
  unmount();
  // The service must stop its clock once no component shows the age any more.
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

describe('switch', () => {
  test('the whole app changes at once and back again', () => {
    const i18n = createService();
    const anHourAgo = Date.now() - 60 * 60 * 1000;
    const Screen = () => (
      <>
        <View accessibilityLabel={i18n.t('save')} />
        <View accessibilityLabel={i18n.t('composer.create.newPost')} />
        <View accessibilityLabel={i18n.date(new Date(2024, 4, 3, 14, 7))} />
        <View accessibilityLabel={i18n.date(anHourAgo, 'friendly')} />
      </>
    );
    // `Screen` observes nothing itself. The new key mounts it afresh, so each text and date is
    // read again.
    const Root = observer(() => <Screen key={i18n.locale} />);
    const shown = () =>
      screen.getAllByLabelText(/./).map((element) => element.props.accessibilityLabel);

    render(<Root />);
    const english = ['Save', 'New Post', 'May 03 2024 · 14:07', '1h'];
    expect(shown()).toEqual(english);

    act(() => i18n.setLocale('de'));
    // 'New Post' reads the same in both languages, while the month, the separator and the age
    // change.
    expect(shown()).toEqual(['Speichern', 'New Post', 'Mai 03 2024. 14:07', 'eine Stunde']);

    act(() => i18n.setLocale('en'));
    expect(shown()).toEqual(english);
  });

  test('the choice is kept, also when the server refuses it', async () => {
    // The refusal must not undo the choice: the second service below finds it in the shared
    // storage.
    post.mockRejectedValueOnce(new Error('503'));
    createService().setLocale('es');
    expect(post).toHaveBeenCalledWith('api/v1/settings', { language: 'es' });
    expect(createService().getCurrentLanguageName()).toBe('Spanish');
  });

  test('the last choice holds, however late the languages before it arrive', async () => {
    await jest.isolateModulesAsync(async () => {
      // The languages loaded in `beforeAll` belong to the other registry, so here 'de' and 'fr'
      // still have to arrive.
      const { I18nService: FreshService } = jest.requireActual<typeof Service>('./I18nService');
      const i18n = new FreshService(storages, { post });
      i18n.setLocale('de');
      i18n.setLocale('fr');
      // Until the new language arrives, the texts stay in the old one.
      expect(i18n.t('save')).toBe('Save');
      await jest.requireActual<typeof Loading>('./loadLanguage').loadLanguage('fr');
      // Lets the waiting promise callbacks run, among them the switch that follows the load.
      await new Promise((resolve) => setImmediate(resolve));
      expect(i18n.t('save')).toBe('Enregistrer');
      // 'de' was overtaken before it arrived, so the server hears of 'fr' alone.
      expect(post.mock.calls).toEqual([['api/v1/settings', { language: 'fr' }]]);
    });
  });

  test('month names follow every switch, also to a language seen before', () => {
    const i18n = createService();
    // The second 'de' is already loaded, yet the month names have to leave French again.
    const months = (['de', 'fr', 'de', 'zh', 'en'] as const).map((language) => {
      i18n.setLocale(language, false);
      return i18n.date(new Date(2024, 11, 5), 'date');
    });
    expect(months).toEqual([
      'Dez. 05, 2024',
      'déc. 05, 2024',
      'Dez. 05, 2024',
      '12月 05, 2024',
      'Dec 05, 2024',
    ]);
  });
});

describe('dates', () => {
  const now = new Date(2024, 0, 2, 12, 0);
  const MINUTE = 60 * 1000;
  const HOUR = 60 * MINUTE;

  beforeEach(() => jest.useFakeTimers({ now }));
  afterEach(() => jest.useRealTimers());

  // 55 minutes round up to '1h'. One minute short of 24 hours is still a distance, 25 hours give a
  // date, and 48 hours reach December 31, where the year is added. Without a suffix, three hours
  // ahead reads like three hours ago.
  test.each<[Language, number, string]>([
    ['en', -30 * 1000, '30s'],
    ['en', -MINUTE, '1m'],
    ['en', -10 * MINUTE, '10m'],
    ['en', -55 * MINUTE, '1h'],
    ['en', -5 * HOUR, '5h'],
    ['es', -5 * HOUR, '5h'],
    ['fr', -5 * HOUR, '5 heures'],
    ['en', -24 * HOUR + MINUTE, '24h'],
    ['en', -25 * HOUR, 'Jan 01'],
    ['en', -48 * HOUR, 'Dec 31, 2023'],
    ['en', 3 * HOUR, '3h'],
  ])('friendly in %s, %i ms from now', (language, distance, text) => {
    expect(createService(language).date(now.getTime() + distance, 'friendly')).toBe(text);
  });

  test('friendly with its suffix', () => {
    expect(createService().date(now.getTime() - HOUR, 'friendly', undefined, true)).toBe('1h ago');
  });

  // 'Yesterday' goes by the calendar and not by 24 hours: the whole of January 1 counts, and one
  // minute before it does not. 'time' has a twelve-hour clock, so 14:05 becomes '02:05'.
  test.each<[DateMode, Date, string]>([
    ['nameDay', new Date(2024, 0, 1, 0, 0), 'Yesterday'],
    ['nameDay', new Date(2024, 0, 1, 23, 59), 'Yesterday'],
    ['nameDay', new Date(2024, 0, 2, 0, 0), 'Tue Jan 2nd'],
    ['nameDay', new Date(2023, 11, 31, 23, 59), 'Sun Dec 31st'],
    ['time', new Date(2024, 0, 1, 14, 5), '02:05'],
  ])('%s of %s', (mode, time, text) => {
    expect(createService().date(time, mode)).toBe(text);
  });

  // Seen from January 2, the 5th is near enough for its weekday, while the 12th, ten days ahead,
  // gets a plain date.
  test.each<[Language, number, string]>([
    ['en', 2, 'Today at 2:05 PM'],
    ['en', 3, 'Tomorrow at 2:05 PM'],
    ['en', 5, 'Friday at 2:05 PM'],
    ['en', 12, '01/12/2024'],
    ['de', 3, 'morgen um 14:05'],
    ['zh', 3, '明天 14:05'],
  ])('what is planned, in %s, for January %i', (language, day, text) => {
    expect(createService(language).date(new Date(2024, 0, day, 14, 5), 'calendar')).toBe(text);
  });

  test('a day of the calendar in UTC', () => {
    // West of UTC the local day is still January 1 at this moment, so today has to be taken in UTC
    // as well to give 'Yesterday'.
    jest.setSystemTime(Date.UTC(2024, 0, 2, 0, 30));
    const i18n = createService();
    expect(i18n.date(Date.UTC(2024, 0, 1, 0, 15), 'nameDay', 'UTC')).toBe('Yesterday');
    // Midnight in UTC is still December 31 in zones west of it, where a local date would differ.
    expect(i18n.date(Date.UTC(2024, 0, 1), 'date', 'UTC')).toBe('Jan 01, 2024');
  });
});
