import { ActivityModel } from '@/models/entities/ActivityModel';
import { storeChange } from '@/models/entities/storedChanges';
import { updateAll } from '@/models/entities/viewerChanges';
import { editPost, publishPost } from '@/models/services/postsApi';
import { deliver } from '@/network/changes/deliver';

import type { PostBody } from './buildPostBody';
import { findSentPost } from './findSentPost';
import { sendOffer } from './sendOffer';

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
  updateAll(edited.guid, { ...record, edited: '1' });
  storeChange(edited, ['edited', ...Object.keys(record)]);
  return edited;
}
