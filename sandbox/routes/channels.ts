/*
 * Serves member profiles and the links between members, which are subscriptions and blocks. Both
 * links have a direction: from(guid) gives those a member follows or has blocked, to(guid) gives
 * those who follow them. Reads page over guids and turn them into presented users at the end;
 * writes change the viewer's own record in place or go through the members state.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { z } from 'zod';

import { pageOf } from '../pages';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import { addSwitch, type ByGuid } from './byGuid';
import { readPicture } from './media';

/**
 * The dob arrives as a full time and keeps its date only: '1990-05-04T00:00:00Z' becomes
 * '1990-05-04'. The inner z.object drops keys it doesn't name, so a link sent by a client carries
 * just its key and value.
 */
const profile = z.strictObject({
  name: z.string().max(60),
  briefdescription: z.string().max(5000),
  city: z.string(),
  dob: z.iso.datetime().transform((time) => time.slice(0, 10)),
  tags: z.array(z.string()),
  /** Clients send a link back as it came; only the server says whether it is verified. */
  social_profiles: z.array(z.object({ key: z.string(), value: z.string() })),
});

export function addChannelRoutes(app: FastifyInstance, state: SandboxState): void {
  const { members, groups, media } = state;

  /** By guid, by user name, or "me". */
  app.get<{ Params: { channel: string } }>('/api/v1/channel/:channel', (request) => {
    const { viewer, present, params } = request;
    const member = params.channel === 'me' ? viewer : members.lookUp(params.channel);
    if (!member) throw new Refusal(404, 'Channel not found');
    // The order of arguments matters: a member who has blocked the viewer is hidden, while one
    // whom the viewer has blocked still shows.
    if (member.banned || members.blocks.has(member.guid, viewer.guid)) {
      throw new Refusal(403, 'You are not allowed to see this channel');
    }
    return { guid: member.guid, channel: present.user(member) };
  });

  app.post('/api/v1/channel/info', ({ viewer, body }) => {
    const changes = profile.partial().parse(body);
    // What was verified stays so.
    const links = changes.social_profiles?.map(
      (link) =>
        viewer.social_profiles.find(({ key, value }) => key === link.key && value === link.value) ??
        link,
    );
    // A link is matched by key and value together, so one with a changed value starts afresh
    // without its old mark. The later source wins in Object.assign, so the restored links replace
    // the ones sent; if none were sent, the stored ones stay.
    Object.assign(viewer, changes, links && { social_profiles: links });
    return {};
  });

  /** Places that begin like what is typed: those where members live. */
  app.get('/api/v1/geolocation/list', ({ query }) => {
    const { q } = z.object({ q: z.string() }).parse(query);
    const cities = new Set(members.all().map(({ city }) => city));
    const found = [...cities].filter((city) => city.toLowerCase().startsWith(q.toLowerCase()));
    return { status: 'success', results: found.map((city) => ({ address: { city } })) };
  });

  for (const picture of ['avatar', 'banner'] as const) {
    app.post(`/api/v1/channel/${picture}`, async (request) => {
      const { viewer } = request;
      // The upload is awaited first, so if it fails the old picture stays in place.
      const { guid } = media.upload(viewer.guid, await readPicture(request, media));
      viewer[`${picture}_guid`] = guid;
      viewer.icontime = state.now();
      return {};
    });
  }

  app.get<ByGuid>('/api/v3/channel/:guid/groups/count', ({ params }) => ({
    count: groups.of(members.get(params.guid).guid).length,
  }));

  /** Which subscribers of a channel the viewer is subscribed to. */
  app.get('/api/v3/subscriptions/relational/also-subscribe-to', ({ viewer, present, query }) => {
    const { guid } = z.object({ guid: z.string() }).parse(query);
    const known = members.subscriptions
      .to(members.get(guid).guid)
      .filter((subscriber) => members.subscriptions.has(viewer.guid, subscriber));
    const { items } = pageOf(known, query);
    // The count is of the full list, not of the page.
    return { count: known.length, users: items.map((each) => present.user(members.get(each))) };
  });

  /** The viewer might like whom those follow whom the viewer follows. */
  app.get('/api/v3/subscriptions/relational/subscriptions-of-subscriptions', (request) => {
    const { viewer, present, query } = request;
    const { subscriptions } = members;
    const own = subscriptions.from(viewer.guid);
    const known = new Set([viewer.guid, ...own]);
    // If the viewer follows A and B, and A follows B and C, this holds B and C; B is known
    // already, so C is left.
    const found = new Set(own.flatMap((guid) => subscriptions.from(guid)));
    const strangers = [...found].filter(
      (guid) => !known.has(guid) && !members.areApart(viewer.guid, guid),
    );
    return { users: pageOf(strangers, query).items.map((guid) => present.user(members.get(guid))) };
  });

  addSwitch(app, 'POST', '/api/v1/subscribe/:guid', (viewer, guid, on) =>
    members.subscribe(viewer, guid, on),
  );

  for (const list of ['subscribers', 'subscriptions'] as const) {
    // Both paths below share this lookup; the second renames users to entities and, with a sync
    // other than 0, wraps each in an item whose owner_guid is the member's own guid.
    const findPage = ({ present, params, query }: FastifyRequest<ByGuid>) => {
      const { guid } = members.get(params.guid);
      const { subscriptions } = members;
      const guids = list === 'subscribers' ? subscriptions.to(guid) : subscriptions.from(guid);
      const { items, next } = pageOf(guids, query);
      return { users: items.map((item) => present.user(members.get(item))), 'load-next': next };
    };
    app.get<ByGuid>(`/api/v1/subscribe/${list}/:guid`, findPage);
    app.get<ByGuid>(`/api/v3/subscriptions/graph/:guid/${list}`, (request) => {
      const { users, ...page } = findPage(request);
      const { sync } = z.object({ sync: z.coerce.number().default(0) }).parse(request.query);
      const entities = users.map((entity) => {
        const { guid, urn } = entity;
        return sync ? { guid, urn, owner_guid: guid, entity } : entity;
      });
      return { entities, ...page };
    });
  }

  app.get('/api/v1/block', ({ viewer, present, query }) => {
    const { items, next } = pageOf(members.blocks.from(viewer.guid), query);
    const entities = items.map((guid) => present.user(members.get(guid)));
    return { guids: items, entities, 'load-next': next };
  });
  addSwitch(app, 'PUT', '/api/v1/block/:guid', (viewer, guid, on) =>
    members.block(viewer, guid, on),
  );
}
