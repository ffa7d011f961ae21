/*
 * Checks that what a member does to the posts of their feed outlasts a restart of the app.
 * startReading fills a feed and waits until the device has stored its first page; restart then
 * wipes the memory and opens the feed again. With GraphQL requests dropped, what the reopened feed
 * shows can come from the device alone. The last test leaves the connection up, to see how a vote
 * without an answer gives way to the server's word.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { NETWORK_TIMEOUT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { followChanges } from '@/models/entities/viewerChanges';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { CommentsStore } from '@/posts/comments/CommentsStore';
import { addMember, addPosts } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { useInfiniteNewsfeed } from './useInfiniteNewsfeed';

const sandbox = sandboxFor('ada');

const VOTES = 'api/v1/votes/*';

const openFeed = () =>
  renderHook(() => useInfiniteNewsfeed('latest', () => true), { wrapper: QueryProvider });

type Feed = ReturnType<typeof openFeed>;

const getPosts = ({ result }: Feed) =>
  result.current.entities.filter((item) => item instanceof ActivityModel);

/** A member whose newsfeed begins with two posts, the second of their own, which the device has stored. */
async function startReading() {
  const { state } = sandbox;
  const [reader, author] = [addMember(state), addMember(state)];
  const member = state.members.get(reader);
  member.email_confirmed = true;
  state.members.subscribe(reader, author, true);
  const guids = addPosts(state, 2, reader, author);
  await signIn(member.username);
  // Keeps the order of the pair and leaves undefined where a post is missing, so a test can tell
  // which of the two has gone.
  const find = (feed: Feed) =>
    guids.map((guid) => getPosts(feed).find((post) => post.guid === guid));
  const feed = openFeed();
  await waitFor(() => expect(find(feed)).not.toContain(undefined));
  const getStored = () => serviceLocator.storages.userCache?.getString('NewsfeedCache-latest');
  // The page is written some time after it is shown. A restart before that would find nothing on
  // the device.
  await waitFor(() => expect(getStored()).toContain(guids[0]));
  return {
    feed,
    posts: find(feed) as [ActivityModel, ActivityModel],
    find,
    /** Nothing is left of what the app knew but what the device has stored. */
    async restart() {
      // The detour over another account and the emptied query cache make the feed start from
      // storage when the member is back.
      feed.unmount();
      await signIn('ada');
      queryClient.clear();
      await signIn(member.username);
      return openFeed();
    },
  };
}

interface Deed {
  what: string;
  act(foreign: ActivityModel, own: ActivityModel): Promise<unknown>;
  shows: [foreign: unknown, own: unknown];
}

/**
 * Matches whatever is neither null nor undefined: the other post has to be there still, in
 * whatever state.
 */
const asItWas = expect.anything() as unknown;
const like = (fields: object) => expect.objectContaining(fields) as unknown;

test.each<Deed>([
  {
    what: 'a vote',
    act: (post) => post.toggleVote('up'),
    shows: [like({ votedUp: true, 'thumbs:up:count': 1 }), asItWas],
  },
  {
    what: 'a repost',
    act: (post) => post.revelm(),
    shows: [like({ has_revelmed: true, revelms: 1 }), asItWas],
  },
  {
    what: 'a subscription',
    act: (post) => post.getOwner()!.toggleSubscription(),
    shows: [like({ ownerObj: like({ subscribed: false }) }), asItWas],
  },
  {
    what: 'a comment',
    async act(post) {
      const comments = new CommentsStore(post);
      comments.setText('Soup');
      await comments.post();
    },
    shows: [like({ 'comments:count': 1 }), asItWas],
  },
  {
    what: 'a pinned post',
    act: (_, own) => own.togglePin(),
    shows: [asItWas, like({ pinned: true })],
  },
  { what: 'a hidden post', act: (post) => post.hideEntity(), shows: [undefined, asItWas] },
  { what: 'a deletion', act: (_, own) => own.deleteEntity(), shows: [asItWas, undefined] },
])('$what holds after a restart without a connection', async ({ act: doIt, shows }) => {
  const { posts, find, restart } = await startReading();
  // The deed is awaited with the connection still up, so the server has accepted it before
  // requests begin to fail.
  await act(() => doIt(...posts));
  sandbox.faults.add({ path: 'api/graphql', drop: true });
  // Looks at the first render, without waiting: the stored page has to contain the change already.
  expect(find(await restart())).toEqual(shows);
});

test('a post whose deletion had no answer does not come back with a restart', async () => {
  const { posts, find, restart } = await startReading();
  sandbox.faults.add({ path: 'api/v1/newsfeed/*', drop: true });
  // Not awaited, as the restart is to come while the outcome is open. The catch keeps the late
  // failure from failing the test run.
  void posts[1].deleteEntity().catch(() => {});
  sandbox.faults.add({ path: 'api/graphql', drop: true });
  expect(find(await restart())).toEqual([asItWas, undefined]);
});

test('a new post stands at the top after a restart without a connection', async () => {
  const { feed, restart } = await startReading();
  const post = ActivityModel.create({ guid: 'new', urn: 'urn:activity:new', message: 'Soup' });
  act(() => feed.result.current.prepend(post));
  sandbox.faults.add({ path: 'api/graphql', drop: true });
  // Stored with its content, not just its guid: the server cannot supply the message here.
  expect(getPosts(await restart())[0]).toMatchObject({ guid: 'new', message: 'Soup' });
});

test('a vote that was on its way shows until the server tells what holds, and again if it arrives later', async () => {
  const { posts, find, restart } = await startReading();
  const [{ guid }] = posts;
  sandbox.faults.add({ path: VOTES, drop: true });
  // By now the server has had all the time that a request may take.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - NETWORK_TIMEOUT);
  void posts[0].toggleVote('up');
  clock.mockRestore();

  const feed = await restart();
  const isShown = () => find(feed)[0]?.votedUp;
  expect(isShown()).toBe(true);
  // The feed may be fetched this time, and the server knows of no vote, since the request was
  // dropped.
  await waitFor(() => expect(isShown()).toBe(false));
  // Puts the vote into the server's state directly, as if the request had got through after all.
  // Following the post is what lets the feed's model learn of it.
  sandbox.state.vote(serviceLocator.session.guid!, guid, 'up');
  const unfollow = followChanges(find(feed)[0]!);
  await waitFor(() => expect(isShown()).toBe(true));
  unfollow();
});
