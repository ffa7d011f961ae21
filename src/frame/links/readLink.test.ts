/*
 * Checks what readLink makes of links in two builds, the network's own and a tenant's. inAppOf
 * loads the module afresh with a build record in the environment and returns that copy of the
 * function. The tests then compare the target of each link with one made by `screen` or `browser`,
 * or written out where it is a page or a new password.
 */
import { type BuildRecord, buildRecord } from '../../../build.config';
import type * as readLinkModule from './readLink';

const SITE = 'https://www.velms.example/';
const MOBILE_SITE = 'https://mobile.velms.example/';
const TENANT_SITE = 'https://garden.example/';

/** The function as it is in the app of a network. */
function inAppOf(record: Partial<BuildRecord>) {
  // The environment matters only while the module loads, since values such as BANK_RETURN are
  // computed then. That is why it can be put back before the function is ever called.
  const { EXPO_PUBLIC_API_URL } = process.env;
  process.env.EXPO_PUBLIC_BUILD_RECORD = JSON.stringify({ ...buildRecord, ...record });
  delete process.env.EXPO_PUBLIC_API_URL;
  let readLink!: typeof readLinkModule.readLink;
  // A registry of its own makes the constants be evaluated again for this record; otherwise the
  // second build would get those of the first. The callback runs at once, so `readLink` is set by
  // the time it is returned.
  jest.isolateModules(() => {
    ({ readLink } = jest.requireActual<typeof readLinkModule>('./readLink'));
  });
  delete process.env.EXPO_PUBLIC_BUILD_RECORD;
  process.env.EXPO_PUBLIC_API_URL = EXPO_PUBLIC_API_URL;
  return readLink;
}

const readLink = inAppOf({ API_URL: SITE });
const readTenantLink = inAppOf({
  API_URL: TENANT_SITE,
  APP_NAME: 'Gardeners',
  APP_SCHEME: 'garden',
});

const screen = (path: string, params: object = {}, type = 'push') => ({
  opens: 'screen',
  screen: { path: path.split('/'), type, params },
});
const browser = (url: string) => ({ opens: 'browser', url });

// Path values are decoded (`caf%C3%A9` gives `café`), query values are not (`Hi%20you` stays). The
// query is applied after the path, so `newsfeed/9?guid=10` opens 10, and the fixed parameters of a
// route come last, so `supervelm/inbox?tab=x` still gets `inbound`. A query value that fails its
// check is dropped, as with `guid=..%2Fme`, while a bad path value such as `%2E%2E` rules out the
// screen and leaves the link to the browser.
test.each([
  ['chat/rooms', screen('ChatListStack/ChatsList', {}, 'navigate')],
  ['chat/rooms/77', screen('App/ChatStack/Chat', { roomGuid: '77' }, 'navigate')],
  ['groups/memberships', screen('Groups/GroupsList')],
  ['groups/profile/55/feed', screen('GroupView', { guid: '55' })],
  ['group/55/feed', screen('GroupView', { guid: '55' })],
  ['group/55/latest?x=1', screen('GroupView', { guid: '55', x: '1' })],
  ['notifications/', screen('Notifications', {}, 'navigate')],
  ['newsfeed/9', screen('App/Activity', { guid: '9' })],
  ['newsfeed/9?guid=10#comments', screen('App/Activity', { guid: '10' })],
  [
    'media/9/?focusedCommentUrn=urn:comment:1:2',
    screen('Activity', { guid: '9', focusedCommentUrn: 'urn:comment:1:2' }),
  ],
  // The sections of the site are nobody's channel.
  ['newsfeed', screen('Newsfeed/MainFeed', {}, 'navigate')],
  ['groups/', screen('Groups/GroupsList')],
  ['discovery?x=1', screen('Discovery/Discovery', { x: '1' }, 'navigate')],
  ['someone', screen('Channel', { username: 'someone' })],
  ['/someone/', screen('Channel', { username: 'someone' })],
  ['caf%C3%A9', screen('Channel', { username: 'café' })],
  ['ada/blog/on-engines-12', screen('BlogView', { user: 'ada', slug: 'on-engines-12' })],
  [
    'composer?text=Hi%20you&noText=1',
    screen('Compose', { text: 'Hi%20you', noText: '1' }, 'navigate'),
  ],
  [
    'wallet/tokens/overview',
    screen('More/Wallet', { currency: 'tokens', section: 'overview' }, 'navigate'),
  ],
  [
    'analytics/dashboard/earnings/total?x=1',
    screen('More/Analytics', { type: 'earnings', subtype: 'total', x: '1' }, 'navigate'),
  ],
  ['discovery/search?q=a%20b&f=top', screen('DiscoverySearch', { q: 'a%20b', f: 'top' })],
  ['supervelm/inbox?tab=x', screen('More/SupervelmConsole', { tab: 'inbound' }, 'navigate')],
  ['supervelm/12', screen('App/Supervelm', { guid: '12' }, 'navigate')],
  ['boost/boost-console', screen('BoostConsole', {}, 'navigate')],
  // Only the site shows these.
  ['boost', browser(`${MOBILE_SITE}boost`)],
  ['jobs/', browser(`${MOBILE_SITE}jobs`)],
  ['blog/top', browser(`${MOBILE_SITE}blog/top`)],
  ['token/more/of/it?x=1', browser(`${MOBILE_SITE}token/more/of/it?x=1`)],
  ['newsfeed/subscribed', browser(`${MOBILE_SITE}newsfeed/subscribed`)],
  // What no screen may be handed from outside.
  [
    'someone?entity=x&hideBack=1&store=y&guid=..%2Fme',
    screen('Channel', { username: 'someone', store: 'y' }),
  ],
  [
    'composer?state=x&screen=y&params=z&onSave=f&createMode=boost',
    screen('Compose', {}, 'navigate'),
  ],
  ['%2E%2E', browser(`${MOBILE_SITE}%2E%2E`)],
  ['a%2Fb', browser(`${MOBILE_SITE}a%2Fb`)],
  ['broken%E0%A4', browser(`${MOBILE_SITE}broken%E0%A4`)],
  // Nothing but the app itself.
  ['', undefined],
  ['/', undefined],
  ['?referrer=ada', undefined],
  ['register?referrer=ada', undefined],
  ['register/', undefined],
])('%p leads to its screen from the site and from the own scheme', (path, target) => {
  // Only the target is compared, so `?referrer=ada` counts as opening nothing although its
  // referrer is returned.
  expect(readLink(SITE + path)?.target).toEqual(target);
  if (!path.startsWith('/')) expect(readLink(`velmsapp://${path}`)?.target).toEqual(target);
});

// readLink compares the address with the link after taking off the closing slash. Measured against
// the link as written, `a/b/` would differ from `a/b` and be sent to the browser.
test('a page that no app and no other address shows does not open itself again', () => {
  for (const link of ['https://other.example/a/b', 'https://other.example/a/b/']) {
    expect(readLink(link)?.target).toBeUndefined();
  }
});

// The whole result must be nothing here, not just the target. Each build knows the return by its
// own scheme.
test('what leads back from a bank to a card that is being saved opens nothing', () => {
  expect(readLink('velmsapp://safepay?setup_intent=seti_1')).toBeUndefined();
  expect(readTenantLink('garden://safepay?setup_intent=seti_1')).toBeUndefined();
});

test.each([
  ['', 'ann', 'x1'],
  ['/', 'ann', 'x1'],
  ['?utm_source=mail', 'ann', 'x1'],
  ['&x=1', 'ann', 'x1'],
])('the code for a new password ends before %p', (end, username, code) => {
  // Each ending is cut off in another place: the closing slash before parsing, the query by the
  // address pattern, and `&x=1` by the characters a code may not contain. Escaped semicolons count
  // in either case, `%3B` or `%3b`.
  const target = { opens: 'newPassword', params: { username, code } };
  for (const path of [`;username=ann;code=x1${end}`, `%3Busername=ann%3bcode=x1${end}`]) {
    expect(readLink(`${SITE}forgot-password${path}`)?.target).toEqual(target);
    expect(readLink(`velmsapp://forgot-password${path}`)?.target).toEqual(target);
  }
});

// Unreadable values come back as undefined keys, which toEqual treats as absent. The name survives
// when only the code is broken.
test('a code that cannot be read opens the screen without one', () => {
  const read = (rest: string) => readLink(`${SITE}forgot-password${rest}`)?.target;
  expect(read('')).toEqual({ opens: 'newPassword', params: {} });
  expect(read(';username=a%20b;code=%E0%A4')).toEqual({
    opens: 'newPassword',
    params: { username: 'a b' },
  });
});

test('the app of another network leaves its own scheme and unknown paths to its site', () => {
  const read = (link: string) => readTenantLink(link)?.target;
  expect(read(`${TENANT_SITE}newsfeed/9`)).toEqual(screen('App/Activity', { guid: '9' }));
  expect(read('velmsapp://newsfeed/9')).toEqual(screen('App/Activity', { guid: '9' }));
  expect(read('velmsapp://p/about')).toEqual(browser(`${TENANT_SITE}p/about`));
  expect(read('garden://newsfeed/9')).toEqual(browser(`${TENANT_SITE}newsfeed/9`));
  expect(read(`${TENANT_SITE}jobs/1`)).toEqual(browser(`${TENANT_SITE}jobs/1`));
});

test('only a page of the network opens in the app with the member signed in', () => {
  const page = (url: string) => ({ opens: 'page', url });
  const read = (link: string) => readLink(link)?.target;
  expect(read(`${SITE}newsfeed/9?webview=1`)).toEqual(page(`${SITE}newsfeed/9?webview=1`));
  expect(read('velmsapp://jobs?webview=1')).toEqual(page(`${SITE}jobs?webview=1`));
  // URL turns `x/../API` into `/API`, which the check finds in any case. `%61pi` keeps its escape
  // and is refused for the percent sign, and `//api` for its double slash. The last three differ
  // in origin: another host, the site's name as mere user info, and http in place of https.
  for (const link of [
    `${SITE}newsfeed/9?webview=0`,
    `${SITE}api/v3/oauth/revoke?webview=1`,
    `${SITE}x/../API/v1/x?webview=1`,
    `${SITE}%61pi/v1/x?webview=1`,
    `${SITE}/api/v1/x?webview=1`,
    'https://www.velms.example.evil.example/x?webview=1',
    'https://www.velms.example@evil.example/x?webview=1',
    'http://www.velms.example/x?webview=1',
  ]) {
    // The link stands on both sides only so that a failure names it. What else it may open is left
    // free.
    expect([link, read(link)?.opens]).not.toEqual([link, 'page']);
  }
});
