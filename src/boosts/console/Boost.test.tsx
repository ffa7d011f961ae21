/*
 * Tests the card of a single boost: what it shows for each state, and how revoking behaves. The
 * first table renders models made from plain fields. The later tests create a pending boost in the
 * sandbox, read it through the API and press Revoke, with the confirmation sheet mocked and
 * failures injected. They compare the shown status, the toasts and the sandbox's own record, which
 * must agree even if an answer is lost or the boost has changed meanwhile.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import * as sheets from '@/kit/sheets/Confirm';
import type { EntityRecord } from '@/models/entities/records';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { BoostStatus } from '../boostEnums';
import { Boost } from './Boost';
import { BoostModel } from './BoostModel';

jest.mock('@/posts/activity/Activity', () => ({ Activity: () => null }));
// An automatic mock: each test decides what the member answers.
jest.mock('@/kit/sheets/Confirm');

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const show = (boost: BoostModel) => render(<Boost boost={boost} />, { wrapper: InScreen });
/**
 * Texts appear in quotes in this JSON, so an expected '"$4"' matches that whole text and not
 * "$40".
 */
const getTexts = () => JSON.stringify(screen.toJSON());

// Some cases fail on purpose, and their reports are kept out of the log.
beforeEach(() => jest.spyOn(serviceLocator.log, 'exception').mockReturnValue());

const DAY = 86_400;
const now = () => Math.floor(Date.now() / 1000);
const cash = { payment_method: 1, payment_amount: 10, duration_days: 1 };
const tokens = { payment_method: 2, payment_amount: 500, duration_days: 5 };
const post = { guid: '1', type: 'activity' };
const results = (views: number, total_clicks = 0) => ({
  summary: { views_delivered: views, total_clicks },
});
/**
 * Approved a minute less than two days ago. A boost of 5 days then has 3 days and a minute left,
 * so the seconds that the test takes don't turn "in 3 days" into less.
 */
const approved = () => ({ boost_status: 2, approved_timestamp: now() - 2 * DAY + 60 });

// The cost shown is per thousand views: $10 for 2500 views gives $4, and 500 tokens for a million
// views give 0.5. Without any views it is $0. Months count from 0 in the Date constructor, so the
// 2 is March.
test.each<[what: string, fields: object, shows: string[], lacks: string[]]>([
  ['running', { ...tokens, ...approved() }, ['500 tokens over 5 days', 'Ends: in 3 days'], []],
  ['just approved', { ...cash, boost_status: 2 }, ['$10 over 1 days', 'Approved', '"$0"'], []],
  [
    'completed',
    {
      ...cash,
      boost_status: 9,
      created_timestamp: new Date(2024, 2, 7, 16, 5).getTime() / 1000,
      ...results(2500),
    },
    ['Completed', '2500 views', '"$4"', '3/7/24 4:05pm'],
    ['Link clicks', 'Revoke'],
  ],
  [
    'clicked',
    { ...tokens, boost_status: 9, ...results(1e6, 7) },
    ['0.5 tokens', 'Link clicks', '"7"'],
    [],
  ],
  ['waiting', { ...cash, boost_status: 1 }, ['Pending', 'Revoke'], ['Results']],
  [
    'for others',
    { boost_status: 3, rejection_reason: 1, entity: post },
    ['Boost again.'],
    ['Learn more'],
  ],
  [
    'against the rules',
    { boost_status: 3, rejection_reason: 2, entity: post },
    ['Learn more'],
    ['again'],
  ],
  ['of what is gone', { boost_status: 3, rejection_reason: 1 }, ['Rejected'], ['Reason']],
  [
    'of a blog',
    { entity: { guid: '1', type: 'object', subtype: 'blog' } },
    ['Entity object blog not supported'],
    [],
  ],
  [
    'of a group',
    { entity: { guid: '1', type: 'group', name: 'Bakers', 'members:count': 1500 } },
    ['Bakers', '1.5k members'],
    [],
  ],
])('a boost that is %s', (_, fields, shows, lacks) => {
  show(BoostModel.create({ guid: '5', ...fields }));
  for (const text of shows) expect(getTexts()).toContain(text);
  for (const text of lacks) expect(getTexts()).not.toContain(text);
});

async function makePending(): Promise<BoostModel> {
  const { boosts, members, posts } = sandbox.state;
  const { guid: ada } = members.lookUp('ada')!;
  const { guid } = boosts.create(ada, {
    entity_guid: posts.ofOwner(ada, ada)[0]!.guid,
    target_location: 1,
    target_suitability: 1,
    payment_method: 1,
    daily_bid: 10,
    duration_days: 1,
  });
  // Read back through the API, so the model is built from a record as the server sends it.
  const { boost } = await serviceLocator.api.get<{ boost: EntityRecord }>(`api/v3/boosts/${guid}`);
  return BoostModel.create(boost);
}

const REFUSED = 'Something went wrong while revoking boost';

// A lost answer still counts as revoked, because the sandbox did cancel the boost; a refusal
// leaves it pending.
test.each<
  [what: string, isSure: boolean, fault: object | undefined, status: string, toast: string[]]
>([
  ['changes their mind', false, undefined, 'Pending', []],
  ['is sure', true, undefined, 'Refund in Progress', ['You revoked your boost']],
  ['hears no answer', true, { loseAnswer: true }, 'Refund in Progress', ['You revoked your boost']],
  ['is refused', true, { status: 400 }, 'Pending', [REFUSED]],
])('a member who %s', async (_, isSure, fault, status, toast) => {
  const boost = await makePending();
  if (fault) sandbox.faults.add({ path: `api/v3/boosts/${boost.guid}/cancel`, times: 1, ...fault });
  const confirm = jest.mocked(sheets.confirm).mockResolvedValue(isSure);
  // Forgets the calls of earlier cases but keeps the answer set above, so the count below is this
  // case's own.
  confirm.mockClear();
  show(boost);
  fireEvent.press(screen.getByText('Revoke'));
  // A second press while the first is under way must not ask again.
  fireEvent.press(screen.getByText('Revoke'));
  await waitFor(() => expect(toasts).toEqual(toast));
  await screen.findByText(status);
  expect(confirm).toHaveBeenCalledTimes(1);
  const { boost_status } = sandbox.state.boosts.get(boost.guid);
  // The sandbox's record is cancelled exactly when the screen no longer says Pending.
  expect(boost_status === BoostStatus.CANCELLED).toBe(status !== 'Pending');
});

// The screen still believes the boost is pending. One that has begun can't be revoked, but one
// already refunded counts as revoked, as that is what the member wanted.
test.each([
  ['has begun', { boost_status: 2, approved_timestamp: now() }, /^Ends: /, REFUSED],
  ['was refunded', { boost_status: 5 }, 'Refund Completed', 'You revoked your boost'],
])('a boost that %s meanwhile says so', async (_, changes, text, toast) => {
  const boost = await makePending();
  jest.mocked(sheets.confirm).mockResolvedValue(true);
  show(boost);
  // Changes the sandbox's record behind the model's back, after the card has been rendered.
  Object.assign(sandbox.state.boosts.get(boost.guid), changes);
  fireEvent.press(screen.getByText('Revoke'));
  await screen.findByText(text);
  expect(screen.queryByText('Revoke')).toBeNull();
  await waitFor(() => expect(toasts).toEqual([toast]));
});

test('a boost that is taken back on one screen is so on the others', async () => {
  const boost = await makePending();
  show(boost);
  // Revokes through another create with the same guid, not through the model on screen. act lets
  // the update render before getByText, which does not wait.
  await act(() => BoostModel.create({ ...cash, guid: boost.guid }).revoke());
  screen.getByText('Refund in Progress');
});
