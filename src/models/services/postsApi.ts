import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isApiError, isApiForbidden } from '@/foundation/errors/ApiError';
import { isAbort } from '@/foundation/errors/isAbort';
import { path } from '@/network/rest/path';
import type { ClientMetadata } from '../entities/ClientMetadata';
import type { EntityRecord } from '../entities/records';

export type VoteDirection = 'up' | 'down';

const PUBLIC = 2;

/** Makes a post of what the composer has put together. The server may answer with nothing. */
export function publishPost(body: object): Promise<EntityRecord | null> {
  return serviceLocator.api.put('api/v3/newsfeed/activity', body);
}

/** Takes the same as `publishPost`. */
export function editPost(guid: string, body: object): Promise<EntityRecord | null> {
  return serviceLocator.api.post(path`api/v3/newsfeed/activity/${guid}`, body);
}

/** Changes single fields, under the names of the record. */
export async function update(post: EntityRecord): Promise<{ entity: EntityRecord }> {
  const { activity } = await serviceLocator.api.post<{ activity: EntityRecord }>(
    path`api/v2/newsfeed/${post.guid}`,
    post,
  );
  return { entity: activity };
}

/** A post as the server has it now; fails if it has none that the viewer may see. */
export async function getSingle(guid: string): Promise<{ activity: EntityRecord }> {
  const activity = await findPost(guid);
  if (!activity) throw new Error('Not found');
  return { activity };
}

/** The same, but null if there is none. */
export async function findPost(guid: string): Promise<EntityRecord | null> {
  try {
    const { entities } = await serviceLocator.api.get<{ entities?: EntityRecord[] }>(
      'api/v2/entities',
      { urns: `urn:activity:${guid}`, as_activities: 1 },
    );
    return entities?.[0] ?? null;
  } catch (failure) {
    if (isApiForbidden(failure)) return null;
    throw failure;
  }
}

export function deleteItem(guid: string): Promise<unknown> {
  return unlessGone(serviceLocator.api.delete(path`api/v1/newsfeed/${guid}`));
}

/** Takes a post out of the viewer's feeds. */
export function hidePost(guid: string): Promise<unknown> {
  return serviceLocator.api.put(path`api/v3/newsfeed/hide-entities/${guid}`);
}

/** Casts the viewer's vote, or takes it back if it was cast before. For comments too. */
export async function vote(
  guid: string,
  direction: VoteDirection,
  metadata?: ClientMetadata,
): Promise<{ data: unknown }> {
  return { data: await serviceLocator.api.put(path`api/v1/votes/${guid}/${direction}`, metadata) };
}

/** To the top of the channel or group that it is in. */
export function setPinPost(guid: string, isPinned: boolean): Promise<unknown> {
  const pin = path`api/v2/newsfeed/pin/${guid}`;
  return isPinned ? serviceLocator.api.post(pin) : serviceLocator.api.delete(pin);
}

/** Passes a post on to the viewer's subscribers. */
export function revelmPost(guid: string): Promise<EntityRecord | null> {
  return publishPost({ message: '', access_id: PUBLIC, revelm_guid: guid, nsfw: [] });
}

/** Takes back what `revelmPost` did. */
export function undoRevelm(guid: string): Promise<unknown> {
  return unlessGone(serviceLocator.api.delete(path`api/v3/newsfeed/activity/revelm/${guid}`));
}

/** Whether the viewer has passed it on. Nothing if the server does not say. */
export async function fetchHasRevelmed(guid: string): Promise<boolean | undefined> {
  const { has_revelmed } = await serviceLocator.api.get<{ has_revelmed?: boolean }>(
    path`api/v3/newsfeed/activity/has-revelmed/${guid}`,
  );
  return has_revelmed;
}

/** Tells the viewer of what happens to the post. */
export function follow(guid: string): Promise<unknown> {
  return orFailWith('Ooops', () => serviceLocator.api.put(followPath(guid)));
}

export function unfollow(guid: string): Promise<unknown> {
  return orFailWith('Oops, an error has occurred whilst unfollowing.', () =>
    serviceLocator.api.delete(followPath(guid)),
  );
}

export async function fetchFollowing(guid: string): Promise<boolean> {
  const { postSubscription } = await serviceLocator.api.get<{
    postSubscription: { following: boolean };
  }>(followPath(guid));
  return postSubscription.following;
}

/** The same, but false when the server cannot tell. */
export async function isFollowing(guid: string): Promise<boolean> {
  try {
    return await fetchFollowing(guid);
  } catch (failure) {
    serviceLocator.log.exception('[postsApi]', failure);
    return false;
  }
}

export function toggleMuteNotifications(guid: string, isMuted: boolean): Promise<unknown> {
  return orFailWith('Oops, an error occurred muting notifications.', () =>
    serviceLocator.api.post(
      path`api/v1/entities/notifications/${guid}/${isMuted ? 'mute' : 'unmute'}`,
    ),
  );
}

/** For comments too. */
export function toggleExplicit(guid: string, value: boolean): Promise<{ data: unknown }> {
  return orFailWith('Oops, an error has occurred toggling explicit content', async () => ({
    data: await serviceLocator.api.post(path`api/v1/entities/explicit/${guid}`, { value }),
  }));
}

export function toggleAllowComments(guid: string, allowed: boolean): Promise<unknown> {
  return serviceLocator.api.post(path`api/v2/permissions/comments/${guid}`, { allowed });
}

export function toggleComments(guid: string, isDisabled: boolean): Promise<unknown> {
  const disable = path`api/v1/comments/disable/${guid}`;
  return isDisabled ? serviceLocator.api.put(disable) : serviceLocator.api.delete(disable);
}

/** Takes the present state. */
export function toggleFeatured(
  guid: string,
  isFeatured: boolean,
  category: string,
): Promise<unknown> {
  return isFeatured
    ? serviceLocator.api.delete(path`api/v1/admin/feature/${guid}`)
    : serviceLocator.api.put(path`api/v1/admin/feature/${guid}/${category}`);
}

/** Takes the present state. */
export function monetize(guid: string, isMonetized: boolean): Promise<unknown> {
  const monetization = path`api/v1/monetize/${guid}`;
  return isMonetized
    ? serviceLocator.api.delete(monetization)
    : serviceLocator.api.put(monetization);
}

/** Reports that the viewer saw it. Does nothing while the device is offline. */
export async function recordView(
  entity: { guid: string; boosted_guid?: string },
  metadata: ClientMetadata,
): Promise<void> {
  if (!serviceLocator.resolve('connectivity').isConnected) return;
  await serviceLocator.api.post(
    entity.boosted_guid
      ? path`api/v2/analytics/views/boost/${entity.boosted_guid}`
      : path`api/v2/analytics/views/entity/${entity.guid}`,
    metadata,
  );
  serviceLocator.resolve('storeRating').track('viewPost');
}

function followPath(guid: string): string {
  return path`api/v2/notifications/follow/${guid}`;
}

/** Phones send a request again by themselves when the connection breaks: the first may have done it. */
export async function unlessGone(request: Promise<unknown>): Promise<unknown> {
  try {
    return await request;
  } catch (failure) {
    if (isApiError(failure) && failure.status === 404) return undefined;
    throw failure;
  }
}

/** Fails in words that the member can be shown. */
async function orFailWith<Result>(
  message: string,
  request: () => Promise<Result>,
): Promise<Result> {
  try {
    return await request();
  } catch (failure) {
    if (isAbort(failure)) throw failure;
    serviceLocator.log.exception('[postsApi]', failure);
    throw new Error(message, { cause: failure });
  }
}
