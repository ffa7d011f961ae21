/*
 * Follows gift cards through the wallet: claiming one, and reading what they have paid for in both
 * orders. Expected balances and amounts are worked out from the sandbox's own cards, so the walks
 * do not depend on fixed sums. Spendings are entered on the server before the login, and the
 * screen is then compared with them or watched for rows that jump.
 */
import { devices, type Page } from 'playwright-core';

import type { Sandbox } from '../sandbox/server';
import { balanceOf, sumOf } from '../sandbox/state/GiftCards';
import { openApp } from './openApp';
import { submitLogin } from './submitLogin';

const cardsOf = ({ state: { giftCards, members } }: Sandbox) =>
  giftCards.usable(members.lookUp('ada')!.guid);

/**
 * Needs the wallet to be open. The sum is taken at the time of the call, so a card claimed just
 * before is counted.
 */
async function expectCredits(page: Page, sandbox: Sandbox) {
  await page.getByTestId('WalletScreen:credits').click();
  const balance = sumOf(cardsOf(sandbox).map(balanceOf));
  await page.getByRole('heading', { name: `$${balance}`, exact: true }).waitFor();
}

it('puts a gift into the wallet, also if the answer is lost', async () => {
  const { page, sandbox } = await openApp();
  await submitLogin(page);
  const countBefore = cardsOf(sandbox).length;
  await page.getByTestId('Notifications tab button').click();
  await page.getByRole('button', { name: 'Claim Gift' }).click();
  // Not limited by a number of times, so a repeated claim loses its answer as well.
  sandbox.faults.add({ path: 'api/graphql', operation: 'ClaimGiftCard', loseAnswer: true });
  await page.getByRole('button', { name: 'Apply to your account' }).click();
  await page.getByText('Gift claimed').waitFor();
  // Exactly one more: claiming again after a lost answer must not add a second card.
  expect(cardsOf(sandbox)).toHaveLength(countBefore + 1);
  await page.getByText('view your balances').click();
  await expectCredits(page, sandbox);
});

it('tells on a tablet, too, what a gift card has paid for', async () => {
  const { page, sandbox } = await openApp({}, devices['iPad Mini']);
  const [card] = cardsOf(sandbox);
  // Spends 0.25, 0.5 and 0.75. The amounts differ, so that their order can be read from the
  // screen.
  for (let dollars = 1; dollars <= 3; dollars++) {
    sandbox.state.giftCards.spend(card!.claimedByGuid!, dollars / 4, '1');
  }
  await submitLogin(page);
  await page.getByRole('button', { name: 'Wallet' }).click();
  await expectCredits(page, sandbox);
  await page.getByText('View Transactions').first().click();
  const amounts = page.getByText(/^[\d.]+$/).filter({ visible: true });
  const expectAmounts = async (expected: number[]) => {
    // nth counts from zero, so this waits until as many amounts are there as are expected.
    await amounts.nth(expected.length - 1).waitFor();
    // The list takes its rows again for others, so they stand in any order on the page.
    const fromAbove = amounts.evaluateAll((texts) =>
      texts
        .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
        .map(({ textContent }) => Number(textContent)),
    );
    await expect(fromAbove).resolves.toEqual(expected);
  };
  // The card keeps its oldest transaction first. Spendings may be held as negative amounts while
  // the screen shows none, hence abs. map has made a new array, so reverse leaves the card alone.
  const newestFirst = card!.transactions.map(({ amount }) => Math.abs(amount)).reverse();
  await expectAmounts(newestFirst);
  await page.getByRole('button', { name: 'Sort' }).click();
  await page.getByRole('radio', { name: 'Oldest to Newest' }).click();
  // The sheet has gone, and the header names the other order.
  await page.getByText('Newest to Oldest').first().waitFor({ state: 'detached' });
  await expectAmounts(newestFirst.toReversed());
});

it('keeps the row in view of whoever reads the oldest first, while older ones come in above', async () => {
  const { page, sandbox } = await openApp();
  const owner = sandbox.state.members.lookUp('ada')!.guid;
  // Sixty amounts from 0.001 to 0.06 fill more than one load, and the newest can be told by its
  // 0.06.
  for (let spent = 1; spent <= 60; spent++) {
    sandbox.state.giftCards.spend(owner, spent / 1000, '1');
  }
  await submitLogin(page);
  await page.getByRole('button', { name: 'Menu' }).first().click();
  await page.getByText('Wallet', { exact: true }).click();
  await page.getByTestId('WalletScreen:credits').click();
  await page.getByText('View Transactions').first().click();
  await page.getByRole('button', { name: 'Sort' }).click();
  await page.getByRole('radio', { name: 'Oldest to Newest' }).click();
  await page.getByText('Newest to Oldest').first().waitFor({ state: 'detached' });

  // Set only now that the first rows are there, so that it is the loading of further ones that
  // fails.
  sandbox.faults.add({
    path: 'api/graphql',
    operation: 'GetGiftCardTransactionsLedger',
    drop: true,
  });
  const retry = page.getByRole('button', { name: 'Try again' });
  // The wheel turns what lies under the pointer, so the pointer has to be over the list.
  await page.mouse.move(200, 600);
  while (!(await retry.count())) await page.mouse.wheel(0, 300);
  await retry.scrollIntoViewIfNeeded();
  const newest = page.getByText('0.06', { exact: true });
  // A row that is no longer in the page has no box. It counts as infinitely far down, and so as
  // out of view.
  const isInView = async () => ((await newest.boundingBox())?.y ?? Infinity) < 844;
  // The row has to be in view beforehand, or the same check at the end would say nothing about a
  // jump.
  expect(await isInView()).toBe(true);
  sandbox.faults.clear();
  await retry.click();
  await retry.waitFor({ state: 'detached' });
  // The rows can still move while they are loading, so the place is measured only when the
  // progress bar has gone.
  await page.getByRole('progressbar').filter({ visible: true }).waitFor({ state: 'detached' });
  expect(await isInView()).toBe(true);
});
