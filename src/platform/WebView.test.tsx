/*
 * Tests where the back button leads from a web page and from an embedded player, and which
 * addresses a page may load. The system's web view is a mock that draws nothing, so the tests play
 * its part and call the props it was given. `renderOnStack` puts the page on a stack of screens,
 * and `getScreen` tells which of them is in front.
 */
import { act, screen } from '@testing-library/react-native';
import { type ComponentType, createElement, type Ref } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { WebView as SystemWebView, type WebViewProps } from 'react-native-webview';
import { createOnShouldStartLoadWithRequest } from 'react-native-webview/lib/WebViewShared';

import { renderOnStack } from '../../testing/renderOnStack';
import { EmbeddedPlayer } from './EmbeddedPlayer';
import { WebView } from './WebView';

interface Handles {
  useImperativeHandle(ref: Ref<object>, create: () => object): void;
}
const mockGoBack = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView({ ref }: { ref: Ref<object> }) {
    const { useImperativeHandle } = jest.requireActual<Handles>('react');
    // One function serves as both methods, so that a single count will do for either page,
    // whichever of the two it calls.
    useImperativeHandle(ref, () => ({ goBack: mockGoBack, injectJavaScript: mockGoBack }));
    return null;
  },
}));

const url = 'https://player.example/1';

test.each<
  [string, ComponentType<{ url: string }>, (goes: boolean) => [keyof WebViewProps, object]]
>([
  ['to the page before', WebView, (canGoBack) => ['onNavigationStateChange', { canGoBack, url }]],
  [
    'out of full screen',
    EmbeddedPlayer,
    (isFull) => ['onMessage', { nativeEvent: { data: isFull ? 'full screen' : '' } }],
  ],
])('the back button leads %s first, and then to the screen before', (_, Page, createEvent) => {
  mockGoBack.mockClear();
  const { getScreen } = renderOnStack(() => createElement(Page, { url }));
  const tell = (goes: boolean) => {
    const [name, event] = createEvent(goes);
    // Looked up for each event, since a render may have replaced the listener.
    const listener = screen.UNSAFE_getByType(SystemWebView).props[name] as (event: object) => void;
    act(() => listener(event));
  };
  const pressBack = () => act(() => void DeviceEventEmitter.emit('hardwareBackPress'));

  tell(true);
  pressBack();
  expect([mockGoBack.mock.calls.length, getScreen()]).toEqual([1, 'Tested']);
  // With nothing left to go back to, the count stays at 1 and the second press reaches the stack
  // instead.
  tell(false);
  pressBack();
  expect([mockGoBack.mock.calls.length, getScreen()]).toEqual([1, 'Second']);
});

test.each([
  ['https://site.example/', true],
  // The frame of a page that asks whether somebody is a person.
  ['about:srcdoc', true],
  ['otherapp://open', false],
])('a page may load %s: %s', (address, isLoaded) => {
  renderOnStack(() => <WebView url={url} />);
  const { originWhitelist, onShouldStartLoadWithRequest } =
    screen.UNSAFE_getByType(SystemWebView).props;
  const answer = jest.fn();
  // The library's own check, so that the whitelist and the view's callback are tested together: an
  // address that matches no origin is refused before the callback is asked.
  const ask = createOnShouldStartLoadWithRequest(
    answer,
    originWhitelist!,
    onShouldStartLoadWithRequest,
  );
  ask({ nativeEvent: { url: address, lockIdentifier: 1 } } as Parameters<typeof ask>[0]);
  expect(answer).toHaveBeenCalledWith(isLoaded, address, 1);
});
