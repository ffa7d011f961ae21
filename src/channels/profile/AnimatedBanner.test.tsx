/*
 * Draws the banner at fixed scroll offsets and checks its scale and opacity, first as on a tablet
 * and then as on a phone.
 */
import { render, screen } from '@testing-library/react-native';
import { getAnimatedStyle, makeMutable } from 'react-native-reanimated';

import '@/registerServices';
import * as constants from '@/foundation/config/constants';

import { AnimatedBanner } from './AnimatedBanner';

const draw = (offset: number) => {
  render(
    <AnimatedBanner
      bannerSource={{ uri: 'https://example.com/1.png' }}
      parentScrollOffset={makeMutable(offset)}
    />,
  );
  return getAnimatedStyle(screen.root as never) as {
    opacity: number;
    transform: [{ scale: number }];
  };
};

// Pulled down by 80, the scale is 1 + 0.2 × 80 / 40 = 1.4. At 95, halfway from 90 to 100, half the
// opacity is left.
test.each([
  [-80, 1.4, 1],
  [-40, 1.2, 1],
  [0, 1, 1],
  [90, 1, 1],
  [95, 1, 0.5],
  [100, 1, 0],
])('scrolled by %d the banner of a tablet is %d times as large', (offset, scale, opacity) => {
  jest.replaceProperty(constants, 'IS_IPAD', true);
  expect(draw(offset)).toMatchObject({ opacity, transform: [{ scale }] });
  jest.restoreAllMocks();
  // A phone shows it until all of it is covered.
  expect(draw(offset).opacity).toBe(1);
});
