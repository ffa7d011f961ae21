import '@/registerServices';
import { ActivityModel } from '@/models/entities/ActivityModel';

import { getPictureSource } from './pictures';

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
  expect(getPictureSource(post)).toEqual(source);
});
