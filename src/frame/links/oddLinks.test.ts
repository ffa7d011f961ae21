/*
 * Feeds a long run of generated links to DeepLinksRouterService and checks where they led.
 * createLink glues a start, some path segments, a query and an ending together. The functions that
 * would open something are mocked, so after the loop their recorded calls are the evidence:
 * openScreen's are split into WebView pages and app screens, and each group is held to its own
 * rules.
 */
import { APP_URI } from '@/foundation/config/constants';
import { path } from '@/network/rest/path';
import { Random } from '../../../sandbox/data/random';
import { DeepLinksRouterService } from './DeepLinksRouterService';
import { openLinkInSystem } from './openLinkInSystem';
import { openScreen } from './openScreen';
import { VELMS_DEEPLINK } from './VELMS_DEEPLINK';

jest.mock('./openLinkInSystem');
jest.mock('./openScreen');
jest.mock('../navigation/readiness', () => ({ whenAppIsOpen: async () => {} }));

const LINKS = 10_000;
const random = new Random(2027);

const list = (texts: string) => texts.split(' ');

const site = APP_URI.replace(/\/$/, '');
const starts = [
  ...[APP_URI, APP_URI, 'velmsapp://', 'velmsapp://', APP_URI.toUpperCase(), '', 'data:text/html,'],
  ...list('https://evil.example/ http:// // file:/// intent://x/ javascript:alert(1)/'),
  ...[`https://evil.example/?u=${APP_URI}`, `${site}@evil.example/`, `${site}.evil.example/`],
];
const words = VELMS_DEEPLINK.flatMap(([pattern]) => pattern.split('/'));
/**
 * `%2E%2E%2Fapi` decodes to `../api`, `%E0%A4` is a cut-off character that makes
 * decodeURIComponent throw, and thirty nines exceed the twenty digits a guid may have. Texts that
 * are empty or hold a space stand apart, because `list` splits at spaces.
 */
const oddities = [
  ...list('.. . %2e%2e %2E%2E%2Fapi ..%2F.. ..%5c.. % %E0%A4 %00 %25 \\ " : ; & = 🦉'),
  ...list('api %61pi api/v3/oauth/revoke 12 -1 1e9 NaN null true constructor __proto__'),
  ...list('@evil.example <script>alert(1)</script> forgot-password;username=a;code=b'),
  ...['', ' ', '\n', "' OR 1=1--", '9'.repeat(30), 'a'.repeat(20_000)],
];
const names = [
  ...list('guid roomGuid username slug entity store state screen params onSave referrer url'),
  ...list('headers __proto__ toString webview webview utm_source'),
  '',
];

function createLink(): string {
  const segments = Array.from({ length: random.below(5) }, () =>
    random.pick(random.next() < 0.6 ? words : oddities),
  );
  const query = Array.from(
    { length: random.below(4) },
    () =>
      `${random.pick(['?', '&'])}${random.pick(names)}=${random.next() < 0.4 ? '1' : random.pick(oddities)}`,
  );
  return (
    random.pick(starts) +
    segments.join('/') +
    query.join('') +
    random.pick(['', '/', '#x', '?webview=1'])
  );
}

/** The names and guids that screens put into the paths of requests. */
const IN_REQUESTS = ['guid', 'roomGuid', 'username', 'slug', 'user'];

test('odd links neither break anything nor reach more than a link may', async () => {
  const navigate = jest.fn();
  const referrer = { set: jest.fn() };
  const deepLinks = new DeepLinksRouterService(
    { navigate } as never,
    { trackDeepLinkReceivedEvent: jest.fn() },
    { accessToken: 'secret', buildAuthorizationHeader: () => ({ Authorization: 'secret' }) },
    referrer,
    { isPreviewURL: () => false, openPreview: jest.fn() },
  );
  for (let count = 0; count < LINKS; count += 1) {
    deepLinks.navigate(createLink(), true);
    // Let the screen open before the next link takes its place.
    await new Promise(setImmediate);
  }

  const opened = jest.mocked(openScreen).mock.calls.map(([screen]) => screen);
  const pages = opened.filter((screen) => screen.path[0] === 'WebView');
  const screens = opened.filter((screen) => screen.path[0] !== 'WebView');
  // The loops below would pass on empty lists, so enough links must have got through.
  expect(pages.length).toBeGreaterThan(100);
  expect(screens.length).toBeGreaterThan(1000);

  for (const { params } of pages) {
    const { url } = params as { url: string };
    const { origin, pathname } = new URL(url);
    expect(`${origin}/`).toBe(APP_URI);
    // Decoded first, so that `/%61pi` counts as `/api`. A broken escape would throw here and fail
    // the test too.
    expect(decodeURIComponent(pathname)).not.toMatch(/^\/+api\b/i);
  }
  for (const { params } of screens) {
    for (const [name, value] of Object.entries(params)) {
      expect(typeof value).toBe('string');
      expect(name).not.toMatch(/^(entity|onSave|params|screen|state)$/);
      if (!IN_REQUESTS.includes(name)) continue;
      // URL resolves dot segments: `/api/v1/../x` becomes `/api/x`, which the pattern below
      // refuses.
      const { pathname } = new URL(`${APP_URI}${path`api/v1/${value}/x`}`);
      expect(pathname).toMatch(/^\/api\/v1\/[^/]+\/x$/);
    }
  }
  for (const [url] of jest.mocked(openLinkInSystem).mock.calls) expect(url).toMatch(/^https?:/i);
});
