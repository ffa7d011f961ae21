/*
 * Checks the chart once as rendered, by its texts and accessibility value, and once as the bare
 * numbers from layOutChart. Labels start at 12/11 and go up with the index, so a label tells which
 * point is meant. The width is 390 throughout.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';

import { layOutChart } from './layOutChart';
import { LineChart } from './LineChart';

const point = (value: number, index = 0) => ({ value, label: `12/${index + 11}` });

test.each([
  ['no points', []],
  ['one point', [5]],
  ['one point with a value', [5, NaN]],
])('%s make no line', (_, values) => {
  render(<LineChart name="Balance" points={values.map(point)} width={390} />);
  screen.getByText('Nothing to show');
});

test('a screen reader comes to each point, and begins with the last', () => {
  render(<LineChart name="Balance" points={[100, 1234.567, 7].map(point)} width={390} />);
  const chart = screen.getByLabelText('Balance');
  const move = (actionName: string) =>
    fireEvent(chart, 'accessibilityAction', { nativeEvent: { actionName } });
  expect(chart).toHaveAccessibilityValue({ text: '12/13: 7' });
  // The last point is already chosen, so this leads nowhere, and the step back ends on the second.
  move('increment');
  move('decrement');
  expect(chart).toHaveAccessibilityValue({ text: '12/12: 1,234.57' });
});

test.each([
  [7, 2, 7],
  [20, 20, 20],
  [40, 40, 10],
  [365, 13, 13],
])('%i points have %i lines and %i labels with room for each', (count, lines, labels) => {
  const chart = layOutChart(
    Array.from({ length: count }, (_, index) => point(index, index)),
    390,
  );
  expect([chart.gridDots.length, chart.labelledDots.length]).toEqual([lines, labels]);
});

test('a value that never changes runs through the middle', () => {
  const { dots, top, bottom } = layOutChart([5, 5, 5].map(point), 390);
  for (const { y } of dots) expect(y).toBe((top + bottom) / 2);
});
