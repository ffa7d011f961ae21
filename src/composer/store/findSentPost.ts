import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord } from '@/models/entities/records';
import { fetchFeedPage } from '@/network/queries/fetchFeedPage';
import { path } from '@/network/rest/path';

import type { PostBody } from './buildPostBody';

/** For what the phone knows of the server's clock, in seconds. */
const TOLERANCE = 120;

/** To which the times of scheduled posts are rounded, in seconds. */
const MINUTE = 60;

/** Posts of which the server has told already. The member may say the same once more. */
export const confirmed = new Set<string>();

/**
 * Looks for a post among the newest of the place that it was for.
 *
 * @param startedAt when it was sent, in seconds of the phone's clock
 */
export async function findSentPost(
  body: PostBody,
  startedAt: number,
): Promise<EntityRecord | undefined> {
  const { container_guid: group, time_created = 0 } = body;
  const { api, session } = serviceLocator;
  const viewer = session.guid ?? '';
  const isIt = (post?: EntityRecord | null) =>
    Boolean(post) &&
    isSame(post as Partial<ActivityModel>, body, viewer, startedAt + api.clockLead / 1000);

  // What is scheduled for a group stands among the member's own, too.
  const isScheduled = time_created * 1000 > Date.now() + api.clockLead;
  const feed = isScheduled ? path`scheduled/${viewer}` : path`container/${group ?? viewer}`;
  const { rows } = await fetchFeedPage<EntityRecord>(
    `api/v2/feeds/${feed}/activities`,
    'entities',
    { limit: 12, as_activities: 1 },
  );
  const found = rows.find(isIt);
  if (found || !group) return found;
  // Until a group has approved it, only a notification tells of it.
  const notifications = await fetchFeedPage<{ entity?: EntityRecord | null }>(
    'api/v3/notifications/list',
    'notifications',
    { limit: 12 },
  );
  return notifications.rows.map(({ entity }) => entity).find(isIt) ?? undefined;
}

/** The server may write signs in another way than they were typed. */
const toWords = (text: string) => decodeText(text).trim();

function isSame(
  post: Partial<ActivityModel>,
  { attachment_guids = [], container_guid, message, revelm_guid, time_created }: PostBody,
  viewer: string,
  startedAt: number,
): boolean {
  const text = toWords(message);
  const media: { guid?: string }[] = [post.custom_data ?? []].flat();
  // A quote that adds nothing is a repost, and comes as the post itself.
  if (revelm_guid && !text && attachment_guids.length === 0) {
    return post.guid === revelm_guid && !!post.revelm_users?.some(({ guid }) => guid === viewer);
  }
  const time = Number(post.time_created);
  // Who says the same each morning has scheduled several.
  const isOfThen = time_created
    ? Math.abs(time - time_created) < MINUTE
    : time > startedAt - TOLERANCE;
  return (
    post.owner_guid === viewer &&
    !confirmed.has(post.guid ?? '') &&
    // In the member's own channel it may have none.
    (post.container_guid || viewer) === (container_guid ?? viewer) &&
    isOfThen &&
    toWords(post.message ?? '') === text &&
    post.revelm_object?.guid === revelm_guid &&
    media.length === attachment_guids.length &&
    media.every(({ guid }) => !guid || attachment_guids.includes(guid))
  );
}
