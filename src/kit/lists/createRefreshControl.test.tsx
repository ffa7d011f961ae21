import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { RefreshControl } from 'react-native';

import '@/registerServices';
import { createRefreshControl } from './createRefreshControl';

function List() {
  const [isRefreshing, setRefreshing] = useState(false);
  return createRefreshControl(isRefreshing, () => void setTimeout(() => setRefreshing(true)));
}

test('a list that knows a moment later that it refreshes spins all the while', () => {
  jest.useFakeTimers();
  render(<List />);
  const isSpinning = () => screen.UNSAFE_getByType(RefreshControl).props.refreshing;
  expect(isSpinning()).toBe(false);
  fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');
  expect(isSpinning()).toBe(true);
  for (let timer = 0; timer < 2; timer++) {
    act(() => jest.advanceTimersToNextTimer());
    expect(isSpinning()).toBe(true);
  }
});
