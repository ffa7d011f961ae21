/*
 * Registers the HTTP routes for groups: listing, reading, editing, membership, invitations and
 * roles. The handlers hold little logic of their own: they check input with zod and pass the
 * viewer's guid to the groups store, so that it knows who is acting. Lists of groups leave through
 * groupPage and lists of members through memberPage, and both cut one page out of a list that is
 * already filtered. Changes to the store last across requests, because the routes share one
 * SandboxState.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Group, Guid, Member } from '../data/records';
import { pageOf } from '../pages';
import type { Presenter } from '../Presenter';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import type { ByGuid } from './byGuid';

interface ByMember {
  Params: { guid: Guid; member: Guid };
}

/**
 * From this membership_level on, the viewer's own list narrows to the groups they manage: 1 still
 * lists all of their groups, 2 does not.
 */
const MODERATORS_UP = 2;

export function addGroupRoutes(app: FastifyInstance, state: SandboxState): void {
  const { groups, members } = state;

  app.get('/api/v1/groups/member', ({ viewer, present, query }) => {
    // Query values arrive as text, so "2" is coerced to 2. A missing level becomes 0, which leaves
    // the list unfiltered.
    const { membership_level } = z
      .object({ membership_level: z.coerce.number().default(0) })
      .parse(query);
    const own = groups
      .of(viewer.guid)
      .filter((group) => membership_level < MODERATORS_UP || groups.manages(group, viewer.guid));
    return groupPage(present, own, query);
  });
  // The three filters answer alike, with the full list from the store; the name in the address
  // changes nothing.
  for (const filter of ['all', 'featured', 'top'] as const) {
    app.get(`/api/v1/groups/${filter}`, ({ present, query }) =>
      groupPage(present, groups.all(), query),
    );
  }

  app.get<ByGuid>('/api/v1/groups/group/:guid', ({ present, params }) => ({
    group: present.group(groups.get(params.guid)),
  }));
  app.post<ByGuid>('/api/v1/groups/group/:guid', ({ viewer, params, body }) => {
    const group = groups.getManaged(viewer.guid, params.guid);
    // The body is parsed before Object.assign runs, so a bad value or an unknown key throws while
    // the group is still unchanged. Fields left out of the body keep their old values.
    Object.assign(
      group,
      z
        .strictObject({
          name: z.string().min(1),
          briefdescription: z.string(),
          show_boosts: z.union([z.literal(0), z.literal(1)]),
        })
        .partial()
        .parse(body),
    );
    return {};
  });

  addMembership(app, state);
  addInvitations(app, state);
  addRoles(app, state);

  app.get<ByGuid>('/api/v1/groups/membership/:guid', ({ viewer, present, params, query }) =>
    memberPage(present, groups.get(params.guid), viewer.guid, () => true, query),
  );
  app.get<ByGuid>('/api/v1/groups/membership/:guid/search', (request) => {
    const { viewer, present, params, query } = request;
    const { q } = z.object({ q: z.string() }).parse(query);
    // Matches are compared by object identity, so members.search and members.get must hand out the
    // same object for the same member.
    const found = new Set(members.search(q));
    const isFound = (member: Member) => found.has(member);
    return memberPage(present, groups.get(params.guid), viewer.guid, isFound, query);
  });

  // Filters first and pages afterwards, so total counts the matches in the whole group and not
  // just those on this page.
  function memberPage(
    present: Presenter,
    group: Group,
    viewer: Guid,
    wanted: (member: Member) => boolean,
    query: unknown,
  ) {
    // This holds for the search route as well, since both go through here.
    if (group.membership === 0 && !group.members.has(viewer)) {
      throw new Refusal(403, 'Only members can see who is in this group');
    }
    const all = [...group.members].filter(([guid]) => wanted(members.get(guid)));
    const { items, next } = pageOf(all, query);
    return {
      members: items.map(([guid, role]) => ({
        ...present.user(members.get(guid)),
        'is:member': true,
        'is:owner': role === 'owner',
        'is:moderator': role === 'moderator',
      })),
      total: all.length,
      'load-next': next,
    };
  }
}

function groupPage(present: Presenter, all: Group[], query: unknown) {
  const { items, next } = pageOf(all, query);
  // The same records go out under two keys. A next of "12" is sent as "11"; an empty or missing
  // one passes through unchanged.
  const records = items.map((group) => present.group(group));
  // A page begins with the last group of the one before.
  return { groups: records, entities: records, 'load-next': next && String(Number(next) - 1) };
}

function addMembership(app: FastifyInstance, { groups }: SandboxState): void {
  app.put<ByGuid>('/api/v1/groups/membership/:guid', ({ viewer, params }) => {
    groups.join(viewer.guid, params.guid);
    return { done: true };
  });
  app.delete<ByGuid>('/api/v1/groups/membership/:guid', ({ viewer, params }) => {
    groups.leave(viewer.guid, params.guid);
    return { done: true };
  });
  app.post<ByGuid>('/api/v1/groups/membership/:guid/cancel', ({ viewer, params }) => {
    groups.cancelRequest(viewer.guid, params.guid);
    return { done: true };
  });
  // Both actions run the same handler and differ in the last argument of expel: false for kick,
  // true for ban.
  for (const [action, ban] of Object.entries({ kick: false, ban: true })) {
    app.post<ByGuid>(`/api/v1/groups/membership/:guid/${action}`, ({ viewer, params, body }) => {
      const { user } = z.strictObject({ user: z.string() }).parse(body);
      groups.expel(viewer.guid, params.guid, user, ban);
      return { done: true };
    });
  }
}

function addInvitations(app: FastifyInstance, { groups }: SandboxState): void {
  for (const [action, accept] of Object.entries({ accept: true, decline: false })) {
    app.post<ByGuid>(`/api/v1/groups/invitations/:guid/${action}`, ({ viewer, params }) => {
      groups.answerInvitation(viewer.guid, params.guid, accept);
      return { done: true };
    });
  }
}

function addRoles(app: FastifyInstance, { groups }: SandboxState): void {
  for (const [suffix, role] of [
    ['', 'owner'],
    ['/moderator', 'moderator'],
  ] as const) {
    app.route<ByMember>({
      method: ['PUT', 'DELETE'],
      url: `/api/v1/groups/management/:guid/:member${suffix}`,
      handler: ({ method, viewer, params }) => {
        // PUT grants the role that belongs to the address. DELETE sets "member" on either address,
        // so losing a role is not the same as leaving the group.
        groups.setRole(viewer.guid, params.guid, params.member, method === 'PUT' ? role : 'member');
        return { done: true };
      },
    });
  }
}
