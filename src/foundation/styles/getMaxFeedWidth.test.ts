/*
 * Checks that the column on an iPad depends on the screen, not on the window: min(768, 1024) - 200
 * = 568 for both widths.
 */
import type { Dimensions as SystemDimensions } from 'react-native';

import type * as Tested from './getMaxFeedWidth';

test.each([
  ['a part of it', 320],
  ['all of it', 768],
])('posts have a column of the same width on an iPad that starts the app on %s', (_, width) => {
  jest.resetModules();
  jest.doMock('../config/constants', () => ({ IS_IOS: true, IS_IPAD: true }));
  const { Dimensions } = jest.requireActual<{ Dimensions: typeof SystemDimensions }>(
    'react-native',
  );
  const size = { height: 1024, scale: 2, fontScale: 1 };
  Dimensions.set({ window: { ...size, width }, screen: { ...size, width: 768 } });
  // Loaded only now, because the module reads the dimensions once, on import.
  const { getMaxFeedWidth } = jest.requireActual<typeof Tested>('./getMaxFeedWidth');
  expect(getMaxFeedWidth()).toBe(568);
});
