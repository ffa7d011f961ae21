/*
 * Checks pinchZoom from a start of 2: a scale of 2 is halfway from 1 to 3, hence 6.
 */
import { pinchZoom } from './zoom';

test.each([
  ['as they began', 1, 2],
  ['twice as far apart', 2, 6],
  ['three times', 3, 10],
  ['further still', 5, 10],
  ['closer', 5 / 6, 1.5],
  ['at two thirds', 2 / 3, 1],
  ['almost together', 0.1, 1],
])('fingers %s', (_, scale, zoom) => {
  expect(pinchZoom(scale, 2, { minZoom: 1, maxZoom: 10 })).toBeCloseTo(zoom);
});
