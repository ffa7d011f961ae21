/*
 * Plays a web login through without a real web view: the test takes the props that the screen
 * gives its page and calls them as a browser would. It checks which addresses may load, then which
 * loaded page starts the sign-in, and that it starts once.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { WebViewProps } from '@/platform/WebView';
import { renderOnStack } from '../../../testing/renderOnStack';
import '../../../testing/signIn';
import { openSandbox } from '../../../testing/openSandbox';
import OidcScreen from './OidcScreen';

// A plain string renders as a host element, so its props can be read and nothing is loaded.
jest.mock('@/platform/WebView', () => ({ WebView: 'WebView' }));

const { webViewCookies } = jest.requireMock<{ webViewCookies: Record<string, string> }>(
  '@/platform/cookies',
);
const open = jest.fn();
const sandbox = openSandbox({ webLogin: true });

beforeAll(async () => {
  serviceLocator.register('openURL', () => ({ open }) as never);
});

test('the member is signed in once the provider has sent them back', async () => {
  const loginUrl = sandbox.state.oidcProviders[0]?.loginUrl ?? '';
  renderOnStack(OidcScreen, { loginUrl });
  const page = screen.UNSAFE_getByType('WebView' as never).props as WebViewProps;
  expect(page.url).toBe(loginUrl);

  expect(page.mayLoad?.('https://provider.example/login')).toBe(true);
  // Refused for the web view, but passed to the app's own opener instead.
  expect(page.mayLoad?.(`${APP_URI}pages/terms`)).toBe(false);
  expect(open).toHaveBeenCalledWith(`${APP_URI}pages/terms`);

  const { session } = serviceLocator;
  const addCookieSession = jest.spyOn(session, 'addCookieSession');
  act(() => page.onLoad?.('https://provider.example/login'));
  // An empty address has no host, so it can't match that of the login page. Neither can the
  // provider's page before it.
  act(() => page.onLoad?.(''));
  expect(addCookieSession).not.toHaveBeenCalled();

  const guid = sandbox.state.members.lookUp('ada')?.guid ?? '';
  webViewCookies.velms_sess = sandbox.tokens.issueWebSession(guid);
  // Two pages of the network load in one go. Both set the same flag, so the effect that signs in
  // runs once.
  act(() => {
    page.onLoad?.(`${APP_URI}callback`);
    page.onLoad?.(`${APP_URI}home`);
  });
  await waitFor(() => expect(session.guid).toBe(guid));
  expect(addCookieSession).toHaveBeenCalledTimes(1);
  expect(screen.UNSAFE_queryByType('WebView' as never)).toBeNull();
});
