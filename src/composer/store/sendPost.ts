import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord } from '@/models/entities/records';
import { storeChange } from '@/models/entities/storedChanges';
import { editPost, publishPost } from '@/models/services/postsApi';
import { deliver } from '@/network/changes/deliver';
import { fetchFeedPage } from '@/network/queries/fetchFeedPage';
import { path } from '@/network/rest/path';

import type { PostBody } from './buildPostBody';
import { sendOffer } from './sendOffer';

/** By how much the clocks of phones are usually wrong, in seconds. */
const TOLERANCE = 120;

/**
 * Sends a post that is ready to go out, once. Answers with it, or with null if the server says nothing.
 *
 * @param edited the post whose place it takes
 */
export async function sendPost(
  body: PostBody,
  edited?: ActivityModel,
): Promise<ActivityModel | null> {
  if (!edited && body.supervelm_request) {
    const record = await sendOffer(body, body.supervelm_request);
    return record && ActivityModel.create(record);
  }
  if (!edited) {
    const startedAt = Date.now() / 1000;
    const findOut = () => findSentPost(body, startedAt);
    const record = (await deliver(() => publishPost(body), findOut)) ?? (await findOut());
    return record ? ActivityModel.create(record) : null;
  }
  // Who says the same twice has said it once.
  const edit = () => editPost(edited.guid, body);
  const record = await deliver(edit, edit);
  if (!record) return null;
  edited.update(record);
  edited.setEdited('1');
  storeChange(edited, ['edited', ...Object.keys(record)]);
  return edited;
}

/** Looks for a post among the newest of the place that it was for. */
export async function findSentPost(
  body: PostBody,
  startedAt: number,
): Promise<EntityRecord | undefined> {
  const isScheduled = (body.time_created ?? 0) > startedAt;
  const viewer = serviceLocator.session.guid ?? '';
  const { rows } = await fetchFeedPage<EntityRecord>(
    path`api/v2/feeds/${isScheduled ? 'scheduled' : 'container'}/${body.container_guid ?? viewer}/activities`,
    'entities',
    { limit: 12, as_activities: 1 },
  );
  return rows.find(
    (post) =>
      post.owner_guid === viewer &&
      Number(post.time_created) > startedAt - TOLERANCE &&
      isSame(post as Partial<ActivityModel>, body),
  );
}

function isSame(post: Partial<ActivityModel>, body: PostBody): boolean {
  const { attachment_guids = [], message, revelm_guid } = body;
  return (
    (post.message ?? '').trim() === message.trim() &&
    post.revelm_object?.guid === revelm_guid &&
    [post.custom_data ?? []].flat().length === attachment_guids.length
  );
}
