import { isEqual } from 'es-toolkit/predicate/isEqual';

import { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord } from '@/models/entities/records';
import { updateAll } from '@/models/entities/viewerChanges';
import { editPost, publishPost } from '@/models/services/postsApi';
import { askServer } from '@/network/changes/askServer';
import { deliver } from '@/network/changes/deliver';
import { isUnanswered } from '@/network/changes/isUnanswered';
import { mayAnswerLater } from '@/network/changes/mayAnswerLater';

import type { PostBody } from './buildPostBody';
import { confirmed, findSentPost } from './findSentPost';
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
  const send = () => (edited ? editPost(edited.guid, body) : publishPost(body));
  const { supervelm_request: offer } = body;
  const record = offer ? await sendOffer(body, offer, send) : await sendOnce(send, body, edited);
  if (!record) return null;
  confirmed.add(record.guid);
  if (!edited) return ActivityModel.create(record);
  updateAll(edited, { ...record, edited: '1' });
  return edited;
}

/** What was sent last, and was not there when the server was asked. It may have arrived since. */
let missing: { body: PostBody; startedAt: number } | undefined;

async function sendOnce(
  send: () => Promise<EntityRecord | null>,
  body: PostBody,
  edited?: ActivityModel,
): Promise<EntityRecord | null> {
  // Who says the same twice has said it once.
  if (edited) return deliver(send, send);
  const last = isEqual(missing?.body, body) ? missing : undefined;
  const startedAt = last?.startedAt ?? Date.now() / 1000;
  const findOut = () => findSentPost(body, startedAt);
  const arrived = last && (await findOut());
  missing = undefined;
  if (arrived) return arrived;
  try {
    return (await deliver(send, findOut)) ?? (await askServer(findOut)) ?? null;
  } catch (failure) {
    if (!mayAnswerLater(failure)) throw failure;
    // A server that breaks down may do so after it has published the post.
    const found = isUnanswered(failure) ? undefined : await findOut().catch(() => undefined);
    if (found) return found;
    missing = { body, startedAt };
    throw failure;
  }
}
