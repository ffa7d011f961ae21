import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { DotSpinner } from '@/kit/status/DotSpinner';
import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import { openSandbox } from '../../../testing/openSandbox';
import { renderOnStack } from '../../../testing/renderOnStack';
import { screens, signIn } from '../../../testing/signIn';
import MultiUserScreen from './MultiUserScreen';

const UNREAD = { ada: 2, hana: 0, priya: 31 };

const { session } = serviceLocator;
const sandbox = openSandbox();

beforeAll(async () => {
  const { members, notifications } = sandbox.state;
  const from = members.lookUp('linus')!.guid;
  for (const [name, count] of Object.entries(UNREAD)) {
    const to = members.lookUp(name)!.guid;
    notifications.markAllRead(to);
    for (let i = 0; i < count; i++)
      notifications.send({ type: 'subscribe', from, to, about: from });
    await signIn(name);
  }
  await signIn('hana');
});

const usernames = () => session.getSessions().map(({ user }) => user.username);

test('accounts keep their own counts when one of them is signed out', async () => {
  renderOnStack(MultiUserScreen);
  await screen.findByText('2');
  await screen.findByText('31');
  expect(screen.queryByText('0')).toBeNull();

  fireEvent.press(screen.getByText('Hana Park'));
  expect(session.switchingAccount).toBe(false);

  fireEvent.press(screen.getByLabelText('@ada'));
  fireEvent.press(await screen.findByText('Logout'));
  await waitFor(() => expect(usernames()).toEqual(['hana', 'priya']));
  expect(session.getUser().username).toBe('hana');
  await waitFor(() => expect(screen.queryByText('2')).toBeNull());
  expect(screen.getByText('31')).toBeTruthy();
  await waitFor(() => expect(session.switchingAccount).toBe(false));
});

test('an account that is being closed can do nothing else meanwhile', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  renderOnStack(MultiUserScreen);
  sandbox.faults.add({ path: 'api/v1/channel', method: 'DELETE', status: 403, times: 1 });
  act(() => void serviceLocator.resolve('auth').disable());
  await waitFor(() => screen.UNSAFE_getByType(DotSpinner));
  await waitFor(() => expect(screen.UNSAFE_queryByType(DotSpinner)).toBeNull());
  expect(session.getUser().username).toBe('hana');
});

test('the member of an expired account signs in again before the switch', async () => {
  sandbox.faults.endSessions();
  renderOnStack(MultiUserScreen);
  await screen.findByText('Logged out');
  fireEvent.press(screen.getByText('Priya Raman'));
  expect(session.switchingAccount).toBe(false);
  expect(screens.navigate).toHaveBeenCalledWith(
    'RelogScreen',
    expect.objectContaining({ sessionIndex: 1 }),
  );

  await act(() => serviceLocator.resolve('auth').login('priya', SAMPLE_PASSWORD));
  const [, { onLogin }] = screens.navigate.mock.lastCall as [string, { onLogin: () => void }];
  act(onLogin);
  await waitFor(() => expect(session.getUser().username).toBe('priya'));
});

test('an account of the web site has the device to itself', async () => {
  const cookies = jest.requireMock<{ webViewCookies: Record<string, string> }>(
    '@/platform/cookies',
  );
  const { guid } = sandbox.state.members.lookUp('ada')!;
  cookies.webViewCookies.velms_sess = sandbox.tokens.issueWebSession(guid);
  await act(() => session.addCookieSession());
  act(() => session.login());
  renderOnStack(MultiUserScreen);
  expect(screen.getByText('Ada Lindqvist')).toBeTruthy();
  expect(screen.queryByText('Add existing account')).toBeNull();
});
