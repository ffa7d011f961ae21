/*
 * Changes the connectivity service that the component itself resolves, and checks that the mounted
 * message follows.
 */
import { act, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';

import { ErrorLoading } from './ErrorLoading';

test('says whether the device is offline, as that changes', () => {
  const connectivity = serviceLocator.resolve('connectivity');
  // The action satisfies MobX, and act flushes the observer's new render before the next
  // expectation.
  const setConnected = (isConnected: boolean) =>
    act(() =>
      runInAction(() => {
        connectivity.connectionInfo = { type: isConnected ? 'wifi' : 'none', isConnected };
      }),
    );

  setConnected(true);
  render(<ErrorLoading message="Can't load" tryAgain={jest.fn()} />);
  expect(screen.queryByText(/No Internet Connection/)).toBeNull();
  // No second render call follows, so the new text proves that the component observes the service.
  setConnected(false);
  expect(screen.getByText("Can't load. No Internet Connection")).toBeVisible();
});
