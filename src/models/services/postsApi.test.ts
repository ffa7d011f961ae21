/*
 * Calls recordView for a boosted post, a plain one and one seen offline, with the api and the
 * store rating replaced by mocks, then checks what reached them.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '../entities/ActivityModel';
import '@/registerServices';
import { recordView } from './postsApi';

const post = jest.fn(async () => ({}));
const track = jest.fn();
const { register, resolve } = serviceLocator;
register('api', () => ({ post }) as never);
register('storeRating', () => ({ track }) as never);

test('the view of a boost counts for the boost, and none counts while there is no connection', async () => {
  const metadata = { medium: 'feed' } as never;
  await recordView(ActivityModel.create({ guid: '1', boosted_guid: '2' }), metadata);
  await recordView(ActivityModel.create({ guid: '1' }), metadata);
  // From here on the device counts as offline, so the third view must leave no trace in either
  // mock.
  resolve('connectivity').connectionInfo = { type: 'none', isConnected: false };
  await recordView(ActivityModel.create({ guid: '1' }), metadata);

  // The boosted post is reported under its boosted_guid 2, not its own guid 1.
  expect(post.mock.calls).toEqual([
    ['api/v2/analytics/views/boost/2', metadata],
    ['api/v2/analytics/views/entity/1', metadata],
  ]);
  expect(track).toHaveBeenCalledTimes(2);
});
