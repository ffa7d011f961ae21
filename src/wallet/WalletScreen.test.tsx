/*
 * Runs the wallet screen against a sandbox whose state the tests read and change. Most expected
 * figures are not written down but computed from the sandbox's own records, with the formatter
 * that the app uses. Faults added to the sandbox delay or fail chosen requests, which brings about
 * races and retries on purpose. The tests cover credits that come back, late answers to older
 * choices, and payments that arrive while the wallet is open.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import dayjs, { type Dayjs } from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { RefreshControl } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { number } from '@/foundation/text/number';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import type { TokenMovement } from '../../sandbox/state/TokenLedger';
import { renderOnStack } from '../../testing/renderOnStack';
import { sandboxFor } from '../../testing/sandboxFor';
import { signIn } from '../../testing/signIn';
import { watchAnswers } from '../../testing/watchAnswers';
import { toMonth } from './earnings/months';
import { WalletScreen } from './WalletScreen';

const sandbox = sandboxFor('ada');
const { session } = serviceLocator;
const waitForAnswers = watchAnswers();

const Wallet = (props: RouteScreenProps<'Wallet'>) => (
  <QueryProvider>
    <StoresProvider>
      <WalletOfAccount {...props} />
    </StoresProvider>
  </QueryProvider>
);
/** The screens of an account go with it, as in the app. */
const WalletOfAccount = observer(function WalletOfAccount(props: RouteScreenProps<'Wallet'>) {
  return session.userLoggedIn && !session.switchingAccount ? <WalletScreen {...props} /> : null;
});

/** The sooner something is asked for, the later it is answered. */
function answerInReverse(path: string) {
  // Each delay is used once, so two requests in a row are answered in the opposite order. A screen
  // that kept whatever arrived last would end up with the older figure.
  for (const delay of [900, 450]) sandbox.faults.add({ path, delay, times: 1 });
}

/** As the wallet writes it, to the last digit that the ledger keeps. */
const inTokens = (amounts: number[]) => {
  // Adding whole millionths avoids the drift of fractions: 0.1 and 0.2 become 100000 and 200000,
  // and their sum is exactly 0.3 again.
  const millionths = amounts.reduce((sum, amount) => sum + Math.round(amount * 1e6), 0);
  return `${number(millionths / 1e6, 0, 2)} tokens`;
};

function ledgerOf(name: string) {
  const { members, tokenLedger } = sandbox.state;
  const guid = members.lookUp(name)!.guid;
  const sumOf = (movements: TokenMovement[]) => inTokens(movements.map(({ amount }) => amount));
  const during = (time: Dayjs, unit: 'day' | 'month', contract: TokenMovement['contract']) =>
    tokenLedger
      .of(guid)
      .filter(
        (each) =>
          each.contract === contract && dayjs.unix(each.time_created).utc().isSame(time, unit),
      );
  return {
    guid,
    // These are functions, so each call counts what the ledger holds by then, including tips sent
    // after the lookup.
    balance: () => sumOf(tokenLedger.of(guid)),
    rewards: (day: Dayjs) => sumOf(during(day, 'day', 'offchain:reward')),
    // Tips that the member has sent are negative in the ledger and don't count as earned.
    tips: (month: Dayjs) =>
      sumOf(during(month, 'month', 'offchain:wire').filter(({ amount }) => amount > 0)),
  };
}

async function press(role: string, name: string | RegExp) {
  const element = await screen.findByRole(role, { name });
  // The promise makes act asynchronous, so work queued by the press gets a chance to run before
  // the test goes on.
  await act(() => Promise.resolve(fireEvent.press(element)));
}

/** In the open sheet, which is still there for another choice right after this one. */
function chooseMonth(month: Dayjs) {
  // In January the month before lies in another year, which has to be opened first. If no button
  // bears the year, the step is skipped.
  const otherYear = screen.queryByRole('button', { name: month.format('YYYY') });
  if (otherYear) fireEvent.press(otherYear);
  fireEvent.press(screen.getByRole('button', { name: month.format('MMMM YYYY') }));
}

test('credits are not missing for good when their first look-up has failed', async () => {
  const operation = 'GetGiftCardBalances';
  // Only the first look-up fails, so the tab can appear only if the wallet asks again.
  sandbox.faults.add({ path: 'api/graphql', operation, status: 500, times: 1 });
  renderOnStack(Wallet);
  await screen.findByRole('tab', { name: 'Credits' });
});

test('whoever left the credits finds them again, with no other tab before', async () => {
  // Replaced by the state setter on the first render, which lets the test remove the screen from
  // outside. The stores stay mounted around it, and with them the tab that was chosen.
  let leave = (_hasLeft: boolean): void => undefined;
  renderOnStack((props: RouteScreenProps<'Wallet'>) => {
    const [hasLeft, setLeft] = useState(false);
    leave = setLeft;
    return (
      <QueryProvider>
        <StoresProvider>{!hasLeft && <WalletScreen {...props} />}</StoresProvider>
      </QueryProvider>
    );
  });
  await press('tab', 'Credits');
  await screen.findByText('Gift Balance');
  const comeBack = async () => {
    // With the balance still cached the tab would be back at once, and waiting for it would go
    // untested.
    act(() => leave(true));
    // What nobody uses any more is forgotten a moment later.
    await waitFor(() => expect(queryClient.getQueryCache().getAll()).toEqual([]));
    act(() => leave(false));
  };
  await comeBack();
  // The chosen tab is still the credits and their balance is unknown, so the screen waits and
  // doesn't fall back to the first tab, where Rewards would show.
  expect(screen.queryByRole('tab', { name: 'Rewards' })).toBeNull();
  await screen.findByText('Gift Balance');

  // Whoever has begun to read something else meanwhile is not taken away from it.
  const operation = 'GetGiftCardBalances';
  // This time the failed look-up does make the wallet fall back to the tokens. When Credits
  // returns after a retry, Rewards must still be open.
  sandbox.faults.add({ path: 'api/graphql', operation, status: 500, times: 1 });
  await comeBack();
  await screen.findByRole('tab', { name: 'Rewards' });
  await screen.findByRole('tab', { name: 'Credits' });
  expect(screen.getByRole('tab', { name: 'Rewards' })).toBeOnTheScreen();
});

test('the figures are those of the day, month and account chosen last, whatever is answered first', async () => {
  // Days are those of Greenwich, months those of the member.
  const today = dayjs.utc();
  const thisMonth = dayjs.utc(toMonth(new Date()));
  const lastMonth = thisMonth.subtract(1, 'month');
  const [ada, hana] = [ledgerOf('ada'), ledgerOf('hana')];
  const tip = (receiver_guid: string, amount: number, time: Dayjs) =>
    sandbox.state.wires.add({
      guid: sandbox.state.newGuid(),
      sender_guid: ledgerOf('kofi').guid,
      receiver_guid,
      method: 'offchain',
      amount,
      recurring: false,
      time_created: time.unix(),
    });
  // These two tips are one second apart, on either side of the turn of the month. Their amounts
  // differ, so one counted in the wrong month changes the sum.
  tip(ada.guid, 1.25, lastMonth.endOf('month'));
  tip(ada.guid, 2.5, thisMonth.startOf('month'));
  tip(hana.guid, 0.75, thisMonth.startOf('month'));

  renderOnStack(Wallet);
  await waitForAnswers();
  within(screen.getByTestId('TokenTopBar:balance')).getByText(ada.balance());
  // The same amount may stand in more than one place, hence all matches are accepted here, while
  // the balance is sought in the top bar alone.
  screen.getAllByText(ada.rewards(today));

  answerInReverse('api/v3/rewards/');
  await press('button', 'Date Today');
  const before = today.subtract(1, 'month');
  await press('button', before.format('MMMM YYYY'));
  // The days are picked without waiting in between, and only the figure of the 22nd may remain.
  // Every month has these dates, so the test works on any day of the year.
  for (const date of [20, 21, 22]) {
    fireEvent.press(screen.getByTestId(`day-${before.format('YYYY-MM')}-${date}`));
  }
  await waitForAnswers();
  screen.getAllByText(ada.rewards(before.date(22)));

  await press('tab', 'Earnings');
  await waitForAnswers();
  answerInReverse('api/v3/monetization/earnings/overview');
  await press('button', /^Month /);
  // This month is asked for last and answered first; the late answer for last month must not
  // replace it.
  for (const month of [lastMonth, thisMonth]) chooseMonth(month);
  await waitForAnswers();
  screen.getByText(ada.tips(thisMonth));

  // Ada's request is still under way when the account changes. Its answer comes late and must not
  // show up in Hana's wallet.
  answerInReverse('api/v3/monetization/earnings/overview');
  await press('button', /^Month /);
  chooseMonth(lastMonth);
  await act(() => signIn('hana'));
  await waitForAnswers();
  within(screen.getByTestId('TokenTopBar:balance')).getByText(hana.balance());
  await press('tab', 'Earnings');
  await waitForAnswers();
  screen.getByText(hana.tips(thisMonth));
});

test('what comes in while the wallet is open counts as soon as it is listed', async () => {
  const { members, payoutAccounts, wires } = sandbox.state;
  const mateo = ledgerOf('mateo');
  const kofi = members.lookUp('kofi')!.guid;
  const tip = (method: 'offchain' | 'usd') =>
    wires.send(kofi, mateo.guid, { method, amount: 1.5, recurring: false });
  const pull = () => act(() => fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh'));
  const findBalance = () =>
    within(screen.getByTestId('TokenTopBar:balance')).findByText(mateo.balance());
  const findUnpaid = () => {
    // The unpaid sum is kept in hundredths: 150 becomes 1.5 before it is formatted.
    const unpaid = number(payoutAccounts.balanceOf(mateo.guid).unpaid / 100, 0, 2);
    return screen.findByRole('button', { name: new RegExp(`^Unpaid ${unpaid}`) });
  };
  await act(() => signIn('mateo'));
  renderOnStack(Wallet);
  await waitForAnswers();

  // The tip comes after the first load, so the balance on screen is already out of date. Opening a
  // tab has to renew it together with the earnings.
  tip('offchain');
  await press('tab', 'Earnings');
  await findBalance();
  await screen.findByText(mateo.tips(dayjs.utc()));
  await press('tab', 'Transactions');
  // No tab is opened after this tip, so the pull has to bring the new balance.
  tip('offchain');
  pull();
  await findBalance();

  // The same two ways, opening a tab and pulling, are now tried for dollars, which count towards
  // the unpaid sum.
  tip('usd');
  await press('tab', 'Cash');
  await findUnpaid();
  await press('tab', 'Transactions');
  tip('usd');
  pull();
  await findUnpaid();
});
