/*
 * Checks the rounding to the nearest step by itself, and then the whole slider with drags and
 * screen reader actions. The steps are very uneven, so the tests show that the value lands on the
 * listed ones and not on those of `stepSize`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { PanGesture } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';

import '@/registerServices';
import { findClosest, Slider } from './Slider';

// 15 is 5 away from both 10 and 20, and the smaller wins. 2500 is 1500 from 1000 but 2500 from
// 5000. With no steps the value comes back unchanged.
test.each([
  [[10, 20, 50], 17, 20],
  [[10, 20], 15, 10],
  [[1000, 5000], 2500, 1000],
  [[], 17, 17],
])('of %j, %i is closest to %i', (steps, value, closest) => {
  expect(findClosest(steps, value)).toBe(closest);
});

/**
 * Holds the value as a real screen would: the slider shows what it is given, so without this state
 * each answer would be lost.
 */
function Budget() {
  const [value, setValue] = useState(10);
  return (
    <Slider
      currentValue={value}
      defaultValue={1}
      maximumRangeValue={5000}
      maximumStepLabel=""
      minimumRangeValue={0}
      minimumStepLabel=""
      onAnswer={setValue}
      stepSize={1}
      steps={[10, 20, 1000, 5000]}
      title="Budget"
    />
  );
}

test('the thumb rests on a value that counts, and a screen reader comes to each of them', async () => {
  render(<Budget />);
  const slider = () => screen.getByLabelText('Budget');
  const drag = (translationX: number) =>
    act(async () =>
      fireGestureHandler<PanGesture>(getByGestureTestId('Budget'), [
        { translationX: 10 },
        { translationX },
      ]),
    );
  const move = (actionName: string) =>
    fireEvent(slider(), 'accessibilityAction', { nativeEvent: { actionName } });
  // Nothing is laid out in a test, so the slider has to be told its width before the first drag.
  await act(async () => fireEvent(slider(), 'layout', { nativeEvent: { layout: { width: 500 } } }));

  await drag(120);
  expect(slider()).toHaveAccessibilityValue({ now: 1000 });
  // Halfway between 1000 and 5000 is 3000; a short drag that ends below it falls back to 1000.
  await drag(50);
  expect(slider()).toHaveAccessibilityValue({ now: 1000 });
  move('increment');
  expect(slider()).toHaveAccessibilityValue({ now: 5000 });
  // The second 10 shows that a step down from the lowest value stays there.
  for (const now of [1000, 20, 10, 10]) {
    move('decrement');
    expect(slider()).toHaveAccessibilityValue({ now });
  }
});
