/*
 * Checks in four time zones that the wallet shows what the ledger holds for a day and for a month.
 * Two sets of entries, one second apart around midnight in Greenwich, go into the sandbox before
 * ada signs in. Then the page's clock is set, and the amounts on the screen tell which set was
 * used.
 */
import type { Page } from 'playwright-core';

import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

/** On both sides of midnight in Greenwich, where the days of rewards and the months of earnings begin. */
const january = {
  time: '2024-01-31T23:59:59Z',
  day: '2024-01-31',
  dayBefore: '2024-01-30',
  month: '01-2024',
  reward: 1.5,
  tokens: 3.25,
  dollars: 7.5,
};
/**
 * Its amounts all differ from those of January, so a mix-up of the two shows on the screen.
 */
const february = {
  time: '2024-02-01T00:00:00Z',
  day: '2024-02-01',
  dayBefore: '2024-01-31',
  month: '02-2024',
  reward: 2.25,
  tokens: 4.5,
  dollars: 0.3,
};

async function chooseDay(page: Page, day: string) {
  await page.getByRole('button', { name: /^Date / }).click();
  await page.getByTestId(`day-${day}`).click();
}

// The day follows Greenwich, the month the member's own calendar. At 06:00Z on 1 February it is
// still 20:00 on 31 January in Honolulu: today's reward is February's 2.25, but the month on show
// is 01-2024. In Sydney it is the other way round: 21:00Z on 31 January is already the morning of
// 1 February there.
it.each`
  zone                  | time                      | today       | month
  ${'Pacific/Honolulu'} | ${'2024-02-01T06:00:00Z'} | ${february} | ${january}
  ${'America/New_York'} | ${'2024-02-01T02:00:00Z'} | ${february} | ${january}
  ${'Europe/London'}    | ${'2024-01-31T23:30:00Z'} | ${january}  | ${january}
  ${'Australia/Sydney'} | ${'2024-01-31T21:00:00Z'} | ${january}  | ${february}
`(
  'shows in $zone, at the end of January, what the ledger has for the day and the month',
  async ({ zone, time, today, month }) => {
    const { page, sandbox } = await openApp({}, { timezoneId: zone });
    const { state } = sandbox;
    const ada = state.members.lookUp('ada')!.guid;
    const hana = state.members.lookUp('hana')!.guid;
    for (const { time: gained, reward, tokens, dollars } of [january, february]) {
      // The ledger counts in seconds, JavaScript in milliseconds: February's entries get
      // 1706745600, January's one less.
      const time_created = Date.parse(gained) / 1000;
      const guid = state.newGuid();
      state.tokenLedger.add({
        guid,
        member_guid: ada,
        type: 'engagement',
        amount: reward,
        time_created,
      });
      const tip = { sender_guid: hana, receiver_guid: ada, recurring: false, time_created };
      state.wires.add({ ...tip, guid: state.newGuid(), method: 'offchain', amount: tokens });
      state.wires.add({ ...tip, guid: state.newGuid(), method: 'usd', amount: dollars });
    }
    await submitLogin(page);
    await page.getByTestId('ComposeButton').waitFor();
    // Only the date stands still from here on; timers run on, so the app can still load and wait.
    await page.clock.setFixedTime(time);
    await page.getByRole('button', { name: 'Menu' }).first().click();
    await page.getByText('Wallet', { exact: true }).click();
    await page.getByText('Today’s estimate').waitFor();
    // The other day is answered last.
    sandbox.faults.add({ path: 'api/v3/rewards/', delay: 2000, times: 1 });
    await chooseDay(page, today.dayBefore);
    await chooseDay(page, today.day);
    await page.getByText('Today’s estimate').waitFor();
    await page.getByText(`${today.reward} tokens`, { exact: true }).first().waitFor();

    await page.getByRole('tab', { name: 'Earnings' }).click();
    await page.getByText(month.month).waitFor();
    await page.getByText(`${month.tokens} tokens`, { exact: true }).waitFor();
    await page.getByRole('tab', { name: 'Balance' }).click();
    // Rounding removes the traces of binary fractions, and Number the zeros at the end: "3.750000"
    // becomes 3.75.
    const balance = Number(state.tokenLedger.balance(ada).toFixed(6));
    await page.getByText(String(balance), { exact: true }).first().waitFor();

    await page.getByTestId('WalletScreen:cash').click();
    await page.getByRole('tab', { name: 'Earnings' }).click();
    await page.getByText(month.month).waitFor();
    await page.getByText(`$${month.dollars}`, { exact: true }).waitFor();
  },
);
