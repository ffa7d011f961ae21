/*
 * Renders screens and compares the edges of each `SafeAreaView` found, in order, with those
 * expected.
 */
import { render, screen } from '@testing-library/react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import '@/registerServices';
import { Screen } from './Screen';

// In the nested case the outer screen already clears the bottom, so the inner one adds no second
// view. Explicit `edges` are taken as given, without the bottom.
test.each([
  ['of a list', <Screen key="" />, [['bottom']]],
  [
    'with a list inside',
    <Screen key="" onlyTopEdge safe children={<Screen />} />,
    [['top', 'bottom']],
  ],
  ['that keeps its own bar clear', <Screen key="" edges={['top']} safe />, [['top']]],
])('the end of a screen %s is not below the buttons of an Android phone', (_, page, expected) => {
  render(page);
  const views = screen.UNSAFE_queryAllByType(SafeAreaView);
  expect(views.map(({ props }) => props.edges as string[])).toEqual(expected);
});
