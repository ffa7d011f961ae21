/*
 * Checks when `ReadMore` offers to show or hide the rest of a text. Nothing is laid out for real
 * in these tests, so `layOut` reports the heights by hand, and each test has to call it before a
 * footer can appear.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';

import { AppShield } from '../buttons/AppShield';
import { ReadMore } from './ReadMore';

const LONG = 'Hi\nthere is much more to say about this';
const LINE = 10;

const draw = (text: string) => (
  <ReadMore navigation={{ push: jest.fn() }} numberOfLines={1} text={text} />
);

/** Reports the layout of a text of so many lines, as far as its limits let them show. */
function layOut(lines: number) {
  // Only host elements, since the components around them carry the same `onLayout` and would
  // report twice.
  const texts = screen.root.findAll(
    ({ type, props }) => typeof type === 'string' && Boolean(props.onLayout),
  );
  for (const { props } of texts) {
    // Three lines under a limit of one give 10, and the hidden copy with its limit of two gives
    // 20, so the text counts as cut. An opened text has no limit and gets all 30.
    const height = LINE * Math.min(lines, props.numberOfLines || lines);
    act(() => void props.onLayout({ nativeEvent: { layout: { width: 100, height } } }));
  }
}

test('a text that is too long can be opened and closed', () => {
  render(draw(LONG));
  layOut(3);
  fireEvent.press(screen.getByText('Read more'));
  layOut(3);
  fireEvent.press(screen.getByText('Hide'));
  screen.getByText('Read more');
});

test('the second of two quick taps is not for what the text stands in', () => {
  render(
    <>
      {draw(LONG)}
      <AppShield />
    </>,
  );
  layOut(3);
  fireEvent.press(screen.getByText('Read more'));
  screen.getByTestId('doubleTapShield');
});

test('a text that fits has nothing to open, also in the place of one that did not', () => {
  render(draw(LONG));
  layOut(3);
  fireEvent.press(screen.getByText('Read more'));
  // The new text is longer than eight characters and so is measured again: both heights are 10,
  // and no footer is drawn.
  screen.rerender(draw('A text that takes one line'));
  layOut(1);
  expect(screen.queryByText(/Read more|Hide/)).toBeNull();
});
