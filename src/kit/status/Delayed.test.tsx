/*
 * Uses fake timers to check that even a delay of 0 leaves the first render empty.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { Delayed } from './Delayed';

test('shows its children after the first frame at the earliest', () => {
  jest.useFakeTimers();
  render(
    <Delayed delay={0}>
      <Text>Calendar</Text>
    </Delayed>,
  );
  expect(screen.queryByText('Calendar')).toBeNull();
  // act applies the state change that the timer makes before the next expectation.
  act(() => jest.advanceTimersByTime(0));
  expect(screen.getByText('Calendar')).toBeVisible();
});
