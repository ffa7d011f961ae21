/*
 * Checks which source a post gives for its picture and which placeholder stands in while that
 * loads. Posts are built from bare records, so each case rests on the fields it names.
 */
import '@/registerServices';
import { ActivityModel } from '@/models/entities/ActivityModel';

import { getPictureSource, getPlaceholder } from './pictures';

// Both rows use the same post and differ only in whether the membership is unlocked.
test.each([
  ['those who may not see it, a blur', false, { blurhash: 'LEHV6n' }],
  ['members of the network, the picture', true, { uri: 'https://a.example/1.jpg' }],
])('shows %s', (_, site_membership_unlocked, source) => {
  const post = ActivityModel.create({
    guid: '1',
    custom_type: 'image',
    custom_data: [{ src: 'https://a.example/1.jpg', blurhash: 'LEHV6n' }],
    thumbnail_src: 'https://a.example/1.jpg',
    site_membership: true,
    site_membership_unlocked,
  });
  expect(getPictureSource(post)).toMatchObject(source);
});

// A post without a link takes its medium thumbnail, although the picture itself is the largest; a
// link has just the one address for both.
test.each([
  [
    'of a post',
    { thumbnails: { xlarge: 'https://a.example/x', medium: 'https://a.example/m' } },
    'm',
  ],
  ['of a link', { thumbnail_src: 'https://a.example/x', perma_url: 'https://b.example' }, 'x'],
])('the picture %s shows in small first, and is not kept in its place', (_, record, name) => {
  const post = ActivityModel.create({ guid: '1', ...record });
  const source = getPictureSource(post);
  const { uri, cacheKey } = getPlaceholder(post, source)!;
  expect(uri).toContain(`?size=96&src=${encodeURIComponent(`https://a.example/${name}`)}`);
  // With the same key, the small picture would be taken from the cache as the whole one.
  expect(cacheKey).not.toBe(source.cacheKey);
});

// Sides are whole numbers, so some shapes are only nearly met: 1200 / 630 is about 1.905, and 21
// by 11 gives 1.909. That is 231 pixels, below the limit of 300.
test.each([3 / 2, 16 / 9, 1080 / 1350, 1080 / 1920, 1200 / 630, 1])(
  'a blur has the shape of its box, so that phones leave no room beside it: %d',
  (ratio) => {
    const post = ActivityModel.create({ guid: '1', custom_data: [{ blurhash: 'LEHV6n' }] });
    const { width, height } = getPlaceholder(post, {}, ratio)!;
    expect(width! / height! / ratio).toBeCloseTo(1, 2);
    expect(width! * height!).toBeLessThan(300);
  },
);
