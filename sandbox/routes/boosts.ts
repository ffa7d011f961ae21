/*
 * Moves money between members and serves what hangs on it: unlocked posts, support tiers and
 * boosts. Bodies are parsed by strict schemas before a handler changes anything, so an unknown or
 * malformed field stops the request early. A wire recorded by the first route is later read from
 * the shared state to sum up what a member received and to tell which tiers a viewer already pays
 * for.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Guid } from '../data/records';
import type { NetworkConfig } from '../networkConfig';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import type { ByGuid } from './byGuid';

/**
 * The payload is a union told apart by its own method, so the outer method must agree with it:
 * 'usd' outside with an 'offchain' payload is refused. After parsing, either one can be relied on.
 */
const payment = z
  .strictObject({
    method: z.enum(['usd', 'offchain']),
    amount: z.coerce.number().positive(),
    recurring: z.boolean(),
    payload: z.union([
      z.strictObject({ method: z.literal('offchain'), address: z.literal('offchain') }),
      z.strictObject({ method: z.literal('usd'), paymentMethodId: z.string() }),
    ]),
  })
  .refine(({ method, payload }) => method === payload.method, 'Two ways to pay are named');

/**
 * The price may come as a number or as text, must be above zero and is kept as text, so '5.00'
 * becomes '5'. Code that reckons with it turns it back with Number.
 */
const newTier = z.strictObject({
  name: z.string().min(1),
  description: z.string().default(''),
  usd: z.coerce.number().positive().transform(String),
  has_usd: z.boolean(),
  has_tokens: z.boolean(),
});

export function addBoostRoutes(
  app: FastifyInstance,
  state: SandboxState,
  network: NetworkConfig,
): void {
  const { wires, posts, members } = state;

  app.post<ByGuid>('/api/v2/wire/:guid', ({ viewer, params, body }) => {
    const { method, amount, recurring, payload } = payment.parse(body);
    // The test is on payload.method because that is what lets TypeScript see paymentMethodId.
    // Charging comes first, so a charge that throws leaves no wire behind.
    if (payload.method === 'usd') state.cards.charge(viewer.guid, payload.paymentMethodId);
    wires.send(viewer.guid, params.guid, { method, amount, recurring });
    // The plans are bought by an ordinary wire: sending to one of these channels of the network
    // switches the plan on for the sender.
    if (params.guid === network.handlers.zuro) viewer.zuro = true;
    if (params.guid === network.handlers.pro) viewer.pro = true;
    return {};
  });

  app.get<ByGuid>('/api/v1/wire/threshold/:guid', ({ viewer, present, params }) => {
    const post = posts.getVisible(params.guid, viewer.guid);
    const { wire_threshold: threshold } = post;
    const isForZuro =
      !!threshold &&
      'support_tier' in threshold &&
      threshold.support_tier.urn === network.zuro.support_tier_urn;
    if (isForZuro && viewer.zuro) posts.unlocked.set(viewer.guid, post.guid, true);
    wires.unlock(viewer.guid, post);
    return { activity: present.activity(post) };
  });

  /** What a member received in the last month. */
  app.get<ByGuid>('/api/v1/wire/sums/overview/:guid', ({ params }) => {
    const received = wires
      .of(members.get(params.guid).guid)
      .filter((wire) => wire.receiver_guid === params.guid);
    // Received wires of 5 and 10 in 'usd' and 3 in 'offchain' give count 3, tokens 3 and money 15;
    // with none, both sums are 0.
    const sum = (method: 'usd' | 'offchain') =>
      received
        .filter((wire) => wire.method === method)
        .reduce((total, { amount }) => total + amount, 0);
    return { count: received.length, tokens: sum('offchain'), money: sum('usd') };
  });

  const rewardsOf = (owner: Guid) => {
    const offered = state.tiers.of(owner);
    const list = (kind: 'has_usd' | 'has_tokens') =>
      offered
        .filter((tier) => tier[kind])
        .map(({ usd, description }) => ({ amount: Number(usd), description }));
    return { wire_rewards: { rewards: { money: list('has_usd'), tokens: list('has_tokens') } } };
  };
  app.get<ByGuid>('/api/v1/wire/rewards/:guid', ({ params }) =>
    rewardsOf(members.get(params.guid).guid),
  );
  // The guid may name a member or a post. A member is tried first, and otherwise the owner of the
  // post is taken.
  app.get<ByGuid>('/api/v1/wire/rewards/:guid/entity', ({ viewer, params: { guid } }) =>
    rewardsOf(members.find(guid)?.guid ?? posts.getVisible(guid, viewer.guid).owner_guid),
  );

  addSupportTiers(app, state);
  addBoosts(app, state, network);
}

function addSupportTiers(app: FastifyInstance, { tiers, wires }: SandboxState): void {
  const url = '/api/v3/wire/supporttiers';
  type ByUrn = { Params: { urn: string } };

  app.get(url, ({ viewer }) => ({
    support_tiers: tiers.of(viewer.guid).filter((tier) => tier.public),
  }));
  app.get<ByGuid>(`${url}/all/:guid`, ({ viewer, params }) => {
    const paid = wires.of(viewer.guid).filter((wire) => wire.recurring);
    const offered = tiers.of(params.guid).filter((tier) => tier.public);
    return {
      support_tiers: offered.map((tier) => {
        // A tier counts as subscribed when a recurring wire to this channel has exactly its price
        // in the wire's own currency: a 'usd' wire of 5 fits a tier whose usd is '5'. Without such
        // a wire subscription_urn is undefined and so is missing from the JSON.
        const payment = paid.find(
          ({ receiver_guid, method, amount }) =>
            receiver_guid === params.guid &&
            amount === Number(method === 'usd' ? tier.usd : tier.tokens),
        );
        return { ...tier, subscription_urn: payment && `urn:subscription:${payment.guid}` };
      }),
    };
  });
  app.get<ByUrn>(`${url}/:urn`, ({ params }) => ({
    support_tier: tiers.getByUrn(params.urn),
  }));

  app.post(url, ({ viewer, body }) => ({
    support_tier: tiers.create(viewer.guid, { ...newTier.parse(body), public: true }),
  }));
  app.post(`${url}/custom`, ({ viewer, body }) => {
    // Omitting from a strict schema forbids the two fields, so the client can't set the name.
    // Being not public, a custom tier stays out of the two lists above.
    const price = newTier.omit({ name: true, description: true }).parse(body);
    const fields = { ...price, name: 'Custom', description: '', public: false };
    return { support_tier: tiers.create(viewer.guid, fields) };
  });
  app.post<ByUrn>(`${url}/:urn`, ({ viewer, params, body }) => {
    const changes = newTier.pick({ name: true, description: true }).parse(body);
    return { support_tier: tiers.edit(viewer.guid, params.urn, changes) };
  });
  app.delete<ByUrn>(`${url}/:urn`, ({ viewer, params }) => {
    tiers.delete(viewer.guid, params.urn);
    return { status: 'success' };
  });
}

const newBoost = z.strictObject({
  entity_guid: z.string(),
  target_suitability: z.union([z.literal(1), z.literal(2)]),
  target_location: z.union([z.literal(1), z.literal(2)]),
  payment_method: z.union([z.literal(1), z.literal(2)]),
  payment_method_id: z.string().optional(),
  daily_bid: z.number().positive(),
  duration_days: z.int().positive(),
  goal: z.int().min(1).max(4).nullable().default(null),
  goal_button_text: z.int().min(1).max(9).nullable().default(null),
  goal_button_url: z.url().nullable().default(null),
});

const boostList = z.object({
  offset: z.coerce.number().default(0),
  limit: z.coerce.number().default(15),
  location: z.coerce.number().optional(),
  status: z.coerce.number().optional(),
});

const estimate = z.object({ daily_bid: z.coerce.number(), duration: z.coerce.number() });

/** How many views a dollar brings. */
const VIEWS = { low: 120, high: 340 };

function addBoosts(app: FastifyInstance, state: SandboxState, network: NetworkConfig): void {
  const { boosts } = state;

  app.post('/api/v3/boosts', { config: { permission: 'CAN_BOOST' } }, (request) => {
    const { viewer, present, body } = request;
    const { payment_method_id: source, ...fields } = newBoost.parse(body);
    const { min, max } = network.boost;
    // Budgets are limited per currency: payment_method 1 is checked against the cash limits and 2
    // against those for offchain tokens. A bid equal to a limit is accepted.
    const currency = fields.payment_method === 1 ? 'cash' : 'offchain_tokens';
    if (fields.daily_bid < min[currency] || fields.daily_bid > max[currency]) {
      throw new Refusal(400, 'This budget is out of range');
    }
    // This must come before the purchase, so that nothing is bought for a guid that can't be
    // presented.
    if (!present.entity(fields.entity_guid)) throw new Refusal(404, 'There is nothing to boost');
    const { guid } = boosts.buy(viewer.guid, fields, source);
    return { guid };
  });
  app.get('/api/v3/boosts/insights/estimate', ({ query }) => {
    const { daily_bid, duration } = estimate.parse(query);
    // A bid of 10 for 3 days makes 30, so between 3600 and 10200 views.
    const total = daily_bid * duration;
    return { views: { low: total * VIEWS.low, high: total * VIEWS.high } };
  });

  app.get('/api/v3/boosts/', ({ viewer, present, query }) => {
    const { offset, limit, location, status } = boostList.parse(query);
    // A missing or zero location or status leaves that filter off. With 20 matches and a limit of
    // 15, has_more is true at offset 0 and false at offset 15.
    const wanted = boosts
      .of(viewer.guid)
      .filter(
        (boost) =>
          (!location || boost.target_location === location) &&
          (!status || boost.boost_status === status),
      );
    return {
      boosts: wanted.slice(offset, offset + limit).map((boost) => present.boost(boost)),
      has_more: wanted.length > offset + limit,
    };
  });
  app.get<ByGuid>('/api/v3/boosts/:guid', ({ viewer, present, params }) => {
    const boost = boosts.get(params.guid);
    if (boost.owner_guid !== viewer.guid) throw new Refusal(403, 'This is not your boost');
    return { boost: present.boost(boost) };
  });
  app.post<ByGuid>('/api/v3/boosts/:guid/cancel', ({ viewer, params }) => {
    boosts.cancel(viewer.guid, params.guid);
    return {};
  });
}
