/*
 * Tests the shared stores together with the session and the storages while members sign in and
 * out. The stores are taken once and serve all tests, so they have to follow each change of
 * account by themselves. Every test begins with Ada signed in. A newly made store plays the part
 * of a restart, since it knows only what is on the device.
 */
import { autorun } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Storage } from '@/foundation/storages/Storage';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { UserModel } from '../entities/UserModel';
import { DismissalStore } from './DismissalStore';
import { getStores } from './getStores';
import { NewsfeedStore } from './NewsfeedStore';
import { RecentSubscriptionsStore } from './RecentSubscriptionsStore';

const { session, storages } = serviceLocator;
const { newsfeed, dismissal, recentSubscriptions, user } = getStores();
const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

const sandbox = sandboxFor('mateo');

beforeEach(() => signIn('ada'));

afterEach(() => {
  jest.restoreAllMocks();
});

/**
 * `new Date()` does not go through the mocked `Date.now`, so each call counts from the real time
 * and not from the call before: two hours, then seven days, makes seven days.
 */
const later = (time: number) =>
  jest.spyOn(Date, 'now').mockReturnValue(new Date().getTime() + time);

describe('the signed-in member', () => {
  test('is the one who uses the app, and nobody once signed out', async () => {
    // The very same object, so whoever asks the session sees what the store changes.
    expect(session.getUser()).toBe(user.me);
    expect(user.me.username).toBe('ada');
    await signIn('mateo');
    expect(user.me.username).toBe('mateo');
    session.logout(false);
    expect(user.me.guid).toBe('');
  });

  test('is loaded anew, and stays if wanted until the answer is there', async () => {
    sandbox.state.members.lookUp('ada')!.name = 'Countess';
    // Not awaited, to see that Ada still shows while the request is on its way.
    const kept = user.load(true);
    expect(user.me.guid).toBe(session.guid);
    await expect(kept).resolves.toHaveProperty('name', 'Countess');

    const loaded = user.load();
    // Without `keep`, the member is emptied before the request is even sent.
    expect(user.me.guid).toBe('');
    await loaded;
    expect(user.me.guid).toBe(session.guid);
    // A record without a guid is ignored and does not sign anybody out.
    user.setUser({ guid: '' });
    expect(user.me.guid).toBe(session.guid);
  });

  test('has a history of searches, with plain records of channels', () => {
    user.searchBarItemTap(UserModel.create({ guid: '7', name: 'Grace' }));
    user.searchBarItemTap('bread');
    // The latest comes first, so the text stands before the channel.
    expect(user.getSearchHistory()).toMatchObject([
      'bread',
      { user: { guid: '7', name: 'Grace' } },
    ]);
    user.searchBarClearHistory();
    expect(user.getSearchHistory()).toEqual([]);
  });
});

test('each account has its newsfeed, also after a restart', async () => {
  const show = jest.fn();
  // Observes the type, to show that a change of account alone reaches whoever displays the feed.
  const stop = autorun(() => show(newsfeed.feedType));
  expect(newsfeed.meta.source).toBe('feed/subscribed');
  newsfeed.changeFeedType('top');
  expect(newsfeed.meta.source).toBe('top-feed');
  expect(storages.user?.getString('newsfeed:feedType')).toBe('top');

  session.logout(false);
  expect(show).toHaveBeenLastCalledWith('latest');
  // Chosen while nobody is signed in, this must not pass to the next member: Mateo begins with
  // `latest`.
  newsfeed.changeFeedType('groups');
  await signIn('mateo');
  expect(newsfeed.feedType).toBe('latest');
  await signIn('ada');
  // Reading the stored type sets the source too, so it returns without a new choice.
  expect(newsfeed.meta.source).toBe('top-feed');
  expect(show).toHaveBeenLastCalledWith('top');
  stop();
  expect(new NewsfeedStore().feedType).toBe('top');
});

test('a newsfeed that cannot be read or stored, or is not known, does no harm', () => {
  jest.spyOn(console, 'error').mockImplementation();
  storages.user?.set('newsfeed:feedType', 'of another version');
  const newer = new NewsfeedStore();
  expect(newer.feedType).toBe('of another version');
  // An unknown type is kept as it is, but has no entry in `SOURCES`, so the source stays what it
  // was.
  expect(newer.meta.source).toBe('feed/subscribed');

  const fail = () => {
    throw new Error('The device is full');
  };
  jest.spyOn(Storage.prototype, 'getString').mockImplementation(fail);
  jest.spyOn(Storage.prototype, 'set').mockImplementation(fail);
  // Made only now, so that its first read already fails and it falls back to `latest`. The later
  // choice then holds in memory alone.
  const store = new NewsfeedStore();
  expect(store.feedType).toBe('latest');
  store.changeFeedType('top');
  expect(store.feedType).toBe('top');
});

test('the latest subscriptions are kept for 30 hours, for each account its own', async () => {
  const [grace, linus] = ['grace', 'linus'].map((name) =>
    UserModel.create({ ...sandbox.state.members.lookUp(name)!, subscribed: false }),
  );
  // The test never calls `recordSubscriptionChange`: toggling the model is enough to get the
  // channel onto the list.
  await grace!.toggleSubscription();
  await linus!.toggleSubscription();
  expect(recentSubscriptions.list()).toEqual([linus!.guid, grace!.guid]);

  await signIn('mateo');
  expect(recentSubscriptions.list()).toEqual([]);
  await signIn('ada');
  // Linus was followed before, so this ends it and takes him off the list, while Grace stays.
  await linus!.toggleSubscription();
  expect(recentSubscriptions.list()).toEqual([grace!.guid]);

  // The limit itself is already too old, as `isRecent` asks for less than 30 hours.
  later(30 * HOUR);
  expect(recentSubscriptions.list()).toEqual([]);
  expect(new RecentSubscriptionsStore().list()).toEqual([]);
  // Nothing was recorded in between, so reading the list is what removed the old entries from the
  // device.
  expect(storages.user?.getObject('recent-subscriptions')).toEqual([]);
});

test('what was closed stays closed for its time, for each account its own', async () => {
  const trackClick = jest.spyOn(serviceLocator.resolve('analytics'), 'trackClick');
  dismissal.dismiss('x');
  dismissal.dismiss('y', HOUR);
  expect(trackClick).toHaveBeenCalledWith('x:dismiss');
  await signIn('mateo');
  expect(dismissal.isDismissed('x')).toBe(false);
  await signIn('ada');

  const isDismissed = () => ['x', 'y'].map((id) => dismissal.isDismissed(id));
  expect(isDismissed()).toEqual([true, true]);
  // The hour of `y` is over, while `x` has the usual seven days.
  later(2 * HOUR);
  expect(isDismissed()).toEqual([true, false]);
  expect(new DismissalStore().isDismissed('x')).toBe(true);
  // Of the two entries only `x` is left, since `y` was dropped when the new store read the list.
  expect(storages.user?.getObject('dismissal-service:dismisses')).toHaveLength(1);
  later(7 * DAY + HOUR);
  expect(isDismissed()).toEqual([false, false]);
});

test('damaged lists on the device count as empty', () => {
  jest.spyOn(console, 'error').mockImplementation();
  // Not valid JSON, and written before the store is made, so that its first read meets it.
  storages.user?.set('dismissal-service:dismisses', '[{');
  const afterRestart = new DismissalStore();
  expect(afterRestart.isDismissed('x')).toBe(false);
  afterRestart.dismiss('x');
  // The new entry has replaced the damaged text, or this store could not read it.
  expect(new DismissalStore().isDismissed('x')).toBe(true);
});
