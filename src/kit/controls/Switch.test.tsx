/*
 * Follows the colour of the switch's track through a change whose outcome is held back, to see
 * that it moves at once and settles on the value that was saved.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { getAnimatedStyle } from 'react-native-reanimated';

import '@/registerServices';
import { Switch } from './Switch';

jest.useFakeTimers();

/**
 * Keeps what the save answers, not what was wanted: a refusal answers false and leaves the value
 * as it was.
 */
function Setting({ save }: { save: (isOn: boolean) => Promise<boolean> }) {
  const [isOn, setOn] = useState(false);
  return <Switch onChange={async (wanted) => setOn(await save(wanted))} value={isOn} />;
}

/** The colour of the track once the switch has come to rest. */
async function getColor(): Promise<unknown> {
  await act(() => jest.advanceTimersByTimeAsync(2000));
  // The track comes before the thumb inside it, so the first host element with a list of styles is
  // the track.
  const [track] = screen
    .getByRole('switch')
    .findAll(({ type, props }) => typeof type === 'string' && Array.isArray(props['style']));
  return getAnimatedStyle(track as never)['backgroundColor'];
}

test.each([
  ['made stays', true],
  ['refused moves the switch back', false],
])('a change that is %s', async (_what, isMade) => {
  // Left pending until the test calls it, so the second colour is read while the save is still
  // running.
  let finish!: (isOn: boolean) => void;
  render(<Setting save={() => new Promise((resolve) => (finish = resolve))} />);
  const off = await getColor();
  fireEvent.press(screen.getByRole('switch'));
  const on = await getColor();
  expect(on).not.toBe(off);
  await act(async () => finish(isMade));
  expect(await getColor()).toBe(isMade ? on : off);
});
