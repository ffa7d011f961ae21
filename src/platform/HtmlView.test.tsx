import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { PAGE_HEAD } from './foreignPage';
import { HtmlView } from './HtmlView';

interface Effects {
  useEffect(run: () => void, changes: []): void;
}
const mockOpen = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView() {
    // Jest lifts the mock above the imports, so React is fetched in here.
    const { useEffect } = jest.requireActual<Effects>('react');
    useEffect(() => mockOpen(), []);
    return null;
  },
}));

test('a page of others neither goes away, nor does a site in it speak in its name', () => {
  const onLinkPress = jest.fn();
  render(<HtmlView error={<></>} html="<p>" onLinkPress={onLinkPress} />);
  const getView = () => screen.UNSAFE_getByType(WebView).props;
  // Android says no more than this.
  const mayLoad = (request: object) => getView().onShouldStartLoadWithRequest!(request as never);
  expect(mayLoad({ url: 'https://example.com/' })).toBe(false);
  // Only the slash at the end of the allowed address tells this host from localhost.
  expect(mayLoad({ url: 'http://localhost.example/', isTopFrame: true })).toBe(false);
  expect(mayLoad({ url: 'https://example.com/', isTopFrame: false })).toBe(true);
  expect(mayLoad({ url: 'http://localhost/', isTopFrame: true })).toBe(true);

  const link = 'https://example.com/';
  const tell = (news: unknown) => {
    const event = { nativeEvent: { data: JSON.stringify(news) } };
    act(() => void getView().onMessage!(event as never));
  };
  // Without the key from the page's head, neither the height nor the link counts.
  tell({ height: 500, link });
  // Valid JSON too, but reading a key from it would throw.
  tell(null);
  expect(onLinkPress).not.toHaveBeenCalled();
  const [, key] = /nonce="(\w+)"/.exec(PAGE_HEAD)!;
  tell({ key, link });
  tell({ key, height: 1e12 });
  expect(onLinkPress).toHaveBeenCalledWith(link);
  // The height of 1e12 is cut down to the limit.
  expect(StyleSheet.flatten(getView().style)).toMatchObject({ height: 1_000_000 });
});

test('a page that the phone has ended while the app was not in use comes back', () => {
  const now = jest.spyOn(Date, 'now');
  const endAt = (time: number) => {
    now.mockReturnValue(time);
    const { onContentProcessDidTerminate } = screen.UNSAFE_getByType(WebView).props;
    act(() => void onContentProcessDidTerminate!({} as never));
    return mockOpen.mock.calls.length;
  };
  mockOpen.mockClear();
  now.mockReturnValue(0);
  render(<HtmlView error={<></>} html="<p>" onLinkPress={() => {}} />);
  // One mount by render, one more after the end at 60 seconds; the end 100 ms later adds none.
  expect(endAt(60_000)).toBe(2);
  // One that its own content brings down would do so without end.
  expect(endAt(60_100)).toBe(2);
  now.mockRestore();
});
