/*
 * Plays the connection of a Twitter account from the button to the return from the web view, with
 * the server's answers set as faults. The screen gets a fake route and navigation, while closing
 * goes through the stack around it, which getScreen reports.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import SupervelmTwitterConnectScreen from './SupervelmTwitterConnectScreen';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

test('an account is connected once the server has heard of it, and not before', async () => {
  const push = jest.fn();
  const onConnect = jest.fn();
  const Screen = () => (
    <SupervelmTwitterConnectScreen
      navigation={{ push } as never}
      route={{ params: { onConnect } } as never}
    />
  );
  const answer = (name: string, status: number, body: Record<string, unknown>) =>
    sandbox.faults.add({ path: `api/v3/twitter/${name}`, status, body });
  const { getScreen } = renderOnStack(Screen);

  answer('request-oauth-token', 200, { authorization_url: 'https://twitter.example/' });
  fireEvent.press(screen.getByText('Connect Twitter'));
  await waitFor(() => expect(push).toHaveBeenCalled());
  // The web view is not drawn: its params are taken from the push, so that the test can call
  // onRedirect itself.
  const [, { url, redirectUrl, onRedirect }] = push.mock.lastCall;
  expect(url).toBe('https://twitter.example/');

  // The function kept here is called below to lift the refusal before the second try.
  const isRepaired = answer('oauth-callback', 400, { status: 'error', message: 'Denied' });
  const comeBack = () => act(async () => onRedirect({ url: `${redirectUrl}?oauth_token=a%2Fb` }));
  await comeBack();
  await waitFor(() => expect(toasts).toEqual(['Denied']));
  expect(getScreen()).toBe('Tested');

  isRepaired();
  answer('oauth-callback', 200, {});
  await comeBack();
  // One call in all: the refused try before it must not have told the caller anything.
  await waitFor(() => expect(onConnect.mock.calls).toEqual([[true]]));
  expect(getScreen()).toBe('Second');
  expect(sandbox.requests.at(-1)).toMatchObject({ path: 'api/v3/twitter/oauth-callback' });
});

test('what one member was about to connect is no failure for the next', async () => {
  await signIn('hana');
  await signIn('ada');
  const path = 'api/v3/twitter/request-oauth-token';
  // The delay keeps the request under way while the other member signs in. The caller still hears
  // false, but the failure brings no toast.
  sandbox.faults.add({ path, delay: 2000, status: 500 });
  const onConnect = jest.fn();
  const Screen = () => (
    <SupervelmTwitterConnectScreen
      navigation={{} as never}
      route={{ params: { onConnect } } as never}
    />
  );
  renderOnStack(Screen);
  fireEvent.press(screen.getByText('Connect Twitter'));
  await waitFor(() => expect(sandbox.requests.at(-1)).toMatchObject({ path }));
  await act(() => signIn('hana'));
  await waitFor(() => expect(onConnect).toHaveBeenCalledWith(false));
  expect(toasts).toEqual([]);
});
