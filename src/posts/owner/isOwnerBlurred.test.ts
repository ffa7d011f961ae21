/*
 * Checks when the picture of an explicit owner is blurred, by the post it belongs to and the
 * channel on whose screen it stands. Each case is asked twice on the same models, the second time
 * after the owner has stopped being explicit.
 */
import '@/registerServices';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';

import { isOwnerBlurred } from './isOwnerBlurred';

const explicitOwner = { guid: '9', username: 'owl', nsfw: [1] };
const explicit = { nsfw: [1] };

test.each([
  ['above a safe post', {}, undefined, true],
  ['beside the cover of an explicit post', explicit, undefined, false],
  ['above a revealed post', { ...explicit, mature_visibility: true }, undefined, true],
  ['on a channel', {}, { mature_visibility: false }, true],
  ['on a channel that was revealed', {}, { mature_visibility: true }, false],
])('the picture of an explicit owner %s', (_where, post, channel, isBlurred) => {
  const entity = ActivityModel.create({ ...post, ownerObj: explicitOwner });
  // An undefined channel stays undefined, which selects the rule for places other than a channel's
  // screen.
  const screenChannel = channel && UserModel.create(channel);
  expect(isOwnerBlurred(entity, screenChannel)).toBe(isBlurred);
  entity.ownerObj.nsfw = [];
  expect(isOwnerBlurred(entity, screenChannel)).toBe(false);
});
