/*
 * Renders the rewards of a day from a real store whose requests the sandbox answers. `show` sets
 * the answers, loads the store and renders, in that order, and `open` then presses a section's
 * header. The tests cover the figures in each section, an answer with parts left out, and the
 * difference between an empty day and a failed request.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { createStores } from '@/models/stores/createStores';
import { InScreen } from '../../../../testing/InScreen';
import { sandboxFor } from '../../../../testing/sandboxFor';
import { createTokensTabStore } from '../../createTokensTabStore';
import { createWalletStore } from '../../createWalletStore';
import { TokensRewards } from './TokensRewards';

const sandbox = sandboxFor('ada');
const { wallet } = createStores({ wallet: createWalletStore }).stores;
const REWARDS = 'api/v3/rewards/';

/**
 * The numbers agree with each other: 1235 is half of 2470, and 12.5 is half of 25.
 */
const engagement = {
  reward_type: 'engagement',
  score: 1235,
  multiplier: 2,
  share_pct: 0.5,
  token_amount: '12.5',
  global_summary: { score: 2470, token_amount: '25' },
};
const holding = { ...engagement, reward_type: 'holding', multiplier: 1.5, token_amount: '3' };
/**
 * A multiplier of 0 would mean negative days, so the test below expects "0 / 365 days".
 */
const liquidity = { ...engagement, reward_type: 'liquidity', multiplier: 0, token_amount: '4' };

async function show(rewards: object, positions?: object) {
  sandbox.faults.add({ path: REWARDS, status: 200, body: { ...rewards } });
  if (positions) {
    const path = 'api/v3/blockchain/liquidity-positions';
    sandbox.faults.add({ path, status: 200, body: { ...positions } });
  }
  const store = createTokensTabStore(wallet);
  // Both loads finish before the first render, so the tests can look for texts without waiting.
  await Promise.all([store.loadRewards(new Date()), store.loadLiquidityPositions()]);
  render(<TokensRewards store={store} />, { wrapper: InScreen });
}

const open = (section: string) => fireEvent.press(screen.getByRole('button', { name: section }));

test('each category tells what it was for, one at a time', async () => {
  await show(
    { total: { daily: '19.5' }, engagement, holding, liquidity },
    {
      provided_liquidity: { USD: '200' },
      current_liquidity: { USD: 190 },
      yield_liquidity: { USD: '-10' },
    },
  );
  screen.getByText('19.5 tokens');
  screen.getByText('12.5 tokens');
  // Holding has no amount in its header, unlike the other two.
  expect(screen.queryByText('3 tokens')).toBeNull();

  open('Engagement');
  screen.getByText('50%');
  screen.getByText('12.5 (50% of 25)');
  screen.getByText('1,235 points (617.5 x 2)');
  screen.getByText('Votes');
  screen.getByText('Core');

  open('Holding');
  // Opening one section has closed the one before.
  expect(screen.queryByText('Core')).toBeNull();
  screen.getByText('91.25 / 365 days');

  open('Liquidity');
  for (const text of ['$200', '$190 ', ' $-10', '-5%', '0 / 365 days']) screen.getByText(text);
  open('Liquidity');
  expect(screen.queryByText('$200')).toBeNull();
  screen.getByText('Daily metrics are updated every day at 12:00 AM UTC');
});

test('what the server leaves out takes nothing else with it', async () => {
  // The category has nothing but its type, and the section must still open and show zeros.
  await show({ total: { daily: 1 }, liquidity: { reward_type: 'liquidity' } });
  expect(screen.queryByText('Engagement')).toBeNull();
  open('Liquidity');
  screen.getByText('0 (0% of 0)');
});

test('a day without rewards is no failure, and a failure is not a day without rewards', async () => {
  await show({});
  screen.getByText('Nothing to show');
  screen.unmount();
  // The empty answer must go first, or it could still answer the requests of the second half.
  sandbox.faults.clear();

  const store = createTokensTabStore(wallet);
  // It fails just once, so that "Try again" gets the sandbox's ordinary answer.
  sandbox.faults.add({ path: REWARDS, status: 500, times: 1 });
  await store.loadRewards(new Date());
  render(<TokensRewards store={store} />, { wrapper: InScreen });
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await screen.findByText('Engagement');
  screen.getByText('Today’s estimate');
});
