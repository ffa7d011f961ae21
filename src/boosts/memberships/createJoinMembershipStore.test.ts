/*
 * Runs the store against the sandbox without its form, to see what it holds and sends after a
 * payment.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UserModel } from '@/models/entities/UserModel';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createJoinMembershipStore } from './createJoinMembershipStore';

const sandbox = sandboxFor();

/**
 * The changes are spread last, so a test can override the price or the tokens flag of the tier.
 */
function openTiers(changes = {}) {
  const { guid } = sandbox.state.members.lookUp('ines')!;
  const [tier] = sandbox.state.tiers.of(guid);
  const store = createJoinMembershipStore([{ ...tier!, has_tokens: true, ...changes }]);
  store.setUser(UserModel.create({ guid, username: 'ines' }));
  return store;
}
/**
 * Counts each POST, so equal numbers before and after mean that pay() sent none.
 */
const countPayments = () => sandbox.requests.filter(({ method }) => method === 'POST').length;

test('a membership that was just paid is not sold again, though its list cannot be read', async () => {
  const store = openTiers({ tokens: '2' });
  expect(store.isMember).toBe(false);
  await store.pay();
  // Added after the payment, so that only the reload fails. Membership then rests on the urn that
  // the store remembered.
  sandbox.faults.add({ path: 'api/v3/wire/supporttiers/*', status: 500 });
  await store.loadList();
  expect(store.isMember).toBe(true);
});

test('what opens for tokens opens also if the server books them a moment after its answer', async () => {
  const { members, wires } = sandbox.state;
  const { guid } = members.lookUp('kofi')!;
  const [tier] = sandbox.state.tiers.of(guid);
  const store = createJoinMembershipStore([tier!]);
  store.setUser(UserModel.create({ guid, username: 'kofi' }));
  // The faked answer books nothing by itself. The wire below follows after 300 ms, within the 500
  // that pay() waits for tokens, so the list read afterwards already has the subscription.
  sandbox.faults.add({ path: 'api/v2/wire/*', status: 200, body: { status: 'success' } });
  const payment = { method: 'offchain', amount: Number(tier!.tokens), recurring: true } as const;
  setTimeout(() => wires.send(members.lookUp('ada')!.guid, guid, payment), 300);
  await store.pay();
  const [held] = (await serviceLocator.resolve('supportTiers').getAllFromGuid(guid))!;
  expect(held!.subscription_urn).toBeDefined();
});

test('what costs nothing is not paid', async () => {
  const before = countPayments();
  // An amount of 0 returns before any request, with an object rather than undefined.
  await expect(openTiers({ tokens: '0' }).pay()).resolves.toEqual({});
  expect(countPayments()).toBe(before);
});
