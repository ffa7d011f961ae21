/*
 * Renders message texts, presses the links that come out and compares the addresses that reach a
 * fake opener, so reading, drawing and opening are checked as one path. The fake is shared by the
 * tests, so it is emptied before each of them; otherwise the calls of earlier cases would be
 * counted again.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';

import { MarkdownText } from './MarkdownText';

const open = jest.fn();
serviceLocator.register('openURL', () => ({ open }) as never);
beforeEach(() => open.mockClear());

function openLinks(text: string): string[] {
  render(<MarkdownText>{text}</MarkdownText>);
  // A query that may find nothing, because `ada@work` has to give an empty list and not an error.
  screen.queryAllByRole('link').forEach((link) => fireEvent.press(link));
  return open.mock.calls.flat();
}

test.each([
  ['@ada', ['ada']],
  ['first line\n@ada.', ['ada']],
  ['(@ada@example.com)', ['ada@example.com']],
  ['@ada and @mateo', ['ada']],
  ['`@ada`, @mateo', ['mateo']],
  ['ada@work', []],
])('the first mention leads to the channel: %j', (text, names) => {
  expect(openLinks(text)).toEqual(names.map((name) => `${APP_URI}${name}`));
});

test.each([
  ['https://example.com/@ada?a=1--2', ['https://example.com/@ada?a=1--2']],
  ['see www.example.com.', ['http://www.example.com']],
  ['velms.com/ada, or not', ['velms.com/ada']],
  ['![cat](https://example.com/cat.png)', ['https://example.com/cat.png']],
])('addresses are links as they stand: %j', (text, links) => {
  expect(openLinks(text)).toEqual(links);
});

// Signs without words, such as `---`, would be drawn as a rule or as nothing, so they have to come
// back as typed.
test.each([
  ['"It\'s" -- fine...', '“It’s” – fine…'],
  ['use a <div> & <b>be</b> happy, I <3 it', 'use a <div> & <b>be</b> happy, I <3 it'],
  ['[1]: https://example.com', '[1]: https://example.com'],
  ['run `a --b "c"...`', 'run a --b "c"...'],
  ...['-', '#', '---', '>', '```', '[](https://example.com)'].map((signs) => [signs, signs]),
])('all that was typed can be read: %j', (text, shown) => {
  render(<MarkdownText>{text}</MarkdownText>);
  expect(screen.getByText(shown)).toBeOnTheScreen();
});

test('whoever holds a link means the message', () => {
  const onLongPress = jest.fn();
  render(<MarkdownText onLinkLongPress={onLongPress}>@ada</MarkdownText>);
  fireEvent(screen.getByRole('link'), 'longPress');
  expect(onLongPress).toHaveBeenCalled();
  expect(open).not.toHaveBeenCalled();
});
