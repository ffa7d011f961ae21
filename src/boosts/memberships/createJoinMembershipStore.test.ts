import { UserModel } from '@/models/entities/UserModel';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createJoinMembershipStore } from './createJoinMembershipStore';

const sandbox = sandboxFor();
afterEach(() => sandbox.faults.clear());

function openTiers(changes = {}) {
  const { guid } = sandbox.state.members.lookUp('ines')!;
  const [tier] = sandbox.state.tiers.of(guid);
  const store = createJoinMembershipStore([{ ...tier!, has_tokens: true, ...changes }]);
  store.setUser(UserModel.create({ guid, username: 'ines' }));
  return store;
}
const countPayments = () => sandbox.requests.filter(({ method }) => method === 'POST').length;

test('a membership that was just paid is not sold again, though its list cannot be read', async () => {
  const store = openTiers({ tokens: '2' });
  expect(store.isMember).toBe(false);
  await store.pay();
  sandbox.faults.add({ path: 'api/v3/wire/supporttiers/*', status: 500 });
  await store.loadList();
  expect(store.isMember).toBe(true);
});

test('what costs nothing is not paid', async () => {
  const before = countPayments();
  await expect(openTiers({ tokens: '0' }).pay()).resolves.toEqual({});
  expect(countPayments()).toBe(before);
});
