/*
 * Adds promoted posts, channels and groups in different stages to the sample network. Each row is
 * created through the state like a new boost, then overwritten with the status, times and figures
 * of its stage. The posts must be added first, because their keys are looked up here.
 */
import type { Boost } from './records';
import type { SampleNetwork } from './SampleNetwork';

const DAY = 86_400;
const PENDING = 1;
const APPROVED = 2;
const REJECTED = 3;
const COMPLETED = 9;

/** What is promoted: the key of a post, or the name of a channel or group. */
const boosts: [
  what: string,
  by: string,
  status: number,
  days: number,
  more?: Partial<Boost> & { key?: string },
][] = [
  [
    'donuts',
    'mateo',
    APPROVED,
    1,
    { goal: 4, goal_button_text: 8, goal_button_url: 'https://example.com/lemon' },
  ],
  ['poster', 'repaircafe', APPROVED, 2, { goal: 3, goal_button_text: 3 }],
  ['nocturne', 'kofi', APPROVED, 2, { goal: 3, goal_button_text: 1 }],
  [
    'flight',
    'ines',
    APPROVED,
    3,
    { goal: 4, goal_button_text: 4, goal_button_url: 'https://example.com/prints' },
  ],
  ['yarn', 'hana', APPROVED, 4],
  ['hana', 'hana', APPROVED, 2, { target_location: 2 }],
  ['Night Sky Watchers', 'grace', APPROVED, 5, { target_location: 2 }],
  ['map', 'ada', APPROVED, 1, { goal: 1, key: 'running boost' }],
  ['ridge', 'ada', PENDING, 0.1, { payment_method: 2, daily_bid: 5 }],
  ['map-link', 'ada', REJECTED, 12, { rejection_reason: 1, key: 'rejected boost' }],
  [
    'map',
    'ada',
    COMPLETED,
    40,
    {
      goal: 4,
      goal_button_text: 4,
      goal_button_url: 'https://example.com/benches',
      key: 'completed boost',
    },
  ],
  ['ada', 'ada', COMPLETED, 60, { target_location: 2 }],
];

export function addBoosts(network: SampleNetwork): void {
  const { state } = network;
  boosts.forEach(([what, by, status, days, { key, ...more } = {}], index) => {
    // Fractions work: 0.1 days is 8640 seconds ago.
    const created = state.now() - Math.round(days * DAY);
    const isShown = status === APPROVED || status === COMPLETED;
    // The row number varies the figures, so moving a row changes them. The first row, one day old,
    // gets 1730 + 211 = 1941 views.
    const views = isShown ? Math.round(days * 1730 + 211 * (index + 1)) : 0;
    const boost = state.boosts.create(network.member(by), {
      entity_guid: network.entity(what),
      target_location: 1,
      target_suitability: 1,
      payment_method: 1,
      daily_bid: 10,
      duration_days: status === COMPLETED ? 5 : 7,
      ...more,
    });
    // Done after create, on the record it returned, since these values describe a later stage.
    // With a button link, 1941 views give 84 clicks.
    Object.assign(boost, {
      boost_status: status,
      created_timestamp: created,
      approved_timestamp: isShown ? created + 3600 : null,
      rejection_reason: more.rejection_reason ?? null,
      views_delivered: views,
      total_clicks: more.goal_button_url ? Math.round(views / 23) : 0,
    } satisfies Partial<Boost>);
    // Registers the boost itself, so that other samples can refer to it and not just to what it
    // promotes.
    if (key) network.name(key, boost.guid);
  });
}
