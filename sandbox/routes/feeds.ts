/*
 * Builds the feeds of posts and groups, search, boosts, hashtags and suggestions. Most lists of
 * posts end in one function that filters them by the query, orders them, cuts a page and presents
 * it, so a route mainly chooses which posts to start from. The query schemas here ignore
 * parameters they don't name, because the same raw query is also handed to the page helpers. The
 * routes for boosts, hashtags and suggestions are registered by separate functions that share the
 * same state.
 */
import { omit } from 'es-toolkit/object/omit';
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import { isNetworkChannel, ZURO_TIER } from '../data/network';
import type {
  Activity,
  ActivityRecord,
  Group,
  GroupRecord,
  Guid,
  Member,
  UserRecord,
} from '../data/records';
import { milliseconds, type Page, pageOf, pageOfPosts, pageWithPinned } from '../pages';
import type { Presenter } from '../Presenter';
import { findPosts, isAbout } from '../search';
import type { SandboxState } from '../state';
import { addSwitch, type ByGuid } from './byGuid';
import { shows } from './postLists';
import { tag } from './posts';

/** So many items of a window carry their record; the client asks for the others as it needs them. */
const EMBEDDED = 12;

/**
 * The boost feed is a single window of at most this many, without a cursor for more.
 */
const BOOSTS = 24;

/** Only what is for members of the Zuro plan. Requests have two names for it. */
const flag = z.stringbool().default(false);
const zuroOnly = { zuro: flag, plus: flag };

const feedQuery = z.object({
  /** Without it a feed gives the records themselves. */
  sync: z.coerce.number().default(0),
  algorithm: z.string().optional(),
  period: z
    .string()
    .regex(/^(\d+[hdy]|all)$/)
    .optional(),
  /** Only posts about it are wanted. */
  query: z.string().default(''),
  /** Only pictures and clips are wanted. */
  portrait: flag,
  /** Nothing older is wanted. */
  to_timestamp: milliseconds.default(0),
  ...zuroOnly,
});

/**
 * The type 'all' is renamed so that it can go straight to the filter by kind, which calls it
 * 'activities'. The reasons '1,3' become [1, 3]; numbers outside 1 to 6 fail the parse.
 */
const searchQuery = z.object({
  q: z.string().default(''),
  algorithm: z.enum(['top', 'latest', 'channels', 'groups']).default('latest'),
  type: z
    .enum(['all', 'images', 'videos', 'blogs', 'audio'])
    .default('all')
    .transform((type) => (type === 'all' ? 'activities' : type)),
  /** The reasons for which posts are explicit that the viewer wants to see all the same. */
  nsfw: z
    .string()
    .regex(/^([1-6](,[1-6])*)?$/)
    .default('')
    .transform((reasons) => reasons.split(',').map(Number)),
  ...zuroOnly,
});

interface ByContainer {
  Params: { guid: Guid; kind: string };
}

export function addFeedRoutes(app: FastifyInstance, state: SandboxState): void {
  const { posts, groups, members } = state;

  app.get('/api/v2/feeds/subscribed/activities', ({ viewer, present, query }) =>
    feedPage(present, posts.subscribed(viewer.guid), query),
  );

  app.get('/api/v3/discovery/search', ({ viewer, present, query }) => {
    const { items, next } = findEntities(viewer, present, query);
    const entities = items.map((entity, index) => {
      const { urn, guid } = entity;
      // An entity without an owner_guid is given as its own owner. Items from the thirteenth on go
      // without their record.
      const owner_guid = 'owner_guid' in entity ? entity.owner_guid : guid;
      return { urn, guid, owner_guid, ...(index < EMBEDDED && { entity }) };
    });
    return { entities, 'load-next': next };
  });

  /** Of a channel or a group. */
  app.get<ByContainer>('/api/v2/feeds/container/:guid/:kind', (request) => {
    const { viewer, present, params, query } = request;
    // A guid that names no group is taken for a member's.
    const all = groups.find(params.guid)
      ? posts.ofGroup(params.guid, viewer.guid)
      : posts.ofOwner(state.members.get(params.guid).guid, viewer.guid);
    return feedPage(present, ofKind(state, all, params.kind), query);
  });

  app.get<ByContainer>('/api/v2/feeds/scheduled/:guid/:kind', (request) => {
    const { viewer, present, params, query } = request;
    // Scheduled posts are shown to their owner alone; for another guid the list is empty rather
    // than refused.
    const own = params.guid === viewer.guid ? posts.scheduled(viewer.guid).reverse() : [];
    // This must come before the filter by kind, which would refuse 'count'.
    if (params.kind === 'count') return { count: own.length };
    return feedPage(present, ofKind(state, own, params.kind), query);
  });

  const groupFeed = (present: Presenter, all: Group[], query: unknown) => {
    const { items, next } = pageOf(all, query);
    const entities = items.map((group) => {
      const entity = present.group(group);
      return { urn: entity.urn, guid: group.guid, owner_guid: group.owner_guid, entity };
    });
    return { entities, 'load-next': next };
  };
  app.get('/api/v2/feeds/global/hot/groups', ({ present, query }) =>
    groupFeed(present, groups.all(), query),
  );
  app.get<ByGuid>('/api/v3/channel/:guid/groups', ({ present, params, query }) =>
    groupFeed(present, groups.of(state.members.get(params.guid).guid), query),
  );
  for (const algorithm of ['top', 'topV2'] as const) {
    // The algorithm comes after the spread, so the path decides even if the query names another.
    app.get(`/api/v2/feeds/global/${algorithm}/all`, ({ viewer, present, query }) =>
      feedPage(present, posts.feed(viewer.guid), { ...(query as object), algorithm }),
    );
  }

  /** Posts whose owners have offered somebody something for a reply. */
  app.get('/api/v3/newsfeed/supervelms', ({ viewer, present, query }) => {
    const asked = new Set(state.supervelms.all().map(({ activity_guid }) => activity_guid));
    const visible = posts.feed(viewer.guid).filter(({ guid }) => asked.has(guid));
    return feedPage(present, visible, query);
  });

  app.get('/api/v3/newsfeed/feed/unseen-top', ({ viewer, present, query }) => {
    const { guid } = viewer;
    const isNew = (post: Activity) => post.owner_guid !== guid && !posts.seen.has(guid, post.guid);
    return feedPage(present, posts.feed(guid, isNew), { ...(query as object), algorithm: 'top' });
  });

  app.get('/api/v3/newsfeed/subscribed/latest/count', ({ viewer, query }) => {
    // The query is in milliseconds and time_created in seconds, hence the factor below.
    const { from_timestamp } = z.object({ from_timestamp: milliseconds }).parse(query);
    // Who has written a post knows of it.
    const isNew = ({ owner_guid, time_created }: Activity) =>
      time_created * 1000 > from_timestamp && owner_guid !== viewer.guid;
    return { count: posts.subscribed(viewer.guid).filter(isNew).length };
  });

  // Searches one kind of thing, chosen by the algorithm. The type, nsfw and zuro options bear on
  // posts alone; channels and groups are matched by the text.
  function findEntities(
    viewer: Member,
    present: Presenter,
    query: unknown,
  ): Page<UserRecord | GroupRecord | ActivityRecord> {
    const { q, algorithm, type, nsfw, zuro } = searchQuery.parse(query);
    if (algorithm === 'channels') {
      const found = members.search(q).filter(({ guid }) => !members.areApart(viewer.guid, guid));
      const { items, next } = pageOf(found, query);
      return { items: items.map((member) => present.user(member)), next };
    }
    if (algorithm === 'groups') {
      const { items, next } = pageOf(groups.search(q), query);
      return { items: items.map((group) => present.group(group)), next };
    }
    // The second filter returns a new array, which matters because the sort for 'top' works in
    // place and ofKind may hand back the array it was given.
    const found = ofKind(state, findPosts(state, viewer.guid, q, nsfw), type).filter(
      (post) => !zuro || isForZuro(post),
    );
    const { items, next } =
      algorithm === 'top' ? pageOf(found.sort(byVotes), query) : pageOfPosts(found, query);
    return { items: items.map((post) => present.activity(post)), next };
  }

  // Which posts the viewer may see must be settled by the caller; this applies the query's own
  // filters, order and page.
  function feedPage(present: Presenter, all: Activity[], query: unknown) {
    const { zuro, plus, ...options } = feedQuery.parse(query);
    const { sync, algorithm, period, portrait, to_timestamp, query: text } = options;
    // The stricter of two limits, in seconds. A period of '7d' gives now less 604800; with no
    // period the second limit is minus infinity and with no timestamp the first is 0, so nothing
    // is cut.
    const oldest = Math.max(to_timestamp / 1000, state.now() - secondsOf(period));
    const wanted = all
      .filter(({ time_created }) => time_created >= oldest)
      .filter(isAbout(state, text))
      .filter((post) => !portrait || shows(state, post, 'image') || shows(state, post, 'video'))
      .filter((post) => !(zuro || plus) || isForZuro(post));
    const isTop = algorithm?.startsWith('top');
    // Moments are asked for from the beginning of today, and those since then are meant too.
    const place = portrait ? omit(query as Record<string, unknown>, ['from_timestamp']) : query;
    // Ordering by votes puts no pinned posts first. The sort is in place, on the copy that the
    // filters made.
    const { pinned, items, next } = isTop
      ? { pinned: [], ...pageOf(wanted.sort(byVotes), place) }
      : pageWithPinned(wanted, place);
    // The index runs over pinned and other posts together: with 2 pinned, the first 10 others
    // carry their record. Without sync each entry is the record itself.
    const entities = [...pinned, ...items].map((post, index) => {
      if (!sync) return present.activity(post);
      const { guid, owner_guid } = post;
      const item = { urn: `urn:activity:${guid}`, guid, owner_guid };
      return index < EMBEDDED ? { ...item, entity: present.activity(post) } : item;
    });
    return { entities, 'load-next': next };
  }

  addBoostFeeds(app, state);
  addHashtags(app, state);
  addSuggestions(app, state);
}

/**
 * Votes are the listed ones plus a plain number from the crowd.
 */
const countVotes = ({ votes: { up, crowd } }: Activity) => up.length + crowd.up;
/**
 * Most votes first; posts with equal votes keep their order, since the sort is stable.
 */
const byVotes = (one: Activity, other: Activity) => countVotes(other) - countVotes(one);

function isForZuro({ wire_threshold: price }: Activity): boolean {
  return !!price && 'support_tier' in price && price.support_tier.urn === ZURO_TIER;
}

/**
 * A period of '24h' gives 86400 and '7d' 604800. 'all' ends in none of the units and so, like a
 * missing period, has no limit.
 */
function secondsOf(period = ''): number {
  const unit = { h: 3600, d: 86_400, y: 365 * 86_400 }[period.slice(-1)];
  return unit ? parseInt(period, 10) * unit : Infinity;
}

/**
 * Parsing refuses an unknown kind and lets TypeScript see that the switch covers the rest. For
 * 'activities' the given array itself is returned, so a caller must copy it before changing it.
 */
function ofKind(state: SandboxState, all: Activity[], kind: string): Activity[] {
  switch (z.enum(['activities', 'images', 'videos', 'audio', 'blogs']).parse(kind)) {
    case 'activities':
      return all;
    case 'blogs':
      return all.filter((post) => post.subtype === 'blog');
    case 'images':
      return all.filter((post) => shows(state, post, 'image'));
    case 'videos':
      return all.filter((post) => shows(state, post, 'video'));
    case 'audio':
      return all.filter((post) => shows(state, post, 'audio'));
  }
}

function addBoostFeeds(app: FastifyInstance, { boosts }: SandboxState): void {
  // Query values are text, so '2' is made a number before it is compared with the allowed ones.
  const location = z.coerce.number().pipe(z.union([z.literal(1), z.literal(2)]));
  const boostQuery = z.object({ location: location.default(1) });

  app.get('/api/v3/boosts/feed', ({ viewer, present, query }) => {
    const running = boosts.running(boostQuery.parse(query).location, viewer.guid);
    // Boosts whose post can't be presented drop out after the cut, so fewer than 24 may be sent.
    // The guid and owner_guid are the boost's, while the urn is the entity's.
    return {
      boosts: running.slice(0, BOOSTS).flatMap((boost) => {
        const entity = present.boostedActivity(boost);
        const { guid, owner_guid } = boost;
        return entity ? { urn: entity.urn, guid, owner_guid, entity } : [];
      }),
      'load-next': '',
    };
  });

  app.get('/api/v1/boost/fetch/newsfeed', ({ viewer, present, query }) => {
    const { items, next } = pageOf(boosts.running(1, viewer.guid), query);
    return {
      boosts: items.flatMap((boost) => present.boostedActivity(boost) ?? []),
      'load-next': next,
    };
  });
}

const tagChoice = z.strictObject({ selected: z.array(tag), deselected: z.array(tag) });

const TRENDING_TAGS = 12;
const STORIES = 4;

const trendQuery = z.object({ plus: flag });

function addHashtags(app: FastifyInstance, { members, posts }: SandboxState): void {
  const { followedTags } = members;

  // A post counts under each of its tags: two posts tagged 'art' with 3 and 4 votes make
  // posts_count 2 and votes_count 7. The default is evaluated on each call, so the counts are
  // current.
  const countPosts = (all = posts.all()) => {
    const counts = new Map<string, { posts_count: number; votes_count: number }>();
    for (const post of all) {
      for (const tag of post.tags) {
        const { posts_count, votes_count } = counts.get(tag) ?? { posts_count: 0, votes_count: 0 };
        counts.set(tag, {
          posts_count: posts_count + 1,
          votes_count: votes_count + countVotes(post),
        });
      }
    }
    return [...counts]
      .map(([value, count]) => ({ value, ...count }))
      .sort((one, other) => other.posts_count - one.posts_count);
  };
  const popular = () => countPosts().map(({ value }) => value);
  const wanted = (viewer: Member, query: unknown) => {
    const { plus } = trendQuery.parse(query);
    return posts.feed(viewer.guid, (post) => !plus || isForZuro(post));
  };

  app.get('/api/v2/hashtags/suggested', ({ viewer, query }) => {
    // The set keeps the first place of a tag, so followed tags lead and aren't repeated among the
    // popular ones.
    const all = [...new Set([...followedTags.from(viewer.guid), ...popular()])];
    return {
      tags: pageOf(all, query).items.map((value) => ({
        value,
        selected: followedTags.has(viewer.guid, value),
      })),
    };
  });
  // The guid in this path is the name of a tag, so it is checked as one before it is stored.
  addSwitch(app, 'POST', '/api/v2/hashtags/user/:guid', (viewer, name, on) => {
    followedTags.set(viewer, tag.parse(name), on);
  });

  app.get('/api/v3/discovery/tags', ({ viewer, query }) => ({
    tags: followedTags.from(viewer.guid).map((value) => ({ value })),
    trending: countPosts(wanted(viewer, query)).slice(0, TRENDING_TAGS),
  }));
  app.post('/api/v3/discovery/tags', ({ viewer, body }) => {
    const { selected, deselected } = tagChoice.parse(body);
    // Deselecting comes first, so a tag in both lists ends up selected.
    deselected.forEach((tag) => followedTags.set(viewer.guid, tag, false));
    selected.forEach((tag) => followedTags.set(viewer.guid, tag, true));
    return {};
  });
  app.get('/api/v3/discovery/trends', ({ viewer, present, query }) => {
    const all = wanted(viewer, query);
    // Posts are presented before the filter because the thumbnail is on the presented entity. The
    // four with the most votes split into one hero and up to three stories; if none fit, hero is
    // undefined.
    const [hero, ...stories] = all
      .map((post) => ({ post, entity: present.activity(post) }))
      .filter(({ post, entity }) => post.message && !post.is_revelm && entity.thumbnail_src)
      .sort((one, other) => byVotes(one.post, other.post))
      .slice(0, STORIES)
      .map(({ post, entity }) => ({
        entity,
        title: post.title || post.message,
        hashtag: post.tags[0] ?? '',
        volume: countVotes(post),
        period: 12,
      }));
    // Half of twelve, so at most six tags follow the stories.
    const hashtags = countPosts(all)
      .slice(0, TRENDING_TAGS / 2)
      .map(({ value, posts_count }) => ({ hashtag: value, volume: posts_count, period: 24 }));
    return { hero, trends: [...stories, ...hashtags] };
  });

  app.get('/api/v2/search/suggest/tags', ({ query }) => {
    const { q } = z.object({ q: z.string() }).parse(query);
    // '#Art' is looked up as 'art'; only the first # is removed.
    const start = q.replace('#', '').toLowerCase();
    const tags = popular().filter((tag) => tag.toLowerCase().startsWith(start));
    return { tags: pageOf(tags, query).items };
  });
}

function addSuggestions(app: FastifyInstance, state: SandboxState): void {
  const { members, groups } = state;

  const strangersOf = (viewer: Member) =>
    members
      .all()
      .filter(
        ({ guid, banned }) =>
          guid !== viewer.guid &&
          !banned &&
          !isNetworkChannel(guid) &&
          !members.subscriptions.has(viewer.guid, guid) &&
          !members.areApart(viewer.guid, guid),
      );
  const newGroupsFor = (viewer: Member) =>
    groups.all().filter((group) => !group.members.has(viewer.guid));
  // The generic keeps the record's own type, so members and groups get the same wrapper.
  const suggest = <T extends { guid: Guid; type: string }>(entity: T) => ({
    entity_guid: entity.guid,
    entity_type: entity.type,
    entity,
  });

  for (const path of ['/api/v2/search/suggest', '/api/v2/search/suggest/user']) {
    app.get(path, ({ viewer, present, query }) => {
      const { q } = z.object({ q: z.string() }).parse(query);
      const found = members
        .search(q.replace('@', ''))
        .filter(({ guid }) => !members.areApart(viewer.guid, guid));
      return { entities: pageOf(found, query).items.map((member) => present.user(member)) };
    });
  }

  app.get('/api/v3/recommendations', ({ viewer, present, query }) => {
    const { items } = pageOf(strangersOf(viewer), query);
    return { entities: items.map((member) => suggest(present.user(member))) };
  });
  app.get('/api/v2/suggestions/user', ({ viewer, present, query }) => {
    const { items } = pageOf(strangersOf(viewer), query);
    return { suggestions: items.map((member) => suggest(present.user(member))) };
  });
  app.get('/api/v2/suggestions/group', ({ viewer, present, query }) => {
    const { items } = pageOf(newGroupsFor(viewer), query);
    return { suggestions: items.map((group) => suggest(present.group(group))) };
  });
  app.get('/api/v2/suggested/groups', ({ viewer, present, query }) => {
    const { items, next } = pageOf(newGroupsFor(viewer), query);
    return { entities: items.map((group) => present.group(group)), 'load-next': next };
  });

  // A tenant's network is small enough to list everybody.
  app.get('/api/v3/multi-tenant/lists/user', ({ viewer, present, query }) => {
    // Unlike in the suggestions, members who are banned or already followed aren't filtered out
    // here.
    const all = members.all().filter(({ guid }) => !members.areApart(viewer.guid, guid));
    return { data: pageOf(all, query).items.map((member) => suggest(present.user(member))) };
  });
  app.get('/api/v3/multi-tenant/lists/group', ({ present, query }) => {
    const { items } = pageOf(groups.all(), query);
    return { data: items.map((group) => suggest(present.group(group))) };
  });
}
