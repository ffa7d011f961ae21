/*
 * Runs useGiftClaim against the sandbox for the cases where a claim succeeds, loses its answer,
 * comes too late or never arrives. The helper claim() issues a fresh card, lets a rival take it if
 * asked, plants the faults and presses twice. The tests then compare what the hook reports with
 * who owns the card in the sandbox.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import type { FaultRule } from '../../../sandbox/faults';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { useGiftClaim } from './useGiftClaim';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
afterEach(() => queryClient.clear());

/** Ada looks at a card, and linus may take it before she does. */
async function claim(rival: boolean, ...faults: Partial<FaultRule>[]) {
  const { giftCards, members } = sandbox.state;
  const [ada, linus, grace] = ['ada', 'linus', 'grace'].map((name) => members.lookUp(name)!.guid);
  const claimCode = sandbox.state.newGuid();
  const expiresAt = sandbox.state.now() + 1000;
  const card = giftCards.issue(grace!, { claimCode, amount: 5, productId: 'BOOST', expiresAt });
  const { result } = renderHook(() => useGiftClaim(claimCode), { wrapper: QueryProvider });
  // The hook ignores a press until it has read the card. Waiting here also means that a rival
  // claims only afterwards, so ada still sees the card as free when she presses.
  await waitFor(() => expect(result.current.card).toBeDefined());
  if (rival) giftCards.claim(linus!, claimCode);

  for (const fault of faults) {
    // The fault is spread last, so one that names its own operation replaces ClaimGiftCard, as the
    // failing read in the last test does.
    sandbox.faults.add({ path: 'api/graphql', operation: 'ClaimGiftCard', ...fault });
  }
  // Both presses start in the same act, before the first can have finished.
  await act(() => Promise.all([result.current.claim(), result.current.claim()]));
  sandbox.faults.clear();
  await waitFor(() => expect(result.current.isClaiming).toBe(false));
  return { gift: result.current, isOwn: card.claimedByGuid === ada };
}

test.each([
  ['is applied once, however often it is pressed', false, { delay: 0 }, true],
  ['is applied also if the answer is lost', false, { loseAnswer: true }, true],
  ['that somebody else has taken says so', true, { delay: 0 }, false],
  ['that somebody else has taken says so if the answer is lost', true, { loseAnswer: true }, false],
])('a gift %s', async (_, rival, fault, isClaimed) => {
  const { gift, isOwn } = await claim(rival, fault);
  expect([gift.isClaimed, isOwn]).toEqual([isClaimed, isClaimed]);
  if (isClaimed) {
    // Moves the clock past the double tap window, so that this late press is not dismissed as part
    // of the earlier ones. The hook must then ignore it because the card is already claimed, and
    // no toast may appear.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DOUBLE_TAP);
    await act(gift.claim);
    clock.mockRestore();
  }
  expect(toasts).toHaveLength(isClaimed ? 0 : 1);
  if (!isClaimed) await waitFor(() => expect(gift.card?.claimedAt).toBeTruthy());
});

test('a gift that the server has not heard of stays to be claimed', async () => {
  // Fails the read that follows a failed claim, so the hook has to go on with the card it read at
  // the start.
  const unread = { operation: 'GetGiftCardByCode', status: 503 };
  const { gift, isOwn } = await claim(false, { status: 503 }, unread);
  expect([gift.isClaimed, isOwn, gift.card?.claimedAt]).toEqual([false, false, null]);
  // A failed read counts as a failure of the screen only when there is no card to show.
  expect(gift.hasFailed).toBe(false);
  expect(toasts).toHaveLength(1);
});
