/*
 * Drives the web view screen without a real web view: the mock renders nothing but records its
 * props, and tell calls a handler from the latest of them as a page would. The screen stands on a
 * test stack, where getScreen answers "Tested" while it is open and "Second" once it has closed.
 */
import { act, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { WebView, type WebViewProps } from '@/platform/WebView';
import { renderOnStack } from '../../testing/renderOnStack';
import WebViewScreen from './WebViewScreen';

jest.mock('@/platform/WebView', () => ({ WebView: jest.fn(() => null) }));

const REDIRECT = `${APP_URI}wallet/cash/settings`;

/** What the web view tells of. */
const tell = (event: (props: WebViewProps) => void) =>
  act(() => event(jest.mocked(WebView).mock.lastCall![0]));

test('ends once, at the first address that begins as it was told', () => {
  const onRedirect = jest.fn();
  const { getScreen } = renderOnStack(WebViewScreen, {
    url: 'https://pay.example/',
    redirectUrl: REDIRECT,
    onRedirect,
  });
  // Neither address begins with REDIRECT; the second has its path, but on another host.
  tell(({ onNavigation }) => {
    onNavigation?.('https://pay.example/');
    onNavigation?.('https://evil.example/wallet/cash/settings');
  });
  expect(getScreen()).toBe('Tested');
  // Both calls reach the same props within one act, before a new render, so ending only once
  // cannot depend on fresh props.
  tell(({ onNavigation }) => {
    onNavigation?.(`${REDIRECT}?ok=1`);
    onNavigation?.(`${REDIRECT}?ok=1`);
  });
  expect(onRedirect.mock.calls).toEqual([[{ url: `${REDIRECT}?ok=1` }]]);
  expect(getScreen()).toBe('Second');
});

test('without such an address it stays, and says when the page cannot be had until there is a network', () => {
  const { getScreen } = renderOnStack(WebViewScreen, { url: APP_URI });
  tell(({ onNavigation }) => onNavigation?.(REDIRECT));
  tell(({ onError }) => onError?.());
  const failure = 'Sorry, failed to load. please try again';
  expect(screen.getByText(failure)).toBeOnTheScreen();
  expect(getScreen()).toBe('Tested');

  const connectivity = serviceLocator.resolve('connectivity');
  // The connection has to go before it can come back, and each change has its own act so that the
  // screen takes in both.
  for (const type of ['none', 'wifi']) {
    act(() => void runInAction(() => (connectivity.connectionInfo = { type, isConnected: null })));
  }
  expect(screen.queryByText(failure)).toBeNull();
});
