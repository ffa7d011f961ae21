/*
 * Describes what a viewer can change on posts, channels and groups, each as an object of small
 * functions that the models hand to change. In each, get reads the present value, show writes the
 * wanted one to the model, and send asks the server for it; some also have fetch, which reads the
 * server's own value. Simple switches are built by ofField, while votes, subscriptions and blocks
 * have their own show because a count or a list must move along with the flag.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import {
  fetchFollowing,
  follow,
  setPinPost,
  toggleAllowComments,
  toggleExplicit,
  unfollow,
  vote,
  type VoteDirection,
} from '../services/postsApi';
import type { ActivityModel } from './ActivityModel';
import type { BaseModel } from './BaseModel';
import type { GroupModel } from './GroupModel';
import { toCount } from './toCount';
import type { UserModel } from './UserModel';
import type { Changeable } from './viewerChanges';

/** The viewer's votes for and against something. */
export const votes: Record<VoteDirection, Changeable<BaseModel>> = {
  up: createVote('up'),
  down: createVote('down'),
};
// Linked afterwards, as neither vote can refer to the other before both exist.
votes.up.rival = votes.down;
votes.down.rival = votes.up;

function createVote(direction: VoteDirection): Changeable<BaseModel> {
  const voters = `thumbs:${direction}:user_guids` as const;
  const count = `thumbs:${direction}:count` as const;
  const isCast = (entity: Partial<BaseModel>) => {
    const { guid } = serviceLocator.session;
    // Signed out, or without a list of voters, no vote counts as cast.
    return guid !== null && (entity[voters]?.includes(guid) ?? false);
  };
  return {
    get: isCast,
    // One vote may end the other.
    fields: [
      'thumbs:up:count',
      'thumbs:up:user_guids',
      'thumbs:down:count',
      'thumbs:down:user_guids',
    ],
    show(entity, isWanted) {
      const { guid } = serviceLocator.session;
      // Showing the same state twice must not count twice: 3 votes become 4 when one is cast, and
      // stay 4 if it is shown again.
      if (guid === null || isCast(entity) === isWanted) return;
      const others = entity[voters]?.filter((voter) => voter !== guid) ?? [];
      entity[voters] = isWanted ? [guid, ...others] : others;
      entity[count] = toCount(entity[count]) + (isWanted ? 1 : -1);
    },
    // The request names the direction but not whether the vote is wanted, so the same call casts a
    // vote and withdraws it.
    send: (entity) => vote(entity.guid, direction, entity.getClientMetadata()),
    isToggled: true,
  };
}

/** Something that the record holds as the viewer has chosen it. */
export function ofField<Model extends BaseModel>(
  name: keyof Model & string,
  send: (model: Model, value: boolean) => Promise<unknown>,
  fetch?: (model: Model) => Promise<boolean>,
): Changeable<Model> {
  return {
    // A field that is missing reads as false; a switch that is on by default needs a get of its
    // own.
    get: (source) => Boolean(source[name]),
    fields: [name],
    show: (model, value) => Object.assign(model, { [name]: value }),
    send,
    fetch,
  };
}

export const explicit = ofField<BaseModel>('mature', ({ guid }, isExplicit) =>
  toggleExplicit(guid, isExplicit),
);

export const openToComments: Changeable<BaseModel> = {
  ...ofField('allow_comments', ({ guid }, isOpen) => toggleAllowComments(guid, isOpen)),
  // Replaces the get from ofField, so it must stay below the spread. A record without the field is
  // open to comments.
  get: ({ allow_comments = true }) => allow_comments,
};

export const pinned = ofField<ActivityModel>('pinned', ({ guid }, isPinned) =>
  setPinPost(guid, isPinned),
);

/** Whether the viewer is told of what happens to a post. */
export const followed = ofField<ActivityModel>(
  'is:following',
  ({ guid }, isFollowed) => (isFollowed ? follow(guid) : unfollow(guid)),
  ({ guid }) => fetchFollowing(guid),
);

/** To the channel. Among its subscribers the viewer counts at once. */
export const subscribed: Changeable<UserModel> = {
  get: (channel) => Boolean(channel.subscribed),
  fields: ['subscribed', 'subscribers_count'],
  show(channel, isSubscribed) {
    const { subscribers_count: count } = channel;
    // Compared before the flag is set below, or the two would always agree and the count never
    // move. From 10, subscribing gives 11, and repeating it leaves 11. An unknown count stays
    // unknown.
    if (count !== undefined && channel.isSubscribed() !== isSubscribed) {
      channel.subscribers_count = toCount(count) + (isSubscribed ? 1 : -1);
    }
    channel.subscribed = isSubscribed;
  },
  send: (channel, isSubscribed) =>
    serviceLocator
      .resolve('channel')
      .toggleSubscription(channel.guid, isSubscribed, channel.getClientMetadata()),
};

/** By the viewer. The list of the blocked knows it where a record does not. */
export const blocked: Changeable<UserModel> = {
  // Only a missing field falls back to the list; a false in the record stands even if the list
  // holds the channel.
  get: ({ guid = '', blocked: isBlocked }) =>
    isBlocked ?? serviceLocator.resolve('blockList').has(guid),
  fields: ['blocked'],
  show(channel, isBlocked) {
    channel.blocked = isBlocked;
    const blockList = serviceLocator.resolve('blockList');
    // The model's field is set in any case, but the list is touched only where it disagrees, so a
    // repeated show adds or removes nothing.
    if (blockList.has(channel.guid) === isBlocked) return;
    if (isBlocked) blockList.add(channel.guid);
    else blockList.remove(channel.guid);
  },
  send: ({ guid }, isBlocked) => serviceLocator.resolve('channel').toggleBlock(guid, isBlocked),
  // Here a missing field means not blocked; the list is not consulted, as show may have altered it
  // already.
  fetch: async (channel) => Boolean((await channel.fetchRecord()).blocked),
};

export const autoplayOff = ofField<UserModel>(
  'disable_autoplay_videos',
  (_me, disable_autoplay_videos) =>
    serviceLocator.resolve('settingsApi').submitSettings({ disable_autoplay_videos }),
);

/**
 * Holds 0 or 1 instead of a boolean, in the model as in the call to the service. A group without
 * the field counts as showing boosts.
 */
export const boostsShown: Changeable<GroupModel, 0 | 1> = {
  get: ({ show_boosts = 1 }) => show_boosts,
  fields: ['show_boosts'],
  show: (group, isShown) => void (group.show_boosts = isShown),
  send: ({ guid }, isShown) => serviceLocator.resolve('groups').toggleShowBoosts(guid, isShown),
};
