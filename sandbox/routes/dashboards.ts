/*
 * Works out figures over time from the state on each request and stores none of them. A metric
 * yields gains, which are dated amounts; the dashboard route picks the metric, the timespan and
 * the filters, collects the gains and adds them up in equal buckets of time. The trending route
 * goes another way and ranks posts, owners and containers by the views of recent posts.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Activity, Guid, Seconds } from '../data/records';
import { optionalText } from '../pages';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';

/** What came in at a time: a view, a vote, a payment. */
interface Gain {
  time_created: Seconds;
  amount: number;
}

/** The chosen option of each filter, by their ids. */
type Choices = Partial<Record<string, string>>;

/**
 * The ids in filters are the keys under which gains functions find the choice, so the two must be
 * changed together.
 */
interface Dashboard {
  /** The first is shown unless another is asked for. */
  metrics: { id: string; label: string; gains: (viewer: Guid, chosen: Choices) => Gain[] }[];
  filters?: { id: string; options: { id: string; label: string }[] }[];
}

const VIEWS = ['total', 'organic', 'single'] as const;
type Views = Record<(typeof VIEWS)[number], number>;

const DAY = 86_400;

/**
 * The number of buckets and their length in seconds set how far back a chart goes; the year is 52
 * weeks, or 364 days.
 */
const TIMESPANS = [
  { id: '7d', label: 'Last 7 days', step: DAY, count: 7 },
  { id: '30d', label: 'Last 30 days', step: DAY, count: 30 },
  { id: '1y', label: 'Last 12 months', step: 7 * DAY, count: 52 },
];

const channel = {
  id: 'channel',
  options: [
    { id: 'self', label: 'My channel' },
    { id: 'all', label: 'All channels' },
  ],
};
const viewType = {
  id: 'view_type',
  options: [
    { id: 'total', label: 'All views' },
    { id: 'organic', label: 'Organic' },
  ],
};

const choice = z.object({ timespan: z.string(), metric: z.string(), filter: optionalText });

/** How a channel and the whole network are doing, over time. */
export function addDashboardRoutes(app: FastifyInstance, state: SandboxState): void {
  const { boosts, comments, payoutAccounts, posts, tokenLedger } = state;

  // With 800 impressions and 300 views delivered by boosts, this gives total 800, organic 500 and
  // single 100. Organic stops at 0 if boosts delivered more than the post counts.
  const viewsOf = ({ guid, impressions }: Activity): Views => {
    const paid = boosts
      .all()
      .reduce((sum, boost) => sum + (boost.entity_guid === guid ? boost.views_delivered : 0), 0);
    // One in eight opens what they are shown.
    return {
      total: impressions,
      organic: Math.max(0, impressions - paid),
      single: Math.round(impressions / 8),
    };
  };

  // Turns a function for one post into one for a whole metric. Unless all channels are chosen,
  // only the viewer's own posts count, which is also the case when no filter is sent.
  const ofPosts =
    (gainsOf: (post: Activity, chosen: Choices) => Gain[]) => (viewer: Guid, chosen: Choices) =>
      posts
        .all()
        .filter(({ owner_guid }) => chosen.channel === 'all' || owner_guid === viewer)
        .flatMap((post) => gainsOf(post, chosen));
  /** Half of it comes on the first day, and half of the rest on each day after. */
  const spread = ({ time_created }: Activity, total: number): Gain[] => {
    const gains: Gain[] = [];
    // A total of 10 on a post two and a half days old gives 5, 3 and 2. Once the next day would
    // lie in the future the rest goes in one piece, so the gains add up to the total. Rounding up
    // takes at least 1 each time, so the loop ends; a total of 0 gives no gains.
    for (let rest = total, time = time_created; rest > 0; time += DAY) {
      const amount = time + DAY > state.now() ? rest : Math.ceil(rest / 2);
      gains.push({ time_created: time, amount });
      rest -= amount;
    }
    return gains;
  };
  const one = ({ time_created }: { time_created: Seconds }): Gain => ({ time_created, amount: 1 });

  const dashboards: Partial<Record<string, Dashboard>> = {
    traffic: {
      metrics: [
        {
          id: 'page_views',
          label: 'Page Views',
          gains: ofPosts((post) => spread(post, viewsOf(post).single)),
        },
        {
          id: 'views',
          label: 'Views',
          gains: ofPosts((post, { view_type }) =>
            spread(post, viewsOf(post)[view_type === 'organic' ? 'organic' : 'total']),
          ),
        },
      ],
      filters: [channel, viewType],
    },
    engagement: {
      metrics: [
        {
          id: 'votes_up',
          label: 'Upvotes',
          gains: ofPosts((post) => spread(post, post.votes.up.length + post.votes.crowd.up)),
        },
        {
          id: 'comments',
          label: 'Comments',
          gains: ofPosts(({ guid }) =>
            comments
              .all()
              .filter(({ entity_guid }) => entity_guid === comments.threadOf(guid))
              .map(one),
          ),
        },
        {
          id: 'revelms',
          label: 'Revelms',
          gains: ofPosts(({ guid }) => posts.revelmsOf(guid).map(one)),
        },
      ],
      filters: [channel],
    },
    earnings: {
      metrics: [
        {
          id: 'earnings_total',
          label: 'Tokens Earned',
          // Ledger entries already have the shape of a gain; those that aren't positive are left
          // out.
          gains: (viewer) => tokenLedger.of(viewer).filter(({ amount }) => amount > 0),
        },
        {
          id: 'earnings_cash',
          label: 'Cash Earned',
          // Payouts are left out, and cents become whole units: 1250 gives 12.5.
          gains: (viewer) =>
            payoutAccounts
              .movementsOf(viewer)
              .flatMap(({ type, cents, time_created }) =>
                type === 'payout' ? [] : { time_created, amount: cents / 100 },
              ),
        },
      ],
    },
  };

  app.get<{ Params: { id: string } }>(
    '/api/v2/analytics/dashboards/:id',
    ({ viewer, params, query }) => {
      const dashboard = dashboards[params.id];
      const { metric, timespan, filter } = choice.parse(query);
      const span = TIMESPANS.find(({ id }) => id === timespan);
      const shown = dashboard?.metrics.find(({ id }) => id === metric);
      // An unknown dashboard, timespan or metric gets the same refusal, before gains are worked
      // out.
      if (!dashboard || !span || !shown) throw new Refusal(404, 'There are no such figures');
      const { filters = [], metrics } = dashboard;
      const gains = shown.gains(viewer.guid, readChoices(filter, filters));
      return {
        dashboard: {
          category: params.id,
          timespan,
          timespans: TIMESPANS.map(({ id, label }) => ({ id, label })),
          metric,
          metrics: metrics.map(({ id, label }) => ({
            id,
            label,
            // Only what is looked at is worked out.
            visualisation:
              id === metric ? { segments: [{ buckets: sumUp(gains, span, state.now()) }] } : null,
          })),
          ...(dashboard.filters && { filters }),
        },
      };
    },
  );

  app.get('/api/v2/analytics/dashboards/trending', ({ viewer, present }) => {
    const since = state.now() - 30 * DAY;
    const recent = posts.feed(viewer.guid, (post) => !post.is_revelm && post.time_created >= since);
    const rank = (subjectOf: (post: Activity) => Guid | null, most: number) => {
      const sums = new Map<Guid, Views>();
      for (const post of recent) {
        const subject = subjectOf(post);
        if (!subject) continue;
        const views = viewsOf(post);
        const sum = sums.get(subject) ?? { total: 0, organic: 0, single: 0 };
        for (const kind of VIEWS) sum[kind] += views[kind];
        sums.set(subject, sum);
      }
      return [...sums].sort(([, a], [, b]) => b.total - a.total).slice(0, most);
    };
    // The three rankings are cut separately and then sorted together, so up to 28 rows of
    // different kinds are mixed by total views.
    const buckets = [
      ...rank(({ guid }) => guid, 20),
      ...rank(({ owner_guid }) => owner_guid, 5),
      ...rank(({ container_guid }) => container_guid, 3),
    ]
      .sort(([, a], [, b]) => b.total - a.total)
      .map(([key, views]) => ({
        key,
        values: {
          entity: present.entity(key),
          ...Object.fromEntries(VIEWS.map((kind) => [`views::${kind}`, views[kind]])),
        },
      }));
    const metric = { id: 'views', label: 'Views', visualisation: { buckets } };
    return { dashboard: { category: 'trending', metric: 'views', metrics: [metric] } };
  });
}

/**
 * The text 'channel::all,view_type::organic' becomes { channel: 'all', view_type: 'organic' }. A
 * pair that the dashboard doesn't offer is refused, and if an id comes twice the last one counts.
 */
function readChoices(text = '', filters: NonNullable<Dashboard['filters']>): Choices {
  const chosen = text ? text.split(',').map((part) => part.split('::')) : [];
  for (const [id, option] of chosen) {
    const filter = filters.find((each) => each.id === id);
    if (!filter?.options.some((each) => each.id === option)) {
      throw new Refusal(400, `There is no filter ${id}::${option}`);
    }
  }
  return Object.fromEntries(chosen) as Choices;
}

/** The last of the days, or weeks, ends now. */
function sumUp(gains: Gain[], { step, count }: (typeof TIMESPANS)[number], now: Seconds) {
  // The last bucket is dated now and the first count - 1 steps before; dates are in milliseconds.
  const buckets = Array.from({ length: count }, (_, index) => ({
    date: (now - (count - index - 1) * step) * 1000,
    value: 0,
  }));
  for (const { time_created, amount } of gains) {
    // For seven days, a gain from 2.5 days ago goes to bucket 7 - 1 - 2 = 4. Gains that are too
    // old or lie in the future fall outside the array and are skipped.
    const bucket = buckets[count - 1 - Math.floor((now - time_created) / step)];
    // Rounding to six places keeps sums of fractions tidy: 0.1 + 0.2 gives 0.3.
    if (bucket) bucket.value = Number((bucket.value + amount).toFixed(6));
  }
  return buckets;
}
