/*
 * Checks, with simulated scroll events, that the list asks for more rows near its end and not
 * before.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import '@/registerServices';
import { InScreen } from '../../../testing/InScreen';
import { ChatRoomList } from './ChatRoomList';

test('whoever scrolls to the end of a list again asks for its next rows again', () => {
  const readOn = jest.fn();
  render(
    <ChatRoomList
      data={[{ node: { id: '1' } }]}
      isLoading={false}
      onEndReached={readOn}
      onRefresh={jest.fn()}
      refreshing={false}
      renderItem={() => null}
    />,
    { wrapper: InScreen },
  );
  const scrollTo = (y: number) => {
    // Clears earlier calls, such as any made on mounting, so that each count belongs to one
    // scroll.
    readOn.mockClear();
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 390, height: 2000 },
        layoutMeasurement: { width: 390, height: 800 },
      },
    });
    return readOn.mock.calls.length;
  };
  // The list asks within half a screen of the end, here 400 of 800. At 700 there are 2000 - 800 -
  // 700 = 500 left, so no call; at 900 there are 300 left, so one.
  expect([700, 900].map(scrollTo)).toEqual([0, 1]);
});
