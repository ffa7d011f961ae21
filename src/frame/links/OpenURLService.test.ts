/*
 * Checks where a tapped link ends up: a screen, the router, the browser inside the app or the
 * system. Navigation, router and both openers are mocks, and calls() gathers what they received
 * into one list. The storage is shared between instances, so a new service stands for a restart of
 * the app.
 */
import { APP_URI, VELMS_PRO } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { openLinkInInAppBrowser } from './openLinkInInAppBrowser';
import { openLinkInSystem } from './openLinkInSystem';
import { OpenURLService, PreferredBrowser } from './OpenURLService';

jest.mock('./openLinkInInAppBrowser');
jest.mock('./openLinkInSystem');

const navigation = { push: jest.fn(), navigate: jest.fn() };
const deepLinks = { navigate: jest.fn() };
const create = () => new OpenURLService(serviceLocator.storages, navigation as never, deepLinks);

// Clearing the mocks keeps their return values, so the router's answer is set again here after a
// test that made it false.
beforeEach(() => {
  jest.clearAllMocks();
  serviceLocator.storages.app.clearAll();
  deepLinks.navigate.mockReturnValue(true);
});

/** Everything that was called, by a short name. */
const calls = () => [
  ...navigation.push.mock.calls,
  ...deepLinks.navigate.mock.calls.map((call) => ['router', ...call]),
  ...jest.mocked(openLinkInInAppBrowser).mock.calls.map((call) => ['inApp', ...call]),
  ...jest.mocked(openLinkInSystem).mock.calls.map((call) => ['system', ...call]),
];

const VIDEO = 'https://www.youtube.com/watch?v=abc_-1';

// The port in "example.com:8080/a" is not taken for a scheme, because a digit follows the colon,
// whereas "javascript:" is one and opens nothing. Videos go to the system even though the browser
// in the app is preferred.
test.each([
  ['example.com/a?b', ['inApp', 'https://example.com/a?b']],
  ['example.com:8080/a', ['inApp', 'https://example.com:8080/a']],
  ['http://example.com', ['inApp', 'http://example.com']],
  ['HTTPS://example.com/A', ['inApp', 'https://example.com/A']],
  ['mailto:a@example.com', ['system', 'mailto:a@example.com']],
  ['tel:123', ['system', 'tel:123']],
  [VIDEO, ['system', VIDEO]],
  ['https://youtu.be/abc', ['system', 'https://youtu.be/abc']],
  [`${APP_URI}newsfeed/9`, ['router', `${APP_URI}newsfeed/9`]],
  ['velmsapp://newsfeed/9', ['router', `${APP_URI}newsfeed/9`]],
  [`${APP_URI}p/terms`, ['WebContent', { path: `${APP_URI}p/terms` }]],
  ['velmsapp://p/terms', ['WebContent', { path: `${APP_URI}p/terms` }]],
  [`${APP_URI}pages/privacy-policy`, ['CustomPages', { page: 'privacy-policy' }]],
  [VELMS_PRO, ['inApp', VELMS_PRO]],
  ['javascript:alert(document.cookie)', undefined],
  ['data:text/html,x', undefined],
  ['file:///etc/passwd', undefined],
  ['intent://x#Intent;end', undefined],
])('%p opens where it belongs', (link, call) => {
  const openURL = create();
  openURL.setPreferredBrowser(PreferredBrowser.InApp);
  openURL.open(link);
  expect(calls()).toEqual(call ? [call] : []);
});

test('asks for the browser once, and opens the link in the one that was chosen', () => {
  const openURL = create();
  openURL.init();
  openURL.open('https://example.com/');
  expect(calls()).toEqual([]);
  const [route, { onSelected }] = navigation.navigate.mock.lastCall;
  expect(route).toBe('ChooseBrowserModal');
  // The choice has to be set before onSelected runs, because the waiting link reads the preference
  // only then.
  openURL.setPreferredBrowser(PreferredBrowser.System);
  onSelected();
  expect(calls()).toEqual([['system', 'https://example.com/']]);

  const afterRestart = create();
  afterRestart.init();
  afterRestart.open('https://example.com/again');
  expect(calls()).toHaveLength(2);
  expect(navigation.navigate).toHaveBeenCalledTimes(1);
});

test('two quick taps open a link once, and it opens again later', () => {
  const openURL = create();
  openURL.setPreferredBrowser(PreferredBrowser.InApp);
  const now = jest.spyOn(Date, 'now').mockReturnValue(10_000);
  // The tap at 10,200 comes 200 ms after the first and is dropped. The one at 12,000 is measured
  // from that dropped tap, 1,800 ms earlier, and opens.
  for (const time of [10_000, 10_200, 12_000]) {
    now.mockReturnValue(time);
    openURL.open('https://example.com/');
  }
  now.mockRestore();
  expect(calls()).toHaveLength(2);
});

test('what the router has no place for opens in a browser', () => {
  deepLinks.navigate.mockReturnValue(false);
  const openURL = create();
  openURL.setPreferredBrowser(PreferredBrowser.InApp);
  openURL.open(APP_URI);
  // The list is sorted by kind and not by time, so it shows that both were called, not which came
  // first.
  expect(calls()).toEqual([
    ['router', APP_URI],
    ['inApp', APP_URI],
  ]);
});
