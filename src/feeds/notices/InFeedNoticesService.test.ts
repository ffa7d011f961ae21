/*
 * Runs the notices service from the container against a sandbox server, for one member whose
 * e-mail address is unconfirmed and one whose address is confirmed. The service subscribes to
 * sign-ins once, so later sign-ins load notices by themselves. Before each test the unconfirmed
 * member signs in and loads again, which also empties the set of completed notices. The tests then
 * switch accounts, delay or fail requests and move the clock.
 */
import { delay } from 'es-toolkit/promise/delay';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { openSandbox } from '../../../testing/openSandbox';
import { signIn } from '../../../testing/signIn';
import { InFeedNoticesService } from './InFeedNoticesService';

const { api, log, session } = serviceLocator;
const notices = serviceLocator.resolve('inFeedNotices');
const SIXTY_DAYS = 5_184_000_000;

const sandbox = openSandbox();
const asked = () => sandbox.requests.filter(({ path }) => path === 'api/v3/feed-notices').length;

beforeAll(async () => {
  sandbox.state.members.lookUp('ada')!.email_confirmed = false;
  sandbox.state.members.lookUp('mateo')!.email_confirmed = true;
  notices.init();
  await signIn('mateo');
});
beforeEach(async () => {
  await signIn('ada');
  await notices.load();
});
afterEach(() => {
  jest.restoreAllMocks();
});

test('the notices are those of the member, also while the server is silent', async () => {
  expect(notices.visible('verify-email')).toBe(true);
  // The fault stays for both sign-ins below, so what shows after them comes from what each account
  // has kept, not from a new answer.
  sandbox.faults.add({ path: 'api/v3/feed-notices', status: 500 });
  await signIn('mateo');
  expect(notices.visible('verify-email')).toBe(false);
  await signIn('ada');
  expect(notices.visible('verify-email')).toBe(true);
  // A new instance has loaded nothing itself, so it can only show what was stored.
  expect(new InFeedNoticesService(api, log, session).visible('verify-email')).toBe(true);
});

test('a load that another account interrupts is neither shown nor in its way', async () => {
  sandbox.faults.add({ path: 'api/v3/feed-notices', delay: 100, times: 1 });
  const before = asked();
  const interrupted = Promise.all([notices.load(), notices.load()]);
  // The request must have arrived before the account changes, or there would be no load to
  // interrupt.
  while (asked() === before) await delay(5);
  await signIn('mateo');
  await Promise.all([interrupted, notices.load()]);
  expect(notices.visible('verify-email')).toBe(false);
  // Two calls for one account share a request, and so do the next sign-in and the explicit load:
  // one plus one.
  expect(asked()).toBe(before + 2);
});

test('a closed notice comes back after sixty days, and one of another account was never closed', async () => {
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  notices.dismiss('verify-email');
  // The limit is exclusive: one millisecond short of 5,184,000,000 still hides the notice, the
  // full span does not.
  clock.mockReturnValue(now + SIXTY_DAYS - 1);
  expect(notices.visible('verify-email')).toBe(false);
  clock.mockReturnValue(now + SIXTY_DAYS);
  expect(notices.visible('verify-email')).toBe(true);

  // Back at the moment of closing, only the change of account can explain that the notice is not
  // dismissed.
  clock.mockReturnValue(now);
  await signIn('mateo');
  expect(notices.isDismissed('verify-email')).toBe(false);
  await signIn('ada');
  expect(notices.isDismissed('verify-email')).toBe(true);
});

test('a confirmed address needs no notice', async () => {
  expect(notices.getNotice('verify-email')).toBeDefined();
  // The code that is asked for was right.
  sandbox.faults.add({ path: 'api/v3/email/confirm', status: 200, body: {} });
  await session.getUser().confirmEmailCode();
  expect(notices.getNotice('verify-email')).toBeUndefined();
});

test('what is done stays away until the server says otherwise', async () => {
  notices.markAsCompleted('verify-email');
  expect(notices.getNotice('verify-email')).toBeUndefined();
  // A successful answer clears the completed keys, and the server still lists the notice.
  await notices.load();
  expect(notices.getNotice('verify-email')).toBeDefined();
});
