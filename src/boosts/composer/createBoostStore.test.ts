/*
 * Tests what the boost store sends when it pays, and what it makes of lost requests and lost
 * answers. Stores are composed from the sandbox's members and posts, changed through their setters
 * and paid with createBoost. The checks then read the sandbox's recorded requests, its list of
 * boosts and the collected toasts. A last table covers the links that a boost button accepts.
 */
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { BoostGoal, createBoostStore, type BoostStore } from './createBoostStore';
import { isURL } from './isURL';

const sandbox = sandboxFor();
const toasts = collectToasts();

const ada = () => sandbox.state.members.lookUp('ada')!;
/**
 * The latest one wins, as earlier cases may have sent boosts too.
 */
const lastBody = () =>
  sandbox.requests.findLast(({ method, path }) => method === 'POST' && path === 'api/v3/boosts')
    ?.body;

function compose(of: 'own post' | 'post' | 'channel') {
  if (of === 'channel') {
    const entity = UserModel.create({ guid: ada().guid, username: 'ada' });
    return createBoostStore({ boostType: 'channel', entity });
  }
  // The comparison works both ways: for 'own post' the owner must be ada, for 'post' it must be
  // anybody else.
  const post = sandbox.state.posts
    .all()
    .find(({ owner_guid }) => (owner_guid === ada().guid) === (of === 'own post'))!;
  const owner = { guid: post.owner_guid };
  const entity = ActivityModel.create({ guid: post.guid, ownerObj: owner, owner_guid: owner.guid });
  return createBoostStore({ boostType: 'post', entity });
}

/**
 * Also used on somebody else's post, where goals are not enabled: the goal is set in the store,
 * yet nothing of it may be sent.
 */
const visits = (store: BoostStore) => store.setGoal(BoostGoal.CLICKS);

// The last column holds the fields expected on top of the common ones.
test.each<[string, Parameters<typeof compose>[0], (store: BoostStore) => void, object]>([
  ['views', 'own post', () => {}, { goal: 1 }],
  [
    'subscribers',
    'own post',
    (store) => store.setGoal(BoostGoal.SUBSCRIBERS),
    { goal: 3, goal_button_text: 1 },
  ],
  [
    'clicks',
    'own post',
    (store) => {
      visits(store);
      store.setLinkUrl(' https://example.com/ ');
    },
    { goal: 4, goal_button_text: 4, goal_button_url: 'https://example.com/' },
  ],
  ["somebody else's post", 'post', visits, {}],
  ['a channel, in tokens', 'channel', (store) => store.setPaymentType('offchain_tokens'), {}],
])('%s: the server gets what was chosen', async (_, of, choose, goal) => {
  const store = compose(of);
  // Set for the token boost as well, whose expected body has no payment_method_id: the chosen card
  // must stay out of it.
  store.setSelectedCardId(sandbox.state.cards.add(ada().guid, 'visa'));
  choose(store);
  await store.createBoost();
  const isChannel = of === 'channel';
  // toEqual fails on additional fields, so this also proves that goal fields are missing where
  // none are listed. The bids and the duration are the store's defaults.
  expect(lastBody()).toEqual({
    entity_guid: store.entity.guid,
    target_suitability: 1,
    target_location: isChannel ? 2 : 1,
    payment_method: isChannel ? 2 : 1,
    ...(!isChannel && { payment_method_id: store.selectedCardId }),
    daily_bid: isChannel ? 5 : 10,
    duration_days: 1,
    ...goal,
  });
});

test('a boost is paid once though the answer is lost, and not at all with a card that is declined', async () => {
  const count = () => sandbox.state.boosts.of(ada().guid).length;
  const before = count();
  const store = compose('post');
  store.setSelectedCardId(sandbox.state.cards.add(ada().guid, 'visa'));
  // The boost is made but its answer is lost. The store has to find it in the list and succeed
  // without paying again.
  sandbox.faults.add({ path: 'api/v3/boosts', method: 'POST', loseAnswer: true, times: 1 });
  await store.createBoost();
  expect(count()).toBe(before + 1);

  store.setSelectedCardId(sandbox.state.cards.add(ada().guid, 'unpaid'));
  // Emptied in place, because the collector goes on filling this same array.
  toasts.length = 0;
  await expect(store.createBoost()).rejects.toThrow();
  expect(toasts).toEqual(['Your card was declined']);
  expect(count()).toBe(before + 1);
});

test('a boost that never arrived is not taken for one of something else', async () => {
  const count = () => sandbox.state.boosts.of(ada().guid).length;
  const before = count();
  // Both go to the same location for the same amount and duration, so only the boosted entity
  // tells them apart.
  const stores = [compose('post'), compose('own post')];
  const card = sandbox.state.cards.add(ada().guid, 'visa');
  for (const store of stores) store.setSelectedCardId(card);
  sandbox.faults.add({ path: 'api/v3/boosts', method: 'POST', drop: true, times: 1 });
  // One request is dropped while the other makes its boost. The dropped one has to fail instead of
  // taking the other's new boost for its own. Which of the two is hit is left open, hence the
  // sorted statuses.
  const results = await Promise.allSettled(stores.map((store) => store.createBoost()));
  expect(results.map(({ status }) => status).sort()).toEqual(['fulfilled', 'rejected']);
  expect(count()).toBe(before + 1);
});

// After the host only a port or a slash may follow, which is why "?b=1" directly behind it is
// refused. A host without a dot passes.
test.each([
  ['https://example.com/a?b=1', true],
  ['HTTPS://EXAMPLE.com:8080', true],
  ['http://localhost/', true],
  ['example.com', false],
  ['javascript://example.com/', false],
  ['https://exa mple.com', false],
  ['https://example.com?b=1', false],
  [`https://example.com/${'a'.repeat(2083)}`, false],
])('%s as a link', (text, isValid) => {
  expect(isURL(text)).toBe(isValid);
});
