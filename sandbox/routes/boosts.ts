import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Guid } from '../data/records';
import type { NetworkConfig } from '../networkConfig';
import type { SandboxState } from '../state';
import type { ByGuid } from './byGuid';

const payment = z.object({
  method: z.enum(['usd', 'offchain']),
  amount: z.coerce.number().positive(),
  recurring: z.boolean(),
  payload: z.union([
    z.object({ method: z.literal('offchain'), address: z.literal('offchain') }),
    z.object({ method: z.literal('usd'), paymentMethodId: z.string() }),
  ]),
});

const newTier = z.object({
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
    if (payload.method === 'usd') state.cards.charge(viewer.guid, payload.paymentMethodId);
    wires.send(viewer.guid, params.guid, { method, amount, recurring });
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
  app.get<ByGuid>('/api/v1/wire/rewards/:guid/entity', ({ viewer, params: { guid } }) =>
    rewardsOf(members.find(guid)?.guid ?? posts.getVisible(guid, viewer.guid).owner_guid),
  );

  addSupportTiers(app, state);
}

function addSupportTiers(app: FastifyInstance, { tiers }: SandboxState): void {
  const url = '/api/v3/wire/supporttiers';
  type ByUrn = { Params: { urn: string } };

  app.get(url, ({ viewer }) => ({ support_tiers: tiers.of(viewer.guid) }));
  app.get<ByGuid>(`${url}/all/:guid`, ({ params }) => ({
    support_tiers: tiers.of(params.guid).filter((tier) => tier.public),
  }));
  app.get<ByUrn>(`${url}/:urn`, ({ params }) => ({
    support_tier: tiers.getByUrn(params.urn),
  }));

  app.post(url, ({ viewer, body }) => ({
    support_tier: tiers.create(viewer.guid, { ...newTier.parse(body), public: true }),
  }));
  app.post(`${url}/custom`, ({ viewer, body }) => {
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
