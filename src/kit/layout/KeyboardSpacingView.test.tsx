/*
 * Tests how the view makes room for a keyboard, whose hook is replaced by one that reads a height
 * set before each drawing.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { InScreen } from '../../../testing/InScreen';
import { BarBelowContext } from './BarBelowContext';
import { KeyboardSpacingView } from './KeyboardSpacingView';

/** As the keyboard reports it: from the bottom up. */
let mockHeight = 0;
// Jest lifts this call above the imports and lets its factory use outer variables only if their
// names begin with "mock". The getter reads the height when asked, so a later change counts.
jest.mock('react-native-keyboard-controller', () => ({
  useReanimatedKeyboardAnimation: () => ({ height: { get: () => mockHeight } }),
}));

// The screen keeps 34 points clear at its bottom.
test.each([
  [{ enabled: true }, 300, { paddingBottom: 300 }],
  [{ enabled: true, safe: true }, 300, { paddingBottom: 266 }],
  [{ enabled: true, safe: true }, 0, { paddingBottom: 0 }],
  [{ enabled: true, translate: true }, 300, { transform: [{ translateY: -300 }] }],
  [{ enabled: false }, 300, {}],
])('%p with a keyboard of %i', (props, height, style) => {
  // 300 becomes -300, and with `safe` 300 - 34 = 266 remain to be added.
  mockHeight = -height;
  render(<KeyboardSpacingView {...props} testID="view" />, { wrapper: InScreen });
  expect(StyleSheet.flatten(screen.getByTestId('view').props.style)).toEqual(style);
});

// The bar's 80 points replace the 34 of the screen and are not added to them: 300 - 80 = 220.
test('what is above the tabs gives way to that part of the keyboard alone that reaches above them', () => {
  mockHeight = -300;
  const tabs = { get: () => 80 } as SharedValue<number>;
  render(
    <BarBelowContext value={tabs}>
      <KeyboardSpacingView enabled safe testID="view" />
    </BarBelowContext>,
    { wrapper: InScreen },
  );
  const { style } = screen.getByTestId('view').props;
  expect(StyleSheet.flatten(style)).toEqual({ paddingBottom: 220 });
});
