import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { PAGE_HEAD } from './foreignPage';
import { HtmlView } from './HtmlView';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

test('a page of others neither goes away, nor does a site in it speak in its name', () => {
  const onLinkPress = jest.fn();
  render(<HtmlView error={<></>} html="<p>" onLinkPress={onLinkPress} />);
  const getView = () => screen.UNSAFE_getByType(WebView).props;
  // Android says no more than this.
  const mayLoad = (request: object) => getView().onShouldStartLoadWithRequest!(request as never);
  expect(mayLoad({ url: 'https://example.com/' })).toBe(false);
  expect(mayLoad({ url: 'http://localhost.example/', isTopFrame: true })).toBe(false);
  expect(mayLoad({ url: 'https://example.com/', isTopFrame: false })).toBe(true);
  expect(mayLoad({ url: 'http://localhost/', isTopFrame: true })).toBe(true);

  const link = 'https://example.com/';
  const tell = (news: unknown) => {
    const event = { nativeEvent: { data: JSON.stringify(news) } };
    act(() => void getView().onMessage!(event as never));
  };
  tell({ height: 500, link });
  tell(null);
  expect(onLinkPress).not.toHaveBeenCalled();
  const [, key] = /nonce="(\w+)"/.exec(PAGE_HEAD)!;
  tell({ key, link });
  tell({ key, height: 1e12 });
  expect(onLinkPress).toHaveBeenCalledWith(link);
  expect(StyleSheet.flatten(getView().style)).toMatchObject({ height: 1_000_000 });
});
