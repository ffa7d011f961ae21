/*
 * Drives the scrolling of tabs through a real tab bar. Nothing is measured in a test, so layout
 * and scroll events are fired by hand, and scrollTo is replaced by a spy that moves nothing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import '@/registerServices';

import { TopbarTabbar } from './TopbarTabbar';

const tabs = ['one', 'two', 'three', 'four'].map((id) => ({ id, title: id }));
const WIDTH = 150;

const scrollTo = jest.spyOn(ScrollView.prototype as ScrollView, 'scrollTo').mockImplementation();
// Otherwise the call with 135 from the first test would satisfy the second.
beforeEach(() => scrollTo.mockClear());

const layout = (x: number, width: number) => ({
  nativeEvent: { layout: { x, y: 0, width, height: 40 } },
});

test('a tab out of sight comes into view when something else than a press on it opens it', () => {
  const draw = (current: string) => (
    <TopbarTabbar current={current} onChange={jest.fn()} tabs={tabs} />
  );
  render(draw('one'));
  fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', layout(0, WIDTH));
  screen
    .getAllByRole('tab')
    .forEach((tab, index) => fireEvent(tab, 'layout', layout(index * 60, 60)));
  // Tab two spans 60 to 120, inside the visible 0 to 150.
  screen.rerender(draw('two'));
  expect(scrollTo).not.toHaveBeenCalled();
  // Tab four spans 180 to 240 and is centred: 180 + (60 - 150) / 2 = 135.
  screen.rerender(draw('four'));
  expect(scrollTo).toHaveBeenCalledWith(expect.objectContaining({ x: 135 }));
});

test('a tab at the edge comes into view also while the row of the tab before still scrolls', () => {
  const offset = { current: 0 };
  const row = <TopbarTabbar current="four" offset={offset} onChange={jest.fn()} tabs={tabs} />;
  render(
    <>
      {row}
      {row}
    </>,
  );
  const [before, next] = screen.UNSAFE_getAllByType(ScrollView);
  // Sets the shared offset to 135. Judged by that, tab four would seem visible within 135 to 285,
  // but the next row itself still stands at 0.
  fireEvent.scroll(before!, { nativeEvent: { contentOffset: { x: 135, y: 0 } } });
  fireEvent(next!, 'layout', layout(0, WIDTH));
  fireEvent(screen.getAllByRole('tab').at(-1)!, 'layout', layout(180, 60));
  expect(scrollTo).toHaveBeenCalledWith(expect.objectContaining({ x: 135 }));
});
