/*
 * Serves what a member owns and earns: token balance and ledger, rewards, contribution scores,
 * subscriptions, payouts and cards. Most routes read the state and convert on the way out, so the
 * unit depends on the route: base units, whole tokens, dollars or cents. Three flows take several
 * calls in a fixed order, each handing out a key that the next call must bring back: the phone
 * check, the payout questions and the saving of a card. The keys of the first two live in maps
 * inside the route functions and are gone with the app.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Guid } from '../data/records';
import { optionalText, pageAfter, seconds } from '../pages';
import type { Presenter } from '../Presenter';
import { sendPage } from '../sendPage';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import { toBaseUnits, type TokenMovement } from '../state/TokenLedger';
import { MAILED_CODE } from './auth';
import type { ByGuid } from './byGuid';

const range = z.object({
  from: seconds,
  to: seconds,
  contract: optionalText,
});

/**
 * In seconds, like the times in the ledger.
 */
const DAY = 86_400;

const PAYOUT_PAGE = '/sandbox/payouts';
/** Where the app closes the page above. The app itself is one step higher, and would start once more. */
const PAYOUT_RETURN = '/wallet/cash/settings/back';

export function addWalletRoutes(app: FastifyInstance, state: SandboxState): void {
  const { tokenLedger } = state;

  app.get('/api/v2/blockchain/wallet/balance', ({ viewer }) => {
    // The receiver address is always reported with 0, so the off-chain balance is also the total.
    const balance = toBaseUnits(tokenLedger.balance(viewer.guid));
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
  // Whole tokens, whereas the balance route above gives base units.
  app.get('/api/v1/wallet/count', ({ viewer }) => ({ count: tokenLedger.balance(viewer.guid) }));
  app.get('/api/v3/blockchain/unique-onchain', ({ viewer }) => ({
    address: viewer.eth_wallet,
    unique: viewer.eth_wallet !== '',
  }));

  app.get('/api/v1/wallet/transactions', ({ viewer, present, query }) =>
    ledgerPage(present, tokenLedger.of(viewer.guid), query),
  );
  app.get('/api/v2/blockchain/transactions/ledger', ({ viewer, present, query }) => {
    // Both ends of the range belong to it, and without a contract movements of every kind pass.
    const { from, to, contract: wanted } = range.parse(query);
    const movements = tokenLedger
      .of(viewer.guid)
      .filter(
        ({ contract, time_created }) =>
          (!wanted || contract === wanted) && time_created >= from && time_created <= to,
      );
    return ledgerPage(present, movements, query);
  });

  // Shared by both transaction routes, so their rows have one shape. It gets a list that is
  // already filtered and does the paging itself, so a filter has to come before the call.
  function ledgerPage(present: Presenter, all: TokenMovement[], query: unknown) {
    const { items, next } = pageAfter(all, query);
    // A movement may lack a sender or a receiver. Then the missing guid is returned as it is and
    // no member is looked up.
    const user = (guid?: Guid) => guid && present.user(state.members.get(guid));
    return {
      transactions: items.map(
        ({ guid, contract, amount, time_created, reward_type, sender_guid, receiver_guid }) => ({
          tx: guid,
          contract,
          amount: toBaseUnits(amount),
          timestamp: time_created,
          failed: false,
          reward_type,
          sender: user(sender_guid),
          receiver: user(receiver_guid),
        }),
      ),
      'load-next': next,
    };
  }

  app.get('/api/v3/rewards/withdrawals', ({ viewer, query }) => {
    const { items, next } = pageAfter(state.withdrawals.of(viewer.guid), query);
    return {
      withdrawals: items.map(({ tx, amount, status, time_created }) => ({
        tx,
        amount: toBaseUnits(amount),
        status,
        timestamp: time_created,
      })),
      'load-next': next,
    };
  });

  app.get('/api/v3/referrals/metrics', () => ({ amount_usd: 0 }));

  addTokenChart(app, state);
  addRewards(app, state);
  addContributions(app, state);
  addPhoneCheck(app, state);
  addPayments(app, state);
  addPayouts(app, state);
  addPayoutOnboarding(app, state);
  addCards(app, state);
}

/** How many tokens a member had at the end of each of the last days. */
function addTokenChart(app: FastifyInstance, state: SandboxState): void {
  app.get('/api/v2/analytics/dashboards/token', ({ viewer, query }) => {
    // Accepts one to three digits and a 'd', which also limits the chart to 999 days.
    const { timespan } = z
      .object({ metric: z.literal('token_balance'), timespan: z.string().regex(/^\d{1,3}d$/) })
      .parse(query);
    const movements = state.tokenLedger.of(viewer.guid);
    const now = state.now();
    // parseInt stops at the 'd': '7d' gives 7, and '0d' gives a chart without buckets.
    const days = parseInt(timespan, 10);
    const buckets = Array.from({ length: days }, (_, index) => {
      // Oldest first: with 7 days, index 0 ends six days ago and index 6 ends now. The days are
      // counted back from this moment, not from midnight.
      const end = now - (days - 1 - index) * DAY;
      // Takes each movement up to the end of the bucket, not just those of its day, so the sum is
      // a balance. Movements of 5, then -2 a day later, give 5 and then 3.
      const amounts = movements.flatMap(({ amount, time_created }) =>
        time_created <= end ? amount : [],
      );
      // The ledger counts seconds and Date milliseconds, hence the factor.
      return { date: new Date(end * 1000).toISOString(), value: sumOf(amounts) };
    });
    const metric = { id: 'token_balance', label: 'Balance' };
    return {
      dashboard: { metrics: [{ ...metric, visualisation: { segments: [{ buckets }] } }] },
    };
  });
}

/** To the last digit that the ledger keeps. */
const sumOf = (amounts: number[]) =>
  Number(amounts.reduce((sum, amount) => sum + amount, 0).toFixed(6));

/** What the network gave a member for a day, and what a month brought in. */
function addRewards(app: FastifyInstance, { payoutAccounts, tokenLedger }: SandboxState): void {
  app.get('/api/v3/rewards/', ({ viewer, query }) => {
    // The pattern guarantees three numeric parts, which is what makes the cast to a tuple hold.
    // Months and days may have a single digit.
    const [year, month, day] = z
      .object({ date: z.string().regex(/^\d{4}-\d{1,2}-\d{1,2}$/) })
      .parse(query)
      .date.split('-')
      .map(Number) as [number, number, number];
    // Date.UTC counts months from 0. The day runs from midnight UTC, included, to the next
    // midnight, left out, so a reward falls into one day only.
    const start = Date.UTC(year, month - 1, day) / 1000;
    const isThen = ({ time_created }: { time_created: number }) =>
      time_created >= start && time_created < start + DAY;
    const rewards = tokenLedger.rewardsOf(viewer.guid).filter(isThen);
    // The figures agree with the fixed global summary of 1000 tokens and a score of 10,000: 5
    // tokens give a score of 50 and a share_pct of 0.005. A type without rewards that day comes
    // out as 0.
    const category = (reward_type: string) => {
      const amount = sumOf(
        rewards.filter(({ type }) => type === reward_type).map((reward) => reward.amount),
      );
      return {
        reward_type,
        score: amount * 10,
        multiplier: 1,
        share_pct: amount / 1000,
        token_amount: String(amount),
        global_summary: { score: 10_000, token_amount: '1000' },
      };
    };
    // The total adds up all rewards of the day, whatever their type, so a type outside the three
    // categories would still count here.
    return {
      total: { daily: String(sumOf(rewards.map(({ amount }) => amount))) },
      engagement: category('engagement'),
      holding: category('holding'),
      liquidity: category('liquidity'),
    };
  });

  app.get('/api/v3/blockchain/liquidity-positions', () => {
    const nothing = { USD: '0' };
    return {
      provided_liquidity: nothing,
      current_liquidity: nothing,
      yield_liquidity: nothing,
    };
  });

  app.get('/api/v3/monetization/earnings/overview', ({ viewer, query }) => {
    const { from, to } = range.parse(query);
    // The end is left out here, unlike in the ledger route, so two ranges that meet count a
    // movement only once.
    const isThen = ({ time_created }: { time_created: number }) =>
      time_created >= from && time_created < to;
    const cash = payoutAccounts.movementsOf(viewer.guid).filter(isThen);
    const tokens = tokenLedger.of(viewer.guid).filter(isThen);
    // Each source gets a dollar sum from the payout account and a token sum from the ledger. The
    // same sums are repeated in a single item, since there is nothing finer to break them into.
    const earnings = (['wire', 'supervelm'] as const).map((id) => {
      // Cents become dollars before the sum: 250 and 100 give 3.5.
      const dollars = cash.flatMap(({ type, cents }) => (type === id ? cents / 100 : []));
      // Only incoming tokens are earnings. The same contract also has negative amounts for what
      // the member paid out, which would otherwise lower the sum.
      const received = tokens.flatMap(({ contract, amount }) =>
        contract === `offchain:${id}` && amount > 0 ? amount : [],
      );
      const sums = { amount_usd: sumOf(dollars), amount_tokens: toBaseUnits(sumOf(received)) };
      return { id, ...sums, items: [{ id: id === 'wire' ? 'wire-all' : id, ...sums }] };
    });
    return { earnings };
  });
}

/** A day earns points by what others did with the member's posts. */
function addContributions(app: FastifyInstance, state: SandboxState): void {
  // Points for one of each: 3 votes and 2 comments give 3 * 1 + 2 * 2 = 7. Referrals have a value
  // that the overview shows, but metricsOf counts none, so they add nothing to a score.
  const values = { comments: 2, revelms: 4, votes: 1, subscribers: 4, referrals: 50 };

  const metricsOf = (viewer: Guid) => {
    const own = state.posts.all().filter(({ owner_guid }) => owner_guid === viewer);
    // Adds up one count over the member's own posts; with no posts it gives 0.
    const sum = (count: (guid: Guid) => number) =>
      own.reduce((total, { guid }) => total + count(guid), 0);
    // Down votes are left out. Subscribers belong to the member and not to a post, so they are
    // counted once. A new metric needs an entry in the values above, because its key is looked up
    // there.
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
    // The amount is the sum of the scores, not of the raw counts.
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
  // From each secret to the number it was made for. Confirming compares the two, so a secret
  // cannot be used for another number.
  const secrets = new Map<string, string>();
  const number = z.string().regex(/^\+?\d{6,15}$/, 'The phone number is invalid');

  app.post('/api/v2/blockchain/rewards/verify', ({ body }) => {
    const secret = randomUUID();
    // The number is parsed before set is called, so an invalid one throws and no secret is stored.
    secrets.set(secret, z.strictObject({ number }).parse(body).number);
    return { secret };
  });
  app.post('/api/v2/blockchain/rewards/confirm', ({ viewer, body }) => {
    // The code may come as a number or as text; it is compared as text.
    const sent = z
      .strictObject({ number, code: z.coerce.string(), secret: z.string() })
      .parse(body);
    // An unknown or used secret gives undefined, which equals no number, so it ends in the same
    // refusal as a wrong code. The secret survives a refusal, and the member can try again with
    // it.
    if (secrets.get(sent.secret) !== sent.number || sent.code !== MAILED_CODE) {
      throw new Refusal(400, 'The confirmation code is wrong');
    }
    // A secret is good for one confirmation only.
    secrets.delete(sent.secret);
    // The onboarding list reads this same flag for its VerifyUniquenessStep.
    state.members.get(viewer.guid).rewards = true;
    return {};
  });
}

function addPayments(app: FastifyInstance, state: SandboxState): void {
  const { wires, members } = state;
  // Lists recurring wires that the viewer sends; those received are filtered out. Dollars go out
  // as cents, so 5 becomes 500, and tokens go out in base units.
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

  /** Who has cancelled the plan keeps it until it ends. */
  const cancelled = new Set<Guid>();
  // Cancelling changes has_subscription alone; isActive goes on following the member record.
  app.get('/api/v2/pro', ({ viewer }) => ({
    isActive: viewer.pro,
    has_subscription: viewer.pro && !cancelled.has(viewer.guid),
    expires: viewer.pro ? state.now() + 30 * 86_400 : 0,
  }));
  app.delete('/api/v2/pro', ({ viewer }) => {
    // A set, so cancelling twice is the same as cancelling once.
    cancelled.add(viewer.guid);
    return {};
  });
}

/** Where a member's dollars and Bitcoins go. */
function addPayouts(app: FastifyInstance, { payoutAccounts, btcAddresses, members }: SandboxState) {
  const url = '/api/v2/payments/stripe/connect';
  // Used for reading and for opening an account, so both answers have the same shape. The balances
  // come second and would win over account fields of the same name.
  const presentAccount = (owner: Guid) => {
    const account = payoutAccounts.get(owner);
    const { earned, unpaid } = payoutAccounts.balanceOf(owner);
    return {
      ...account,
      totalBalance: { amount: earned, currency: 'usd' },
      pendingBalance: { amount: unpaid, currency: 'usd' },
    };
  };
  app.get(url, ({ viewer }) => ({ account: presentAccount(viewer.guid) }));
  app.delete(url, ({ viewer }) => {
    payoutAccounts.close(viewer.guid);
    return {};
  });
  app.put('/api/v2/wallet/usd/account', ({ viewer, body }) => {
    // Only the country is checked. The schema is loose, so the other fields of the form are kept
    // and reach open as well.
    const form = z.looseObject({ country: z.string().length(2) }).parse(body);
    payoutAccounts.open(viewer.guid, form);
    return { account: presentAccount(viewer.guid) };
  });
  app.post(`${url}/bank`, ({ viewer, body }) => {
    const { country, accountNumber } = z
      .strictObject({
        country: z.string().length(2),
        accountNumber: z.string().min(4),
        routingNumber: z.string().optional(),
        phoneNumber: z.string().optional(),
      })
      .parse(body);
    // Of the account number the last four characters are kept, and the minimum length makes sure
    // there are four. Routing and phone numbers are accepted but not stored.
    const bankAccount = { country, last4: accountNumber.slice(-4) };
    Object.assign(payoutAccounts.get(viewer.guid), { bankAccount });
    return {};
  });
  // The net amount stays in cents, unlike the dollar sums in the earnings overview.
  app.get('/api/v2/payments/stripe/transactions', ({ viewer, present }) => ({
    transactions: payoutAccounts
      .movementsOf(viewer.guid)
      .map(({ type, cents, time_created, sender_guid }) => ({
        type,
        net: cents,
        timestamp: time_created,
        customer_user: sender_guid && present.user(members.get(sender_guid)),
      })),
  }));

  const btcUrl = '/api/v2/wallet/btc/address';
  app.get(btcUrl, ({ viewer }) => ({ address: btcAddresses.get(viewer.guid) ?? '' }));
  app.post(btcUrl, ({ viewer, body }) => {
    // Checks length and characters only: 26 to 62 letters, digits or underscores.
    const { address } = z
      .strictObject({ address: z.string().regex(/^\w{26,62}$/, 'The address is invalid') })
      .parse(body);
    btcAddresses.set(viewer.guid, address);
    return {};
  });
}

/** The processor asks its questions on a page of its own, to which a link leads once. */
function addPayoutOnboarding(app: FastifyInstance, { payoutAccounts }: SandboxState): void {
  // From each visit to the member it was made for. The pages below read no viewer, so this map is
  // how they know whose account is meant.
  const visitors = new Map<string, Guid>();
  const url = '/api/v3/payments/stripe/connect';
  app.get(`${url}/account`, ({ viewer }) => payoutAccounts.get(viewer.guid));
  app.post(`${url}/account`, ({ viewer }) => payoutAccounts.open(viewer.guid));
  app.get(`${url}/onboarding`, ({ viewer, protocol, host }) => {
    // The result is not used. The lookup stands first so that, if it throws, no visit is recorded
    // and no link goes out.
    payoutAccounts.get(viewer.guid);
    const visit = randomUUID();
    visitors.set(visit, viewer.guid);
    return { redirect_url: `${protocol}://${host}${PAYOUT_PAGE}?visit=${visit}` };
  });

  // Applied to the three routes that a browser opens directly, with the visit in the address
  // instead of a signed-in member.
  const open = { config: { access: 'none' } } as const;
  const readVisit = (query: unknown) => z.object({ visit: z.string() }).parse(query).visit;
  app.get(PAYOUT_PAGE, open, ({ query }, reply) => {
    const visit = readVisit(query);
    // Showing the page does not use the visit up, so it can be loaded again. Choosing "later"
    // leaves the visit valid too.
    if (!visitors.has(visit)) throw new Refusal(403, 'This link has expired');
    return sendPage(
      reply,
      `<h1>Where shall we send your money?</h1>
       <a href="${PAYOUT_PAGE}/answers?visit=${visit}">To my bank account</a>
       <a href="${PAYOUT_RETURN}">I will tell you later</a>`,
    );
  });
  app.get(`${PAYOUT_PAGE}/answers`, open, ({ query }, reply) => {
    const visit = readVisit(query);
    const owner = visitors.get(visit);
    if (!owner) throw new Refusal(403, 'This link has expired');
    // Removed before the account is completed, so following the link a second time ends in the 403
    // above.
    visitors.delete(visit);
    payoutAccounts.complete(owner);
    return reply.redirect(PAYOUT_RETURN);
  });
  app.get(PAYOUT_RETURN, open, (_, reply) => sendPage(reply, '<h1>You can close this page.</h1>'));
}

/**
 * Saving a card takes three calls in order: setup prepares an intent, the confirmation names it by
 * its client_secret and returns its id, and apply saves the card for the viewer by that id.
 */
function addCards(app: FastifyInstance, { cards }: SandboxState): void {
  const url = '/api/v2/payments/stripe/paymentmethods';
  app.get(url, ({ viewer }) => ({ paymentmethods: cards.of(viewer.guid) }));
  app.delete<{ Params: { id: string } }>(`${url}/:id`, ({ viewer, params }) => {
    cards.remove(viewer.guid, params.id);
    return {};
  });
  app.put('/api/v2/payments/stripe/intents/setup', ({ viewer }) => {
    // Only these two fields are passed on, whatever else the prepared intent carries.
    const { id, client_secret } = cards.prepare(viewer.guid);
    return { intent: { id, client_secret } };
  });
  app.post(`${url}/apply`, ({ viewer, body }) => {
    cards.save(viewer.guid, z.strictObject({ intent_id: z.string() }).parse(body).intent_id);
    return {};
  });

  // Stands for the processor, which no browser and no test can reach.
  const confirmation = z.strictObject({
    client_secret: z.string(),
    card: z.enum(['visa', 'mastercard', 'unpaid']),
  });
  // There is no viewer here, so the client_secret alone says which intent is meant. The body also
  // chooses the card, which lets a caller ask for 'unpaid' as well as the two ordinary ones.
  app.post('/sandbox/cards', { config: { access: 'none' } }, ({ body }) => {
    const { client_secret, card } = confirmation.parse(body);
    return { id: cards.confirm(client_secret, card).id };
  });
}
