/*
 * Pulls lists with the timers under the test's control, and reads after each step whether the
 * native control is told to spin. What holds the spinner is either the list's own flag or the
 * shortest spin after a pull.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { RefreshControl } from 'react-native';

import '@/registerServices';
import { createRefreshControl } from './createRefreshControl';

function List() {
  const [isRefreshing, setRefreshing] = useState(false);
  return createRefreshControl(isRefreshing, () => void setTimeout(() => setRefreshing(true)));
}

const isSpinning = () => screen.UNSAFE_getByType(RefreshControl).props.refreshing;

beforeEach(() => jest.useFakeTimers());

test('a list that knows a moment later that it refreshes spins all the while', () => {
  render(<List />);
  expect(isSpinning()).toBe(false);
  fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');
  expect(isSpinning()).toBe(true);
  // The list's own timer fires first and sets `isRefreshing`; the second ends the shortest spin,
  // so from then on only that flag holds the spinner.
  for (let timer = 0; timer < 2; timer++) {
    act(() => jest.advanceTimersToNextTimer());
    expect(isSpinning()).toBe(true);
  }
});

test('a refresh that is over at once spins until a phone has drawn it, and no longer', () => {
  render(createRefreshControl(false, () => undefined));
  fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');
  act(() => jest.advanceTimersByTime(100));
  expect(isSpinning()).toBe(true);
  act(() => jest.advanceTimersByTime(200));
  expect(isSpinning()).toBe(false);
});
