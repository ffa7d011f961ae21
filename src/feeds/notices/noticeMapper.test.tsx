/*
 * Renders notice cards against a sandboxed server and checks where their buttons lead and when the
 * cards go away. One newcomer signs in for all tests and the notices are loaded once, so completed
 * and closed notices, and changes to the member, carry over from one test to the next. Navigation
 * is watched through the mocks in screens.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { openSandbox } from '../../../testing/openSandbox';
import { screens, signIn } from '../../../testing/signIn';
import { PendingSupervelmNotice } from './noticeCards';
import { getNotice } from './noticeMapper';

const sandbox = openSandbox();
const notices = serviceLocator.resolve('inFeedNotices');
const me = () => serviceLocator.session.getUser();
/**
 * The async act lets promises and renders that follow from the press settle before the test goes
 * on. A string has to match the whole name of the button, a pattern only part of it.
 */
const press = (text: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name: text })));

beforeAll(async () => {
  // A newcomer has everything still to do.
  sandbox.state.members.register({
    username: 'newcomer',
    email: 'newcomer@example.com',
    password: 'Sandbox1!',
  });
  await signIn('newcomer');
  // Comes after signing in, and before any render: cards that are not forced draw nothing until
  // the service lists them.
  await notices.load();
});
// Forgets the recorded calls only, so the last test can claim that nothing was navigated to.
beforeEach(() => jest.clearAllMocks());

test.each([
  ['update-tags', 'Update', ['SelectHashtags']],
  ['setup-channel', 'Setup my channel', ['SetupChannel']],
  ['verify-uniqueness', 'Verify uniqueness', ['VerifyUniqueness']],
  ['invite-friends', 'Invite Friend', ['More', { screen: 'AffiliateProgram', initial: false }]],
  ['boost-partners', 'Settings', ['More', { screen: 'BoostSettingsScreen', initial: false }]],
  [
    'boost-channel',
    'Boost Now',
    ['BoostScreenV2', expect.objectContaining({ boostType: 'channel' })],
  ],
])('%s leads where it can be done', async (key, button, target) => {
  render(getNotice(key)!);
  await press(button);
  expect(screens.navigate).toHaveBeenCalledWith(...target);
});

// invite-friends stays completed from here on, so the test that presses its button has to run
// earlier.
test('what does not apply, and what this app does not know, draws nothing', () => {
  notices.markAsCompleted('invite-friends');
  render(getNotice('invite-friends')!);
  expect(screen.toJSON()).toBeNull();
  // The key 'constructor' would find something inherited on a plain object; the Map holds only its
  // own keys.
  expect([getNotice('code-push'), getNotice('constructor'), getNotice()]).toEqual([
    null,
    null,
    null,
  ]);
});

// The number is how often the title is found after a new mount: 0 for update-tags, which obeys the
// dismissal, and 1 for boost-channel, which is forced.
test.each([
  ['update-tags', 0],
  ['boost-channel', 1],
])('%s that was closed comes back: %d', async (key, count) => {
  const title = key === 'update-tags' ? 'Update your preferences' : 'Expand Your Reach';
  render(getNotice(key)!);
  await press('Close');
  expect(screen.queryByText(title)).toBeNull();
  expect(notices.isDismissed(key)).toBe(true);
  // Until this unmount both cards are gone alike; only a fresh mount tells them apart.
  screen.unmount();
  render(getNotice(key)!);
  expect(screen.queryAllByText(title)).toHaveLength(count);
});

test('an address that is confirmed needs no more asking', async () => {
  render(getNotice('verify-email')!);
  // Fails one request, to show that pressing alone does not remove the card: it stays until the
  // member counts as confirmed.
  sandbox.faults.add({ path: 'api/v3/email/confirm', status: 500, times: 1 });
  await press('Verify email');
  await waitFor(() => expect(sandbox.requests.at(-1)?.path).toBe('api/v3/email/confirm'));
  expect(screen.getByLabelText('Close')).toBeTruthy();

  act(() => me().setEmailConfirmed(true));
  expect(screen.toJSON()).toBeNull();
});

test('a plan is offered until the member has it', async () => {
  render(getNotice('zuro-upgrade')!);
  await press('Upgrade');
  expect(screens.push.mock.lastCall[0]).toBe('UpgradeScreen');
  act(() => me().toggleZuro());
  expect(screen.toJSON()).toBeNull();
});

test('the console of paid replies has its own way to its offers', async () => {
  // Stands in for the card's own handler, which would have navigated to the menu.
  const onPress = jest.fn();
  render(<PendingSupervelmNotice name="supervelm-pending" onPress={onPress} />);
  await press(/Let's go/);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screens.navigate).not.toHaveBeenCalled();
});
