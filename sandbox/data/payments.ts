/*
 * Fills the state with a money history: daily token rewards, tips in tokens and dollars, payout
 * accounts, withdrawals and the payments for boosts. Times are counted back from a single reading
 * of the sandbox clock, so the entries keep their distances to each other. Tips and boost payments
 * end up in the same store of wires, told apart by method and contract. Members must exist
 * beforehand, and so must the boosts, because their payments are derived from the boosts in the
 * state.
 */
import { createHash } from 'node:crypto';

import type { Withdrawal } from '../state/Withdrawals';
import { NETWORK_CHANNELS } from './network';
import type { SampleNetwork } from './SampleNetwork';

/**
 * In seconds, the unit of state.now() and the timestamps here.
 */
const DAY = 86_400;
/** Of the ways to pay for a boost. */
const TOKENS = 2;
/**
 * Number of daily rewards for ada, today's included, so the oldest one is dated 44 days before
 * today.
 */
const REWARDED_DAYS = 45;

/** The oldest first. */
const tips: [from: string, to: string, tokens: number, daysAgo: number][] = [
  ['ada', 'hana', 12, 33],
  ['linus', 'ada', 5.4321, 9],
  ['ada', 'kofi', 0.000125, 6],
  ['kofi', 'ada', 10, 1.4],
  ['ada', 'mateo', 1.75, 1.1],
  ['hana', 'ada', 2.5, 0.1],
];

/** In dollars; the oldest first. */
const dollarTips: [from: string, to: string, dollars: number, daysAgo: number][] = [
  ['grace', 'ada', 20, 41],
  ['grace', 'mateo', 35, 40],
  ['hana', 'mateo', 7.5, 33],
  ['kofi', 'ada', 12.1, 26],
  ['linus', 'mateo', 5, 4],
  ['hana', 'ada', 0.2, 2.2],
  ['kofi', 'mateo', 12.25, 1.3],
];

/**
 * Amounts are in tokens, the oldest first. The status type comes from Withdrawal, so a status that
 * it does not know fails to compile. Status and age together also seed the transaction hash, so
 * two rows with the same status and age would share one.
 */
const withdrawals: [status: Withdrawal['status'], tokens: number, daysAgo: number][] = [
  ['approved', 4, 41],
  ['rejected', 250, 30],
  ['failed', 1.5, 22],
  ['approved', 1.5, 21],
  ['pending', 2.000001, 0.6],
  ['pending_review', 3.25, 0.3],
];

/** What moved money before the first look into the wallet. */
export function addPayments(network: SampleNetwork): void {
  // The random source belongs to the network and is not created here, so the rewards depend on
  // what was drawn from it before.
  const { state, random } = network;
  // Read once, so that all ages below are measured from the same moment.
  const now = state.now();
  // Cuts off the seconds since midnight UTC. With now at 200,000, the remainder is 27,200 and
  // today becomes 172,800, exactly two days.
  const today = now - (now % DAY);
  // Counts down so that the oldest reward is added first. Day 45 is dated 44 days before today and
  // day 1 is dated today at midnight, which is never later than now.
  for (let day = REWARDED_DAYS; day > 0; day--) {
    // Dividing by 1e6 turns the drawn number into tokens with up to six decimals: 1,234,567
    // becomes 1.234567.
    state.tokenLedger.add({
      guid: state.newGuid(),
      member_guid: network.member('ada'),
      type: 'engagement',
      amount: random.below(2_000_000) / 1e6,
      time_created: today - (day - 1) * DAY,
    });
  }
  // Ages may be fractions of a day, and rounding keeps the offset in whole seconds: 1.4 days are
  // 120,960 seconds.
  for (const [from, to, amount, days] of tips) {
    // These wires have no contract, which sets them apart from the boost payments added at the end
    // with the same method.
    state.wires.add({
      guid: state.newGuid(),
      sender_guid: network.member(from),
      receiver_guid: network.member(to),
      method: 'offchain',
      amount,
      recurring: false,
      time_created: now - Math.round(days * DAY),
    });
  }
  // Same steps as for the token tips, but the amount is in dollars, not cents: 12.1 stands for
  // $12.10. The method tells a reader of the wires which unit applies.
  for (const [from, to, amount, days] of dollarTips) {
    state.wires.add({
      guid: state.newGuid(),
      sender_guid: network.member(from),
      receiver_guid: network.member(to),
      method: 'usd',
      amount,
      recurring: false,
      time_created: now - Math.round(days * DAY),
    });
  }
  // Opens an account before completing it, and gives each of the three a card as well. Ada is not
  // among them, although she receives dollar tips.
  for (const creator of ['mateo', 'ines', 'kofi']) {
    state.payoutAccounts.open(network.member(creator));
    state.payoutAccounts.complete(network.member(creator));
    state.cards.add(network.member(creator), 'visa', 'pm_card_visa');
  }
  // Comes after the loop above, which opens and completes the account of mateo. The date falls
  // between his dollar tips: those of 40 and 33 days ago, 42.50 together, lie before it, and those
  // of 4 and 1.3 days ago, 17.25 together, lie after it.
  state.payoutAccounts.payOut(network.member('mateo'), now - 20 * DAY);
  for (const [status, amount, days] of withdrawals) {
    // A withdrawal that is rejected or still in review has no transaction, so tx is undefined. The
    // others, failed ones included, get a hash: the first row hashes 'approved41', the later
    // approved one 'approved21', so they differ.
    state.withdrawals.add({
      guid: state.newGuid(),
      member_guid: network.member('ada'),
      tx: ['pending_review', 'rejected'].includes(status) ? undefined : hashOf(status + days),
      amount,
      status,
      time_created: now - Math.round(days * DAY),
    });
  }
  // Boosts paid in another way are skipped, as they leave no token wire. A boost added to the
  // state after this loop gets no wire either.
  for (const boost of state.boosts
    .all()
    .filter(({ payment_method }) => payment_method === TOKENS)) {
    // Amount and time are taken from the boost itself, so the wire agrees with it. The payer is
    // the owner of the boost and the receiver is the network's own channel.
    state.wires.add({
      guid: state.newGuid(),
      sender_guid: boost.owner_guid,
      receiver_guid: NETWORK_CHANNELS.zuro,
      method: 'offchain',
      contract: 'offchain:boost',
      amount: boost.payment_amount,
      recurring: false,
      time_created: boost.created_timestamp,
    });
  }
}

/**
 * The same text gives the same hash on every run, which keeps the transactions stable between
 * starts. The result is 0x and 64 hex digits. As a const it has no value until the module has
 * finished loading, so addPayments must not be called during loading.
 */
const hashOf = (text: string) => `0x${createHash('sha256').update(text).digest('hex')}`;
