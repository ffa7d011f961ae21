/*
 * Checks the ratio of the box, and whether the picture is cut, for sizes from the server, sizes
 * measured on loading and no size at all.
 */
import { Dimensions } from 'react-native';

import '@/registerServices';
import { ActivityModel } from '@/models/entities/ActivityModel';

import { getPictureShape } from './getPictureShape';

/**
 * The expected limits hold where the feed is as wide as the window.
 */
const { width, height } = Dimensions.get('window');
const WINDOW = width / height;

const natural = { width: 300, height: 400 };

// Each row gives the server's size, the measured size, whether the picture may be tall, then the
// expected ratio and cut. A zero or a missing side counts as unknown, which leads to the measured
// 300 / 400 = 0.75 or else to 1.5. A ratio of 1 / 99 is below even a quarter of the window's, so
// it is raised to that and cut.
test.each([
  ['the server knows it', { width: '1080', height: '1920' }, undefined, true, 0.5625, false],
  ['it has no height', { width: '1080', height: '0' }, undefined, false, 1.5, false],
  ['it has no width', { height: '1080' }, undefined, false, 1.5, false],
  ['nobody knows before it is there', { height: '0' }, natural, false, 0.75, false],
  ['it is taller than the window', { width: '1', height: '9' }, undefined, false, WINDOW, true],
  ['it may be tall', { width: '1', height: '3' }, undefined, true, 1 / 3, false],
  ['it is taller than that', { width: '1', height: '99' }, undefined, true, WINDOW / 4, true],
])('the box of a picture when %s', (_name, size, measured, mayBeTall, aspectRatio, isCut) => {
  const post = ActivityModel.create({ custom_data: [size] });
  const shape = getPictureShape(post, measured, mayBeTall);
  expect(shape.aspectRatio).toBeCloseTo(aspectRatio);
  expect(shape.isCut).toBe(isCut);
});
