/*
 * Takes in new posts and edits, and records what members do with posts: votes, views, follows,
 * hiding, pinning and featuring. A draft passes its schema first; readDraft then checks it against
 * the state and returns just the fields that were sent, on which both creating and editing rely.
 * Offers for paid replies are checked before a post is written and attached afterwards, since
 * attaching needs the post's guid. Rules about who may edit, delete or pin are left to the posts
 * state, which receives the viewer's guid with each call.
 */
import { pickBy } from 'es-toolkit/object/pickBy';
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import { ZURO_TIER } from '../data/network';
import type { Guid, Member, WireThreshold } from '../data/records';
import { pageOf, seconds } from '../pages';
import type { SandboxState } from '../state';
import type { PostFields } from '../state/Posts';
import { Refusal } from '../state/Refusal';
import { addSwitch, type ByGuid } from './byGuid';

const guids = z.array(z.string());

/** Without its sign. */
export const tag = z.string().regex(/^[^#\s]+$/, 'This is no hashtag');

/**
 * Clients may send a number or a string. The audience check in readDraft compares strings, so 2
 * has to become '2' first.
 */
const access = z.union([z.string(), z.number()]).transform(String);

/**
 * Flattens the nested payment options into the names that the state uses. The card stays apart
 * from the fields because it goes to the check alone and is not handed over with the offer.
 */
const offer = z
  .looseObject({
    receiver_guid: z.string(),
    payment_options: z.looseObject({
      amount: z.number().positive(),
      payment_type: z.union([z.literal(0), z.literal(1)]),
      payment_method_id: z.string().optional(),
    }),
    reply_type: z.int().min(0).max(3),
    twitter_required: z.boolean(),
  })
  .transform(({ receiver_guid, reply_type, twitter_required, payment_options: payment }) => ({
    fields: {
      receiver_guid,
      reply_type,
      twitter_required,
      payment_amount: payment.amount,
      payment_method: payment.payment_type,
    },
    card: payment.payment_method_id,
  }));

/** What the composer sends. Its link preview comes as fields beside the others. */
const draft = z
  .strictObject({
    message: z.string(),
    title: z.string(),
    access_id: access,
    nsfw: z.array(z.int().min(1).max(6)),
    tags: z.array(tag).max(5, 'Too many hashtags'),
    license: z.string(),
    attachment_guids: guids.max(4, 'Too many attachments'),
    is_rich: z.boolean(),
    revelm_guid: z.string(),
    container_guid: z.string().nullable(),
    time_created: seconds,
    url: z.string(),
    description: z.string(),
    thumbnail: z.string(),
    entityGuid: z.string(),
    paywall: z.boolean(),
    wire_threshold: z
      .union([
        z.strictObject({ support_tier: z.object({ urn: z.string() }) }),
        z.strictObject({ type: z.enum(['tokens', 'money']), min: z.number().nonnegative() }),
      ])
      .nullable(),
    supervelm_request: offer,
    supervelm_reply_guid: z.string(),
  })
  .partial();

/** Where a member saw something. */
export const clientMetadata = z.strictObject({
  platform: z.literal('mobile'),
  page_token: z.string(),
  delta: z.number(),
  source: z.string(),
  medium: z.string(),
  position: z.int().nonnegative(),
  campaign: z.string().optional(),
  served_by_guid: z.string().optional(),
});

export function addPostRoutes(app: FastifyInstance, state: SandboxState): void {
  const { posts, supervelms } = state;
  // Both objects are Fastify route config. The handlers that use them test neither the permission
  // nor the confirmation themselves, so a new route for posting or voting needs the config as
  // well.
  const posting = { config: { permission: 'CAN_CREATE_POST', confirmed: true } };
  const voting = { config: { permission: 'CAN_INTERACT', confirmed: true } };

  app.put('/api/v3/newsfeed/activity', posting, ({ viewer, present, body }) => {
    const fields = readDraft(state, viewer.guid, body);
    const { revelm_guid, message, attachment_guids } = fields;
    // A revelm without words or attachments is passed on as it is. With either of them it becomes
    // a post of its own and goes on to create below.
    const passesOn = revelm_guid && !message && !attachment_guids?.length;
    if (passesOn) return present.activity(posts.revelm(viewer.guid, revelm_guid));

    // The body is parsed a second time because readDraft returns post fields only and leaves both
    // supervelm entries out.
    const { supervelm_request: request, supervelm_reply_guid: answered } = draft.parse(body);
    // Both checks stand before create: if one of them throws, no post is left behind without its
    // offer or its answer.
    if (request) supervelms.check(viewer.guid, request.fields, request.card);
    if (answered) supervelms.getOpen(viewer.guid, answered);
    const post = posts.create(viewer.guid, fields);
    // Accepting and offering wait until here because they record the guid of the new post.
    if (answered) supervelms.accept(viewer.guid, answered, post.guid);
    if (request) supervelms.offer(viewer.guid, post.guid, request.fields);
    return present.activity(post);
  });

  /** What an edit leaves out stays as it is. */
  app.post<ByGuid>('/api/v3/newsfeed/activity/:guid', ({ viewer, present, body, params }) => {
    const post = posts.get(params.guid);
    // Attachments and tiers are checked against the post's owner, who need not be the viewer.
    // Whether the viewer may edit at all is decided by posts.edit further down.
    const { time_created, ...fields } = readDraft(state, post.owner_guid, body);
    // A post that is out has its time.
    const isPlanned = time_created && posts.isScheduled(post);
    // A new time is taken over only while the post is still scheduled. Otherwise it is dropped
    // without an error and the other changes go through.
    const changes = isPlanned ? { ...fields, time_created } : fields;
    const { supervelm_request: request } = draft.parse(body);
    // Checked before the edit, so that a request which is turned down leaves the post unchanged.
    if (request) supervelms.check(viewer.guid, request.fields, request.card);
    const edited = posts.edit(viewer.guid, post.guid, changes);
    if (request) supervelms.offer(viewer.guid, post.guid, request.fields);
    return present.activity(edited);
  });
  app.post<ByGuid>('/api/v2/newsfeed/:guid', ({ viewer, present, body, params }) => {
    // Takes the message and the title and refuses any other field, so none of readDraft's checks
    // are needed here.
    const fields = z.strictObject({ message: z.string(), title: z.string() }).partial().parse(body);
    return { activity: present.activity(posts.edit(viewer.guid, params.guid, fields)) };
  });
  app.delete<ByGuid>('/api/v1/newsfeed/:guid', ({ viewer, params }) => {
    posts.delete(viewer.guid, params.guid);
    return {};
  });

  app.get<ByGuid>('/api/v3/newsfeed/activity/has-revelmed/:guid', ({ viewer, params }) => ({
    has_revelmed: posts.revelmOf(viewer.guid, params.guid) !== undefined,
  }));
  app.delete<ByGuid>('/api/v3/newsfeed/activity/revelm/:guid', ({ viewer, params }) => {
    posts.undoRevelm(viewer.guid, params.guid);
    return {};
  });

  app.put<ByGuid>('/api/v3/newsfeed/hide-entities/:guid', ({ viewer, params }) => {
    posts.hide(viewer.guid, params.guid);
    return {};
  });
  addSwitch(app, 'POST', '/api/v2/newsfeed/pin/:guid', (viewer, guid, on) =>
    posts.pin(viewer, guid, on),
  );
  // Switched on means that comments are off, hence the negation. The permissions route below gets
  // "allowed" and hands it over unchanged.
  addSwitch(app, 'PUT', '/api/v1/comments/disable/:guid', (viewer, guid, on) =>
    posts.allowComments(viewer, guid, !on),
  );
  app.post<ByGuid>('/api/v2/permissions/comments/:guid', ({ viewer, params, body }) => {
    const { allowed } = z.strictObject({ allowed: z.boolean() }).parse(body);
    posts.allowComments(viewer.guid, params.guid, allowed);
    return {};
  });

  app.put<{ Params: { guid: Guid; direction: string } }>(
    '/api/v1/votes/:guid/:direction',
    voting,
    ({ viewer, params, body }) => {
      // Parsed for the check alone and then dropped. Fields may be missing, but a malformed or
      // unknown one stops the vote.
      clientMetadata.partial().parse(body);
      // The direction is parsed before state.vote is called, so anything except 'up' and 'down'
      // throws with no vote changed.
      state.vote(viewer.guid, params.guid, z.enum(['up', 'down']).parse(params.direction));
      return {};
    },
  );

  /** Those of sample members: the crowd has no names. */
  app.get<ByGuid>('/api/v3/votes/list/:guid', ({ viewer, present, params, query }) => {
    const { direction } = z.object({ direction: z.enum(['up', 'down']) }).parse(query);
    // The post is fetched for this viewer, so a list of voters follows the same visibility as the
    // post itself.
    const { votes } = posts.getVisible(params.guid, viewer.guid);
    // The guid added last comes first. toReversed makes a copy; reverse would turn round the list
    // that the post itself holds.
    const { items, next } = pageOf(votes[direction].toReversed(), query);
    const actors = items.map((guid) => present.user(state.members.get(guid)));
    return { votes: actors.map((actor) => ({ actor })), 'load-next': next };
  });

  app.post<ByGuid>('/api/v1/entities/explicit/:guid', ({ viewer, params, body }) => {
    const { value } = z.strictObject({ value: z.boolean() }).parse(body);
    // A comment wins if one has this guid; posts.get is reached only when none does.
    const entity = state.comments.find(params.guid) ?? posts.get(params.guid);
    // The owner and administrators may set the mark, on comments and posts alike.
    if (entity.owner_guid !== viewer.guid && !viewer.is_admin) {
      throw new Refusal(403, 'You are not allowed to change this post');
    }
    entity.mature = value;
    return {};
  });

  addFollowing(app, state);
  addViews(app, state);
  addPromotion(app, state);
}

function addFollowing(app: FastifyInstance, { posts }: SandboxState): void {
  addSwitch(app, 'PUT', '/api/v2/notifications/follow/:guid', (viewer, guid, on) => {
    // Looked up through getVisible, so following goes through the viewer's view of the post and
    // stores the guid of the record found.
    posts.followed.set(viewer, posts.getVisible(guid, viewer).guid, on);
  });
  app.get<ByGuid>('/api/v2/notifications/follow/:guid', ({ viewer, params }) => ({
    postSubscription: { following: posts.followed.has(viewer.guid, params.guid) },
  }));
  // Mute and unmute write the same flag as the follow switch above: mute stores false and unmute
  // true. Whichever call comes last decides what the follow route reports.
  for (const [action, on] of Object.entries({ mute: false, unmute: true })) {
    app.post<ByGuid>(`/api/v1/entities/notifications/:guid/${action}`, ({ viewer, params }) => {
      posts.followed.set(viewer.guid, posts.getVisible(params.guid, viewer.guid).guid, on);
      return {};
    });
  }
}

function addViews(app: FastifyInstance, { posts, boosts }: SandboxState): void {
  app.post<ByGuid>('/api/v2/analytics/views/entity/:guid', ({ viewer, params, body }) => {
    clientMetadata.parse(body);
    // An unknown guid adds no impression but is still marked as seen. Repeated views by the same
    // member add one each time.
    const post = posts.find(params.guid);
    if (post) post.impressions += 1;
    posts.seen.set(viewer.guid, params.guid, true);
    return {};
  });
  app.post<ByGuid>('/api/v2/analytics/views/boost/:guid', ({ params, body }) => {
    clientMetadata.parse(body);
    // Counts on the boost alone; the impressions of the boosted post come from the entity route
    // above.
    boosts.get(params.guid).views_delivered += 1;
    return {};
  });
}

/**
 * Checks what the schema cannot know: that attachments are the owner's, that the group exists and
 * that the audience fits. It writes nothing itself, so a throw from here leaves the state as it
 * was.
 */
function readDraft(state: SandboxState, owner: Guid, body: unknown): PostFields {
  const sent = draft.parse(body);
  const { message, title, access_id, nsfw, tags, license, attachment_guids, revelm_guid } = sent;
  const { url, description = '', thumbnail = '', container_guid, time_created } = sent;
  // Called for the check alone: each attachment has to be found among the owner's media before the
  // post may refer to it.
  for (const guid of attachment_guids ?? []) state.media.getOwn(owner, guid);
  // A post of no group stands in its owner's channel.
  const group =
    container_guid && container_guid !== owner ? state.groups.get(container_guid) : null;
  // Besides '0', '1' and '2', the audience can be the very group the post goes to. Without a group
  // the fourth entry is undefined, which equals no string, so another group's guid is refused.
  if (access_id && !['0', '1', '2', group?.guid].includes(access_id)) {
    throw new Refusal(400, 'There is no such audience');
  }
  // Undefined means "not sent" and is dropped, or an edit would overwrite fields that nobody
  // touched. Null is a value and stays: a container_guid of null, or the owner's own guid, ends as
  // null, and a null wire_threshold is kept too. A time already past is raised to the present: 100
  // sent at 250 becomes 250.
  return pickBy(
    {
      message,
      title,
      access_id,
      nsfw,
      tags,
      license,
      attachment_guids,
      revelm_guid,
      container_guid: container_guid && (group?.guid ?? null),
      wire_threshold: sent.wire_threshold && readThreshold(state, owner, sent.wire_threshold),
      link: url
        ? { perma_url: url, title: title || url, description, thumbnail_src: thumbnail }
        : undefined,
      time_created: time_created && Math.max(time_created, state.now()),
    },
    (value) => value !== undefined,
  );
}

function readThreshold(
  state: SandboxState,
  owner: Guid,
  threshold: NonNullable<z.infer<typeof draft>['wire_threshold']>,
): WireThreshold | null {
  // A minimum of 0 asks for nothing and becomes null, which means no threshold; { type: 'tokens',
  // min: 5 } is kept as it is.
  if (!('support_tier' in threshold)) return threshold.min > 0 ? threshold : null;
  const support_tier = state.tiers.getByUrn(threshold.support_tier.urn);
  // Two kinds of tier pass: one that belongs to the post's owner, and the one tier that ZURO_TIER
  // names, whoever owns it.
  if (support_tier.entity_guid !== owner && support_tier.urn !== ZURO_TIER) {
    throw new Refusal(403, 'This is not your membership tier');
  }
  return { support_tier };
}

/** Administrators put posts in front; owners let them earn. */
function addPromotion(app: FastifyInstance, { posts }: SandboxState): void {
  // Turning on goes through posts.get, turning off uses the guid as sent, so a guid can be taken
  // off the list without a lookup of its post. The category in the path is not passed on.
  const feature = (viewer: Member, guid: Guid, on: boolean) => {
    if (!viewer.is_admin) throw new Refusal(403, 'Only administrators can feature posts');
    if (on) posts.featured.add(posts.get(guid).guid);
    else posts.featured.delete(guid);
    return {};
  };
  app.put<ByGuid>('/api/v1/admin/feature/:guid/:category', ({ viewer, params }) =>
    feature(viewer, params.guid, true),
  );
  app.delete<ByGuid>('/api/v1/admin/feature/:guid', ({ viewer, params }) =>
    feature(viewer, params.guid, false),
  );

  addSwitch(app, 'PUT', '/api/v1/monetize/:guid', (viewer, guid) => {
    if (posts.get(guid).owner_guid !== viewer) throw new Refusal(403, 'This is not your post');
  });
}
