import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Guid } from '../data/records';
import { optionalText, pageOf, seconds } from '../pages';
import type { Presenter } from '../Presenter';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import type { Wire } from '../state/Wires';
import { MAILED_CODE } from './auth';
import type { ByGuid } from './byGuid';

const range = z.object({
  from: seconds,
  to: seconds,
  contract: optionalText,
});

const contractOf = ({ contract }: Wire) => contract ?? 'offchain:wire';

/** Tokens travel in the smallest unit, as a text because a number can't hold them. */
const toBaseUnits = (tokens: number) => `${BigInt(Math.round(tokens * 1e6)) * 10n ** 12n}`;

export function addWalletRoutes(app: FastifyInstance, state: SandboxState): void {
  const { wires } = state;

  app.get('/api/v2/blockchain/wallet/balance', ({ viewer }) => {
    const balance = toBaseUnits(wires.tokens(viewer.guid));
    return {
      addresses: [
        { address: 'offchain', label: 'Off-chain', balance },
        { address: viewer.eth_wallet, label: 'Receiver', balance: '0', ether_balance: '0' },
      ],
      balance,
      wireCap: toBaseUnits(10),
      boostCap: toBaseUnits(10_000),
    };
  });
  app.get('/api/v1/wallet/count', ({ viewer }) => ({ count: wires.tokens(viewer.guid) }));

  app.get('/api/v1/wallet/transactions', ({ viewer, present, query }) =>
    ledgerPage(present, viewer.guid, tokenWires(viewer.guid), query),
  );
  app.get('/api/v2/blockchain/transactions/ledger', ({ viewer, present, query }) => {
    const { from, to, contract } = range.parse(query);
    const wanted = tokenWires(viewer.guid).filter(
      (wire) =>
        (!contract || contract === contractOf(wire)) &&
        wire.time_created >= from &&
        wire.time_created <= to,
    );
    return ledgerPage(present, viewer.guid, wanted, query);
  });

  function tokenWires(member: Guid): Wire[] {
    return wires.of(member).filter(({ method }) => method === 'offchain');
  }

  function ledgerPage(present: Presenter, viewer: Guid, all: Wire[], query: unknown) {
    const { items, next } = pageOf(all, query);
    const user = (guid: Guid) => present.user(state.members.get(guid));
    return {
      transactions: items.map((wire) => {
        const { guid, sender_guid, receiver_guid, amount, time_created } = wire;
        return {
          tx: guid,
          contract: contractOf(wire),
          amount: toBaseUnits(sender_guid === viewer ? -amount : amount),
          timestamp: time_created,
          failed: false,
          sender: user(sender_guid),
          receiver: user(receiver_guid),
        };
      }),
      'load-next': next,
    };
  }

  app.get('/api/v3/referrals/metrics', () => ({ amount_usd: 0 }));

  addContributions(app, state);
  addPhoneCheck(app, state);
  addPayments(app, state);
  addCards(app, state);
}

/** A day earns points by what others did with the member's posts. */
function addContributions(app: FastifyInstance, state: SandboxState): void {
  const values = { comments: 2, revelms: 4, votes: 1, subscribers: 4, referrals: 50 };

  const metricsOf = (viewer: Guid) => {
    const own = state.posts.all().filter(({ owner_guid }) => owner_guid === viewer);
    const sum = (count: (guid: Guid) => number) =>
      own.reduce((total, { guid }) => total + count(guid), 0);
    const amounts = {
      votes: own.reduce((total, { votes }) => total + votes.up.length, 0),
      comments: sum((guid) => state.comments.count(guid)),
      revelms: sum((guid) => state.posts.revelmsOf(guid).length),
      subscribers: state.members.subscriptions.to(viewer).length,
    };
    return Object.fromEntries(
      Object.entries(amounts).map(([metric, amount]) => [
        metric,
        { metric, amount, score: amount * values[metric as keyof typeof amounts] },
      ]),
    );
  };

  app.get('/api/v2/blockchain/contributions', ({ viewer, query }) => {
    const { from } = range.parse(query);
    const metrics = metricsOf(viewer.guid);
    const amount = Object.values(metrics).reduce((total, { score }) => total + score, 0);
    return { contributions: [{ timestamp: from, amount, metrics }], 'load-next': '' };
  });
  app.get('/api/v2/blockchain/contributions/overview', ({ viewer }) => {
    const scores = Object.values(metricsOf(viewer.guid)).map(({ score }) => score);
    const yourContribution = scores.reduce((total, score) => total + score, 0);
    return { nextPayout: 86_400, currentReward: '0', yourContribution, contributionValues: values };
  });
}

/** Rewards are for members who have shown that a phone number is theirs. */
function addPhoneCheck(app: FastifyInstance, state: SandboxState): void {
  const secrets = new Map<string, string>();
  const number = z.string().regex(/^\+?\d{6,15}$/, 'The phone number is invalid');

  app.post('/api/v2/blockchain/rewards/verify', ({ body }) => {
    const secret = randomUUID();
    secrets.set(secret, z.object({ number }).parse(body).number);
    return { secret };
  });
  app.post('/api/v2/blockchain/rewards/confirm', ({ viewer, body }) => {
    const sent = z.object({ number, code: z.coerce.string(), secret: z.string() }).parse(body);
    if (secrets.get(sent.secret) !== sent.number || sent.code !== MAILED_CODE) {
      throw new Refusal(400, 'The confirmation code is wrong');
    }
    secrets.delete(sent.secret);
    state.members.get(viewer.guid).rewards = true;
    return {};
  });
}

function addPayments(app: FastifyInstance, { wires, members }: SandboxState): void {
  app.get('/api/v1/payments/subscriptions', ({ viewer, present }) => ({
    subscriptions: wires
      .of(viewer.guid)
      .filter((wire) => wire.recurring && wire.sender_guid === viewer.guid)
      .map(({ guid, method, amount, receiver_guid }) => ({
        id: guid,
        guid,
        plan_id: 'wire',
        payment_method: method === 'usd' ? 'usd' : 'tokens',
        amount: method === 'usd' ? amount * 100 : toBaseUnits(amount),
        entity: present.user(members.get(receiver_guid)),
      })),
  }));
  app.delete<ByGuid>('/api/v1/payments/subscriptions/:guid', ({ viewer, params }) => {
    wires.cancel(viewer.guid, params.guid);
    return {};
  });

  app.get('/api/v2/pro', ({ viewer }) => ({
    isActive: viewer.pro,
    has_subscription: viewer.pro,
    expires: viewer.pro ? Math.floor(Date.now() / 1000) + 30 * 86_400 : 0,
  }));
  app.delete('/api/v2/pro', ({ viewer }) => {
    viewer.pro = false;
    return {};
  });
}

function addCards(app: FastifyInstance, { cards }: SandboxState): void {
  const url = '/api/v2/payments/stripe/paymentmethods';
  app.get(url, ({ viewer }) => ({ paymentmethods: cards.of(viewer.guid) }));
  app.delete<{ Params: { id: string } }>(`${url}/:id`, ({ viewer, params }) => {
    cards.remove(viewer.guid, params.id);
    return {};
  });
  app.put('/api/v2/payments/stripe/intents/setup', ({ viewer }) => {
    const { id, client_secret } = cards.prepare(viewer.guid);
    return { intent: { id, client_secret } };
  });
  app.post(`${url}/apply`, ({ viewer, body }) => {
    cards.save(viewer.guid, z.object({ intent_id: z.string() }).parse(body).intent_id);
    return {};
  });

  // Stands for the processor, which no browser and no test can reach.
  const confirmation = z.object({
    client_secret: z.string(),
    card: z.enum(['visa', 'mastercard', 'unpaid']),
  });
  app.post('/sandbox/cards', { config: { access: 'none' } }, ({ body }) => {
    const { client_secret, card } = confirmation.parse(body);
    return { id: cards.confirm(client_secret, card).id };
  });
}
