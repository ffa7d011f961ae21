import { act, render, screen } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { Profiler } from 'react';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';

import { TrackProgress } from './TrackProgress';

const mockIsInUse = observable.box(true);
jest.mock('@/platform/useIsAppInUse', () => ({ useIsAppInUse: () => mockIsInUse.get() }));

test('a song that plays on in the background draws nothing until the member is back', () => {
  const { player } = serviceLocator.resolve('audioPlayer');
  const onRender = jest.fn();
  const tell = (position: number) =>
    act(() => runInAction(() => void (player.position = position)));
  const use = (isInUse: boolean) => act(() => runInAction(() => mockIsInUse.set(isInUse)));
  render(
    <Profiler id="progress" onRender={onRender}>
      <TrackProgress />
    </Profiler>,
  );
  tell(61);
  screen.getByText('01:01');
  use(false);
  onRender.mockClear();
  tell(62);
  tell(63);
  expect(onRender).not.toHaveBeenCalled();
  use(true);
  screen.getByText('01:03');
});
