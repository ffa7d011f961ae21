/*
 * Turns posts into pages for feeds, channels, groups and media lists, and finds mixed entities by
 * urn. A route takes records from the state, a paging helper cuts one page out of them, and the
 * presenter shapes what is left. Filters run before the paging, so a record that is dropped takes
 * no place on a page.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Activity } from '../data/records';
import { pageOf, pageOfPosts, pageWithPinned } from '../pages';
import type { Presenter } from '../Presenter';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import type { ByGuid } from './byGuid';

const derivedQuery = z.object({
  revelm_guid: z.string().default(''),
  quote_guid: z.string().default(''),
});

/** Posts as lists of records, and whatever stands under an urn. */
export function addPostListRoutes(app: FastifyInstance, state: SandboxState): void {
  const { posts, groups } = state;

  app.get('/api/v1/newsfeed', ({ viewer, present, query }) =>
    activityPage(present, posts.subscribed(viewer.guid), query),
  );
  app.get('/api/v2/entities/suggested/activities', ({ viewer, present, query }) =>
    activityPage(present, posts.feed(viewer.guid), query),
  );

  /** Who has passed a post on, or quoted it. */
  app.get('/api/v3/newsfeed', ({ viewer, present, query }) => {
    const { revelm_guid, quote_guid } = derivedQuery.parse(query);
    // A revelm_guid wins when both are sent; quotes are looked up only without one.
    const derived = revelm_guid ? posts.revelmsOf(revelm_guid) : posts.quotesOf(quote_guid);
    const visible = derived.filter((post) => posts.isVisible(post, viewer.guid)).toReversed();
    const { items, next } = pageOf(visible, query);
    return { entities: items.map((post) => present.activity(post)), 'load-next': next };
  });

  app.get<ByGuid>('/api/v1/newsfeed/personal/:guid', ({ viewer, present, params, query }) => {
    // The posts are fetched with the guid of the record found, not with the raw parameter.
    const { guid } = state.members.get(params.guid);
    return pinnedPage(present, posts.ofOwner(guid, viewer.guid), query);
  });
  app.get<ByGuid>('/api/v1/newsfeed/container/:guid', ({ viewer, present, params, query }) => {
    const group = groups.get(params.guid);
    // The size of the queue is told only to those who manage the group; anyone else gets 0,
    // however many posts wait.
    const waiting = groups.manages(group, viewer.guid) ? posts.pending(group.guid).length : 0;
    return {
      ...pinnedPage(present, posts.ofGroup(group.guid, viewer.guid), query),
      'adminqueue:count': waiting,
    };
  });

  for (const kind of ['image', 'video'] as const) {
    app.get<ByGuid>(
      `/api/v1/entities/owner/${kind}/:guid`,
      ({ viewer, present, params, query }) => {
        const own = posts
          .ofOwner(params.guid, viewer.guid)
          .filter((post) => shows(state, post, kind));
        const { items, next } = pageOf(own, query);
        return { entities: items.map((post) => present.activity(post)), 'load-next': next };
      },
    );
  }

  /** By urn, in any mixture. What the viewer may not see is left out. */
  app.get('/api/v2/entities', ({ viewer, present, query }) => {
    const { urns } = z.object({ urns: z.string() }).parse(query);
    // Empty pieces are dropped, so "a,,b" asks for two entities.
    const wanted = urns.split(',').filter(Boolean);
    const entities = wanted.flatMap((urn) => {
      const entity = findByUrn(state, present, urn);
      // The urn goes back as the client wrote it, so that answers can be matched with requests. A
      // miss gives an empty array, which flatMap removes.
      return entity ? { ...entity, urn } : [];
    });
    // Takes the last part of each urn as a post's guid: 'urn:activity:12' gives '12'. This tells
    // "not allowed" from "not found", and it matters only when nothing could be shown: one entity
    // in the answer is enough to avoid the 403.
    const hidden = wanted.some((urn) => {
      const post = posts.find(urn.split(':').at(-1) ?? '');
      return post && !posts.isVisible(post, viewer.guid);
    });
    if (!entities.length && hidden) throw new Refusal(403, 'You are not allowed to see this');
    return { entities };
  });
}

function activityPage(present: Presenter, all: Activity[], query: unknown) {
  const { items, next } = pageOfPosts(all, query);
  return { activity: items.map((post) => present.activity(post)), 'load-next': next };
}

/**
 * Pinned posts travel in a list of their own beside the page, where activityPage has a single
 * list.
 */
function pinnedPage(present: Presenter, all: Activity[], query: unknown) {
  const { pinned, items, next } = pageWithPinned(all, query);
  return {
    pinned: pinned.map((post) => present.activity(post)),
    activity: items.map((post) => present.activity(post)),
    'load-next': next,
  };
}

export function shows(state: SandboxState, post: Activity, kind: 'image' | 'video' | 'audio') {
  // The first attachment alone decides: an image followed by a video makes an image post, and a
  // post without attachments is of no kind.
  const [first] = post.attachment_guids;
  return first !== undefined && state.media.find(first)?.kind === kind;
}

function findByUrn(state: SandboxState, present: Presenter, urn: string) {
  // For 'urn:comment:1:2:3' the kind is 'comment', the guid '1' and the rest ['2', '3'], so the
  // comment is looked up by '1' and '3'.
  const [, kind, guid = '', ...rest] = urn.split(':');
  if (kind === 'comment') {
    const comment = state.comments.byShortGuid(guid, rest.at(-1) ?? '');
    return comment && present.comment(comment);
  }
  if (kind === 'boost') {
    const boost = state.boosts.find(guid);
    return boost && present.boostedActivity(boost);
  }
  // The entity is found by guid alone, so its own urn must confirm the kind asked for. A guid sent
  // under the wrong kind finds nothing.
  const entity = present.entity(guid);
  return entity?.urn.startsWith(`urn:${kind}:`) ? entity : undefined;
}
