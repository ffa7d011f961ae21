/*
 * Checks the label colour for combinations of theme, mode, type and state. The services must be
 * registered first, because `getColor` reads the primary text colour from the locator even where
 * it goes unused.
 */
import '@/registerServices';

import { getColor } from './getColor';

// The last row leaves out mode and type, and so pins their defaults, solid and action.
test.each([
  [{ theme: 0, mode: 'solid', type: 'action' }, 'white'],
  [{ theme: 1, mode: 'solid', type: 'action' }, 'black'],
  [{ theme: 1, mode: 'solid', type: 'base' }, 'white'],
  [{ theme: 0, mode: 'solid', type: 'base' }, 'primary'],
  [{ theme: 0, mode: 'solid', type: 'base', darkContent: true }, 'white'],
  [{ theme: 1, mode: 'outline', type: 'action' }, 'primary'],
  [{ theme: 1, mode: 'outline', type: 'base', lightContent: true }, 'black'],
  [{ theme: 0, mode: 'flat', type: 'action' }, 'link'],
  [{ theme: 0, mode: 'flat', type: 'warning' }, 'danger'],
  [{ theme: 0, mode: 'flat', type: 'action', disabled: true }, 'tertiary'],
  [{ theme: 1 }, 'black'],
] as const)('the label of %o is %s', (look, color) => {
  expect(getColor(look).textColor).toBe(color);
});
