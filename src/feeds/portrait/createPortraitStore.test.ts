/*
 * Checks how a flat list of posts becomes the channels of the bar, and how the store keeps them
 * through loads, events and a change of account. The first tests call
 * `postProcessPortraitEntities` and `injectBoosts` directly, with posts made by `post` and results
 * turned into short strings by `read`. Those under "with the server" run a fresh store against one
 * shared sandbox, so whatever they change there, such as faults or the signed-in member, has to be
 * put back.
 */
import { waitFor } from '@testing-library/react-native';
import { observable } from 'mobx';

import { VELMS_GUID } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { BaseModel } from '@/models/entities/BaseModel';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import {
  createPortraitStore,
  injectBoosts,
  postProcessPortraitEntities,
} from './createPortraitStore';
import { PortraitBarBoostItem, type PortraitBarItem } from './PortraitBarItem';

const PLAN = 'urn:support-tier:1/2';

const getMediaBoost = jest.fn();
serviceLocator.register('portraitBoostedContent', () => ({ getMediaBoost }) as never);

/** "a2": the second post of a. */
const post = (name: string, record = {}) =>
  ActivityModel.create({
    urn: name,
    guid: name,
    owner_guid: name[0],
    ownerObj: { guid: name[0], username: name[0] },
    ...record,
  });

/**
 * One string for each channel, its urns in the order of showing, such as "a1 a2 a3".
 */
const read = (items: readonly PortraitBarItem[]) =>
  items.map(({ activities }) => activities.map(({ urn }) => urn).join(' '));

// After the reset it answers undefined, which `injectBoosts` passes over, so boosts appear only
// where a test sets an implementation.
beforeEach(() => getMediaBoost.mockReset());

// Entities come newest first and are turned round within a channel. Channel a leads because a3 is
// the newest post; it falls behind b once all three are seen, while a single unseen a3 keeps it in
// front.
test.each([
  [[], ['a1 a2 a3', 'b1']],
  [
    ['a1', 'a2', 'a3'],
    ['b1', 'a1 a2 a3'],
  ],
  [
    ['a1', 'a2'],
    ['a1 a2 a3', 'b1'],
  ],
])('with %j seen, the channels are %j', (seen, expected) => {
  const entities = ['a3', 'b1', 'a2', 'a1'].map((name) => post(name));
  const seenList = new Map(seen.map((urn) => [urn, 1]));
  const items = postProcessPortraitEntities({ entities, seenList, user: { zuro: false } });
  expect(read(items)).toEqual(expected);
  // Positions run on across the channels and are given after sorting, so they match the order on
  // screen.
  const positions = items.flatMap(({ activities }) => activities.map(({ position }) => position));
  expect(positions).toEqual([1, 2, 3, 4]);
});

test.each([
  [false, ['a1']],
  [true, ['a1', 'c1']],
])('whoever has the plan (%j) sees what it pays for', (zuro, expected) => {
  jest
    .spyOn(serviceLocator.resolve('config'), 'getSettings')
    .mockReturnValue({ zuro: { support_tier_urn: PLAN } } as never);
  // b1 is paid for but names no plan, so it stays out for both members. c1 needs a member with
  // `zuro` and a tier equal to the configured one.
  const entities = [
    post('a1'),
    post('b1', { paywall: '1' }),
    post('c1', { paywall: '1', wire_threshold: { support_tier: { urn: PLAN } } }),
  ];
  const items = postProcessPortraitEntities({ entities, seenList: new Map(), user: { zuro } });
  expect(read(items)).toEqual(expected);
});

// Places are indexes in the growing list. Two channels end before index 2 is reached; with three,
// the boost goes in at 2 and pushes the third channel to 3.
test.each([
  [2, []],
  [3, [2]],
  [12, [2, 5, 10]],
])('among %i channels boosts stand at %j', (count, places) => {
  // A new post for every call, because `injectBoosts` writes the position on it.
  getMediaBoost.mockImplementation(() => post('boost'));
  const entities = Array.from({ length: count }, (_, index) =>
    post(String.fromCharCode(97 + index)),
  );
  // Boosts are left out here, or the call to `injectBoosts` below would add them a second time.
  const items = postProcessPortraitEntities({
    entities,
    seenList: new Map(),
    user: { zuro: false },
    boosts: false,
  });
  const mixed = injectBoosts(items);
  const found = mixed.flatMap((item, index) => (item instanceof PortraitBarBoostItem ? index : []));
  expect(found).toEqual(places);
});

describe('with the server', () => {
  const sandbox = sandboxFor('ada');
  // Binding matters: `listenSubscriptions` takes `remove` off the store and hands it to the
  // emitter on its own.
  const createStore = () => observable(createPortraitStore(), {}, { autoBind: true });
  const countRequests = () =>
    sandbox.requests.filter(({ path }) => path.includes('subscribed/activities')).length;

  test('two loads at once end with the list of the subscriptions', async () => {
    const store = createStore();
    // The second call merely notes that it was asked and returns. The first then goes round once
    // more, and its promise is the one that lasts until the end.
    await Promise.all([store.load(), store.load()]);
    expect(store.items.length).toBeGreaterThan(0);
    expect(store.loading).toBe(false);
    const { guid } = serviceLocator.session;
    const followed = store.items.every(({ user }) => user.subscribed || user.guid === guid);
    expect(followed).toBe(true);
  });

  test('whoever follows nobody sees what the network itself has shown', async () => {
    const { members } = sandbox.state;
    members.register({ username: 'newcomer', email: 'n@example.com', password: 'Sandbox1!' });
    await signIn('newcomer');
    const store = createStore();
    await store.load();
    expect(store.items.map(({ user }) => user.guid)).toEqual([VELMS_GUID]);

    // The subscriptions still answer with an empty list, so the store turns to the network feed,
    // which fails and is read from the device instead.
    sandbox.faults.add({ path: `/api/v2/feeds/container/${VELMS_GUID}/activities`, status: 500 });
    await store.load();
    expect(store.items.map(({ user }) => user.guid)).toEqual([VELMS_GUID]);

    // A new store has nothing on show to keep, so even with every feed failing it must go on to
    // the stored network posts.
    sandbox.faults.add({ path: '/api/v2/feeds/*', status: 500 });
    const restarted = createStore();
    await restarted.load();
    expect(restarted.items.map(({ user }) => user.guid)).toEqual([VELMS_GUID]);
    sandbox.faults.clear();
    await signIn('ada');
  });

  test('a failed load leaves what is shown', async () => {
    const store = createStore();
    await store.load();
    const shown = read(store.items);
    sandbox.faults.add({ path: '/api/v2/feeds/subscribed/activities', status: 500 });
    await store.load();
    // The failure ends the load before `show`, so the old items stay, and `loading` is still taken
    // back.
    expect(read(store.items)).toEqual(shown);
    expect(store.loading).toBe(false);
    sandbox.faults.clear();
  });

  test.each(['deleteEntity', 'hideEntity'] as const)(
    'a moment leaves the bar with %s, and its channel too if that has no other',
    async (event) => {
      const store = createStore();
      await store.load();
      const one = store.items.find(({ activities }) => activities.length === 1)!;
      const several = store.items.find(({ activities }) => activities.length > 1)!;
      const others = several.activities.slice(1);
      for (const { activities } of [one, several]) {
        // A new model with nothing but the guid, because `remove` matches by guid and not by
        // object.
        BaseModel.events.emit(event, ActivityModel.create({ guid: activities[0]!.guid }));
      }
      const left = new Map(store.items.map(({ user, activities }) => [user.guid, activities]));
      expect(left.has(one.user.guid)).toBe(false);
      expect(left.get(several.user.guid)).toEqual(others);
    },
  );

  test('a moment that the member has published shows in the bar', async () => {
    const store = createStore();
    await store.load();
    const { guid: owner_guid } = serviceLocator.session;
    const isOwn = ({ user }: PortraitBarItem) => user.guid === owner_guid;
    const [clip] = sandbox.state.media.all().filter(({ kind }) => kind === 'video');
    // The post must be on the server before the event. `newPost` only starts a load, and the model
    // that it carries is not put into the bar itself.
    const { guid } = sandbox.state.posts.create(owner_guid!, { attachment_guids: [clip!.guid] });
    BaseModel.events.emit('newPost', ActivityModel.create({ guid, custom_type: 'video' }));
    // The listener does not hand back the promise of its load, so the result has to be polled for.
    await waitFor(() => expect(read(store.items.filter(isOwn)).join()).toContain(guid));
  });

  test('what is seen while a newer list comes counts as seen there too', async () => {
    const store = createStore();
    await store.load();
    const [watched] = store.items;
    // Builds new channel items, while `watched` still holds the earlier ones, as an open viewer
    // would.
    await store.load();
    for (const moment of watched!.activities) {
      serviceLocator.resolve('portraitContent').seen(moment.urn);
      moment.seen = true;
    }
    // Reads the seen urns again and marks the current posts by them, then moves the channel behind
    // those with something unseen.
    store.sort();
    const { guid } = watched!.user;
    expect(store.items.find(({ user }) => user.guid === guid)?.unseen).toBe(false);
    expect(store.items[0]?.user.guid).not.toBe(guid);
  });

  test('what was asked for an account that has left is not shown', async () => {
    const store = createStore();
    const load = store.load();
    // Comes while the first request is under way. The cancelled load then returns without showing
    // anything.
    store.reset();
    await load;
    expect(store.items).toEqual([]);
    const before = countRequests();
    await store.load();
    // A new request proves that `reset` also cleared the running flag; otherwise this load would
    // return at once.
    expect(countRequests()).toBeGreaterThan(before);
    expect(store.items.length).toBeGreaterThan(0);
  });
});
