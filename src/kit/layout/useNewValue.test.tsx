/*
 * Checks that a value is told once, even when Suspense hides the component and later shows it
 * again with the value unchanged.
 */
import { render } from '@testing-library/react-native';
import { Suspense } from 'react';

import { useNewValue } from './useNewValue';

/**
 * A thenable that never settles, so the boundary keeps its fallback until a later render no longer
 * throws it.
 */
const NEVER = { then() {} };

/** As `react-native-screens` does it. */
function Freezer({ isFrozen }: { isFrozen: boolean }) {
  if (isFrozen) throw NEVER;
  return null;
}

test('a value is told once, also to a screen that was frozen meanwhile', () => {
  const told: string[] = [];
  function Content({ tab }: { tab: string }) {
    useNewValue(tab, (value) => told.push(value));
    return null;
  }
  const draw = (tab: string, isFrozen = false) => (
    <Suspense fallback={null}>
      <Freezer isFrozen={isFrozen} />
      <Content tab={tab} />
    </Suspense>
  );
  const { rerender } = render(draw('top'));
  rerender(draw('top', true));
  rerender(draw('top'));
  expect(told).toEqual(['top']);
  rerender(draw('latest'));
  expect(told).toEqual(['top', 'latest']);
});
