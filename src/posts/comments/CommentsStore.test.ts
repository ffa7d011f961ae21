/*
 * Runs CommentsStore against a sandbox server and a live socket. startThread puts a post on the
 * server and returns say, which writes comments there without the store's help, and openStore,
 * which makes and loads a store. Faults and spies then delay, drop or reorder answers, and settle
 * waits until the events sent so far are in. Stores that load are also put in the shared list
 * open, which afterEach releases.
 */
import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { followChanges } from '@/models/entities/viewerChanges';

import type { FaultRule } from '../../../sandbox/faults';
import { addPosts } from '../../../testing/addPosts';
import { collectToasts } from '../../../testing/collectToasts';
import { lendBrowserFiles } from '../../../testing/lendBrowserFiles';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import type { CommentModel } from './CommentModel';
import { CommentsStore } from './CommentsStore';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names begin with "mock", so the prefix has to stay.
 */
const mockDiscardFile = jest.fn();
jest.mock('@/platform/localFile', () => ({
  ...jest.requireActual('@/platform/localFile.web'),
  // The arrow function reads mockDiscardFile only when it is called. Passing the variable itself
  // would read it while the mocked module is being built, possibly before it has a value.
  discardFile: (uri: string) => mockDiscardFile(uri),
}));

const toasts = collectToasts();
/**
 * Kept apart from the registered object so that a test can make it throw.
 */
const trackClick = jest.fn();
serviceLocator.register('analytics', () => ({ trackClick, setUserId() {} }) as never);

const { socket } = serviceLocator;
const open: CommentsStore[] = [];

beforeAll(() => socket.init());
afterAll(() => socket.disconnect());
const sandbox = sandboxFor();
afterEach(() => {
  // splice(0) empties the list while handing out its stores, so the next test starts with none.
  // Some tests have released their store by then, which means that release has to bear a second
  // call.
  open.splice(0).forEach((store) => store.release());
});

const guidOf = (username: string) => sandbox.state.members.lookUp(username)!.guid;

/** A post with comments named 1, 2, 3 ... by their age, and the means to say more. */
function startThread(count = 0, host = 'ada') {
  const [guid = ''] = addPosts(sandbox.state, 1, guidOf(host));
  // The count is what the caller says, 0 by default. Later calls of say change the server alone,
  // so any rise seen here is the work of the store.
  const entity = ActivityModel.create({ guid, 'comments:count': count });
  // Fields other than by and under are written onto the very record that post returned, which is
  // how a test marks a comment as spam or sets its time.
  const say = (description: string, { by = 'linus', under = '0:0:0', ...fields } = {}) =>
    Object.assign(sandbox.state.comments.post(guidOf(by), guid, under, { description }), fields);
  // Gives the comments different times in the order of their names, none later than now. With
  // count 3 and now at 1000, start is 997 and they get 998, 999 and 1000.
  const start = sandbox.state.now() - count;
  for (let age = 1; age <= count; age += 1) say(`${age}`, { time_created: start + age } as object);

  const openStore = async (parent?: CommentModel) => {
    const store = new CommentsStore(entity);
    open.push(store);
    // The parent has to be set before the load, since it decides whether the store reads the
    // comments of the post or the replies to one of them.
    if (parent) store.setParent(parent);
    await store.loadComments();
    await settle();
    return store;
  };
  return { guid, entity, say, openStore };
}

const textsOf = ({ comments }: Pick<CommentsStore, 'comments'>) =>
  comments.map(({ description }) => description);
/**
 * Both ends are included: downFrom(30, 19) runs from '30' to '19', twelve names, which is one full
 * page in these tests.
 */
const downFrom = (from: number, to = 1) =>
  Array.from({ length: from - to + 1 }, (_, index) => `${from - index}`);
/**
 * Compares the start of the path only, so 'api/v1/comments' also finds the changes sent to
 * 'api/v1/comments/update'.
 */
const requestsTo = (path: string, method = 'POST') =>
  sandbox.requests.filter((each) => each.method === method && each.path.startsWith(path));

/** Everything that the server has sent so far has arrived, once it answers the client's last question. */
async function settle(): Promise<void> {
  await waitFor(() => expect(socket.socket?.connected).toBe(true));
  // The listener is in place before the question goes out, so the answer cannot slip by. As it is
  // added with once, it takes itself off again and settle can run many times in a test.
  await new Promise<void>((resolve) => {
    socket.socket?.once('chat_rooms', () => resolve());
    socket.emit('chat_refresh_rooms');
  });
}

/**
 * The result of act is not awaited, so it must do its work at once. No event of that work reaches
 * the client, and the store can learn of it only by reading again.
 */
async function loseConnectionWhile(act: () => void): Promise<void> {
  socket.disconnect();
  act();
  socket.reconnect();
  await settle();
}

describe('a listing', () => {
  test('comes page by page, each once', async () => {
    const store = await startThread(30).openStore();
    expect(textsOf(store)).toEqual(downFrom(30, 19));
    const countPages = () => requestsTo('api/v2/comments', 'GET').length;
    const before = countPages();
    // Three calls at the same time have to share one request, whichever direction they ask for.
    await Promise.all([store.loadComments(), store.loadComments(), store.loadComments(false)]);
    expect(countPages()).toBe(before + 1);
    await store.loadComments();
    // 30 comments come as pages of 12, 12 and 6, so the third page was the last. This further call
    // finds nothing left and must not add anything twice.
    await store.loadComments();
    expect(textsOf(store)).toEqual(downFrom(30));
  });

  test('around an earlier comment, what is new stands above the page that is still to come', async () => {
    const { guid, say } = startThread(30);
    // The sandbox lists from the oldest and the store from the latest, so second is '2', which
    // stands near the end of the store's list.
    const [, second] = sandbox.state.comments.under(guid);
    const store = new CommentsStore(ActivityModel.create({ guid }));
    open.push(store);
    // The urn holds the guid of the post, the three parts of the listing's path, here the top
    // level, and then the _guid of the comment, not its guid.
    store.focusedCommentUrn = `urn:comment:${guid}:0:0:0:${second!._guid}`;
    await store.loadComments();
    await settle();
    expect(store.comments.filter(({ focused }) => focused)).toHaveLength(1);
    const [latest = ''] = textsOf(store);

    say('31');
    // The new comment stands above a gap. If the page began at '13', the list would now read 31,
    // 13, 12 and so on, with 14 to 30 still unread.
    await waitFor(() => expect(textsOf(store)).toEqual(['31', ...downFrom(Number(latest))]));
    // loadComments(false) reads towards the newer end, and loadNext is empty once that end is
    // reached. The pages have to go in below '31', and '31' must not appear again with the last of
    // them.
    while (store.loadNext) await store.loadComments(false);
    expect(textsOf(store)).toEqual(downFrom(31));
  });

  test('that was opened around an earlier comment begins with the latest when it opens again', async () => {
    const { guid, entity } = startThread(30);
    const [first] = sandbox.state.comments.under(guid);
    const store = new CommentsStore(entity);
    open.push(store);
    store.focusedCommentUrn = `urn:comment:${guid}:0:0:0:${first!._guid}`;
    await store.loadComments();
    // Reading again after a new connection keeps the place around the focused comment. Only the
    // release below lets the next load begin with the latest.
    await loseConnectionWhile(() => {});
    expect(textsOf(store)[0]).not.toBe('30');
    store.release();
    await store.loadComments();
    expect(textsOf(store)).toEqual(downFrom(30, 19));
    expect(entity['comments:count']).toBe(30);
  });

  test('begins with spam alone, and still ends at the latest comment', async () => {
    const { say, openStore } = startThread(14);
    // These twelve are newer than the 14 others and fill the whole first page, so the store has
    // read a page and yet has nothing to show.
    for (let name = 1; name <= 12; name += 1) say(`buy ${name}`, { spam: true } as object);
    const store = await openStore();
    expect(textsOf(store)).toEqual([]);
    await store.loadComments();
    expect(textsOf(store)).toEqual(downFrom(14, 3));
    // Nothing is newer than the first page, although none of it was shown. Where the list ends
    // therefore depends on what was read, not on what is visible.
    expect(store.loadNext).toBe('');
  });

  test('holds spam back until it is asked for', async () => {
    const { say, openStore } = startThread(1);
    say('buy', { spam: true } as object);
    const store = await openStore();
    expect(textsOf(store)).toEqual(['1']);
    store.showSpamComments();
    // The second call must not add the spam again. Though 'buy' is the newer comment, it goes
    // below the others.
    store.showSpamComments();
    expect(textsOf(store)).toEqual(['1', 'buy']);
  });

  test('a refresh drops the page that was on its way, and hears each event once', async () => {
    const { guid, openStore } = startThread(20);
    const store = await openStore();
    // Only one request is held up, that of loadComments, which goes out first. The refresh
    // overtakes it, and the wait of 100 below is long enough for the late page to arrive and be
    // ignored.
    sandbox.faults.add({ path: 'api/v2/comments/*', delay: 50, times: 1 });
    await Promise.all([store.loadComments(), store.refresh()]);
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(textsOf(store)).toEqual(downFrom(20, 9));
    expect(store).toMatchObject({ refreshing: false, loadingPrevious: false });

    const refresh = store.refresh();
    // The store is released while its refresh is under way and opened again at once. The abandoned
    // refresh must neither add its page to the new one nor leave a loading state behind.
    store.release();
    await Promise.all([refresh, store.loadComments()]);
    expect(textsOf(store)).toEqual(downFrom(20, 9));

    await settle();
    const comment = sandbox.state.comments.under(guid).at(-1)!;
    sandbox.state.vote(guidOf('linus'), comment.guid, 'up');
    await settle();
    // A single vote has to count as 1, although the store was refreshed, released and opened again
    // before it.
    expect(store.comments[0]?.['thumbs:up:count']).toBe(1);
  });
});

describe('what others do', () => {
  test('shows too if it happens while the comments are read anew', async () => {
    const { say, openStore } = startThread(1);
    const store = await openStore();
    const { api } = serviceLocator;
    const get = api.get.bind(api);
    jest.spyOn(api, 'get').mockImplementationOnce(async (...request) => {
      const page = await get(...request);
      // Said after the server has made the page, and heard before the store receives it. The page
      // holds only '1', so the store has to keep what it hears during a read instead of replacing
      // its list blindly.
      say('2');
      await settle();
      return page;
    });
    await store.refresh();
    await waitFor(() => expect(textsOf(store)).toEqual(['2', '1']));
  });

  test('shows at once, and once', async () => {
    const { entity, say, openStore } = startThread(1);
    const store = await openStore();
    const { guid, _guid } = say('2');
    await waitFor(() => expect(textsOf(store)).toEqual(['2', '1']));
    sandbox.state.vote(guidOf('linus'), guid, 'down');
    // Sent after the vote, so once the reply has been counted the test takes the vote as heard and
    // checks it without a further wait.
    say('reply', { under: `${_guid}:0:0` });
    await waitFor(() => expect(store.comments[0]?.replies_count).toBe(1));
    expect(store.comments[0]?.['thumbs:down:count']).toBe(1);
    // The same vote a second time takes the first one back, so the count returns to 0.
    sandbox.state.vote(guidOf('linus'), guid, 'down');
    await settle();
    expect(store.comments[0]?.['thumbs:down:count']).toBe(0);
    // Replies count for the post too: '1', '2' and the reply make 3.
    expect(entity['comments:count']).toBe(3);
  });

  test('a deletion takes the comment and its replies out, and counts once', async () => {
    const { entity, say, openStore } = startThread(2);
    const { guid, _guid } = say('3');
    const gone = say('one', { under: `${_guid}:0:0` });
    say('two', { under: `${_guid}:0:0` });
    // The server holds five by now: 1, 2, 3 and the two replies. The entity was made with 2, so
    // the number is set by hand before the deletions are counted.
    entity['comments:count'] = 5;
    const store = await openStore();
    const [third] = store.comments;
    // Two stores now share one entity and can both hear of a deletion, yet the number may fall
    // only once for it.
    const replies = await openStore(third);

    sandbox.state.comments.delete(guidOf('linus'), gone.guid);
    await waitFor(() => expect(textsOf(replies)).toEqual(['two']));
    expect(third?.replies_count).toBe(1);
    expect(entity['comments:count']).toBe(4);

    sandbox.state.comments.delete(guidOf('linus'), guid);
    await waitFor(() => expect(textsOf(store)).toEqual(['2', '1']));
    // '3' goes together with 'two', the reply it still had, so the number falls from 4 to 2.
    await waitFor(() => expect(entity['comments:count']).toBe(2));
  });

  test('the number of comments is right after a whole thread has gone, and after a lost connection', async () => {
    const { entity, say, openStore } = startThread(1);
    const { guid, _guid } = say('2');
    const reply = say('reply', { under: `${_guid}:0:0` });
    const answer = () => say('answer', { under: `${_guid}:${reply._guid}:0` });
    answer();
    await openStore();
    await loseConnectionWhile(answer);
    await waitFor(() => expect(entity['comments:count']).toBe(5));
    // Five comments less '2', its reply and the two answers below that reply leave 1. Taking off
    // only '2' and its direct reply would leave 3.
    sandbox.state.comments.delete(guidOf('linus'), guid);
    await waitFor(() => expect(entity['comments:count']).toBe(1));
  });

  test('the number of comments is right once they are open, however old the post is', async () => {
    const { entity, openStore } = startThread(3);
    // Puts a wrong number on the entity while the server has three comments, so only a fresh read
    // can set it right.
    entity['comments:count'] = 0;
    // A new connection would have it read, too.
    await settle();
    await openStore();
    await waitFor(() => expect(entity['comments:count']).toBe(3));
  });

  test('what comes in while the number of comments is read counts once', async () => {
    const { entity, guid, say, openStore } = startThread(1);
    const store = await openStore();
    const fetchRecord = entity.fetchRecord.bind(entity);
    jest.spyOn(entity, 'fetchRecord').mockImplementationOnce(async () => {
      // Holds up one read below this post's comments, so that '2' can come in after the number has
      // been read. That number is 2 and includes it already; adding one on arrival would make 3.
      sandbox.faults.add({ path: `api/v2/comments/${guid}/*`, delay: 100, times: 1 });
      say('2');
      await settle();
      return fetchRecord();
    });
    await store.refresh();
    await waitFor(() => expect(textsOf(store)).toEqual(['2', '1']));
    await settle();
    expect(entity['comments:count']).toBe(2);
  });

  test('a comment stays if nobody can tell what has happened to it', async () => {
    const { guid, say, openStore } = startThread(1);
    const store = await openStore();
    const { guid: gone } = say('2');
    await waitFor(() => expect(textsOf(store)).toEqual(['2', '1']));
    // A deletion is checked by reading the comment. Status 500 does not say that it is gone, so it
    // stays until the refresh below reads a list without it.
    sandbox.faults.add({ path: `api/v2/comments/${guid}/*`, status: 500, times: 1 });
    sandbox.state.comments.delete(guidOf('linus'), gone);
    // The three reads are the first page, '2' when it came in, and the question whether '2' is
    // still there.
    await waitFor(() => expect(requestsTo(`api/v2/comments/${guid}`, 'GET')).toHaveLength(3));
    await settle();
    expect(textsOf(store)).toEqual(['2', '1']);
    await store.refresh();
    expect(textsOf(store)).toEqual(['1']);
  });

  test('a deleted comment does not come back with a page that was on its way', async () => {
    const { guid, openStore } = startThread(20);
    const store = await openStore();
    const [, second] = sandbox.state.comments.under(guid);
    const { api } = serviceLocator;
    const get = api.get.bind(api);
    jest.spyOn(api, 'get').mockImplementationOnce(async (...request) => {
      const page = await get(...request);
      // The page holds 8 to 1, with '2' among them, and is kept back until the store has asked
      // about the deletion. '2' was not in its list at that time, so the store has to remember the
      // deletion in order to leave '2' out of the late page.
      sandbox.state.comments.delete(guidOf('linus'), second!.guid);
      const path = `api/v2/comments/${guid}/${second!._guid}`;
      await waitFor(() => expect(requestsTo(path, 'GET')).toHaveLength(1));
      await settle();
      return page;
    });
    await store.loadComments();
    expect(textsOf(store)).toEqual([...downFrom(20, 3), '1']);
  });

  test('what the member writes stays when its comment is deleted meanwhile', async () => {
    // The post belongs to linus here, and he is the one who deletes ada's comment while she is
    // editing it.
    const { say, openStore } = startThread(1, 'linus');
    const { guid } = say('2', { by: 'ada' });
    const store = await openStore();
    store.setShowInput(true, store.comments[0]);
    store.setText('2, or more');
    sandbox.state.comments.delete(guidOf('linus'), guid);
    await waitFor(() => expect(textsOf(store)).toEqual(['1']));
    // The change has nothing left to apply to, so it fails with one toast. The input must stay
    // open with its text, or the member's words would be lost.
    await store.post();
    expect(toasts).toHaveLength(1);
    expect(store).toMatchObject({ showInput: true, text: '2, or more', saving: false });
  });

  test('deletions during a lost connection show on all pages', async () => {
    const { entity, guid, openStore } = startThread(40);
    const store = await openStore();
    await store.loadComments();
    await store.loadComments();
    const [fifth] = sandbox.state.comments.under(guid).slice(4);
    // The path of a listing has a 0 after the post, where that of a single comment has its _guid,
    // so reads of single comments are not counted.
    const readPages = () => requestsTo(`api/v2/comments/${guid}/0`, 'GET').length;
    const before = readPages();
    await loseConnectionWhile(() => sandbox.state.comments.delete(guidOf('ada'), fifth!.guid));
    // Three pages had been read, 40 to 5. The same 36 places without '5' hold 40 to 6, which is 35
    // comments, and '4', which moves up from the page below.
    await waitFor(() => expect(textsOf(store)).toEqual([...downFrom(40, 6), '4']));
    // One request covers all that was loaded, instead of one for each of the three pages.
    expect(readPages()).toBe(before + 1);
    await waitFor(() => expect(entity['comments:count']).toBe(39));
  });

  test('is made up for after a lost connection', async () => {
    const { entity, guid, say, openStore } = startThread(3);
    const store = await openStore();
    const [first, second] = sandbox.state.comments.under(guid);
    await loseConnectionWhile(() => {
      say('4');
      sandbox.state.comments.delete(guidOf('ada'), second!.guid);
      sandbox.state.vote(guidOf('linus'), first!.guid, 'up');
      say('buy', { spam: true } as object);
    });
    await waitFor(() => expect(textsOf(store)).toEqual(['4', '3', '1']));
    expect(textsOf({ comments: store.spamComments })).toEqual(['buy']);
    expect(store.comments[2]?.['thumbs:up:count']).toBe(1);
    await waitFor(() => expect(entity['comments:count']).toBe(sandbox.state.comments.count(guid)));

    // Without times the fault lasts, so the refresh gets no answer at all. What was shown before
    // has to stay.
    sandbox.faults.add({ path: 'api/v2/comments/*', drop: true });
    await store.refresh();
    expect(textsOf(store)).toEqual(['4', '3', '1']);
  });

  test('an answer to a comment that the server does not find shows nothing, and takes nothing away', async () => {
    const { say, openStore } = startThread();
    const { _guid } = say('1');
    const store = await openStore();
    // Set only after the store has loaded, so it answers the read that follows the reply. An empty
    // list must not be taken as news that '1' was deleted.
    const get = jest.spyOn(serviceLocator.api, 'get').mockResolvedValueOnce({ comments: [] });
    say('reply', { under: `${_guid}:0:0` });
    await waitFor(() => expect(get).toHaveBeenCalled());
    await settle();
    expect(textsOf(store)).toEqual(['1']);
  });

  test('leaves no gap when it was more than a page', async () => {
    const { say, openStore } = startThread(2);
    const store = await openStore();
    await loseConnectionWhile(() => {
      for (let name = 3; name <= 20; name += 1) say(`${name}`);
    });
    // 18 comments were missed, but a page holds 12. Had '2' and '1' stayed below '9', 3 to 8 would
    // be a hole in the list, so the store starts over with the latest page and reads on from
    // there.
    await waitFor(() => expect(textsOf(store)).toEqual(downFrom(20, 9)));
    await store.loadComments();
    expect(textsOf(store)).toEqual(downFrom(20));
  });

  test('leaves no gap either when the comments open again', async () => {
    const { say, openStore } = startThread(30);
    const store = await openStore();
    store.release();
    for (let name = 31; name <= 50; name += 1) say(`${name}`);
    await store.loadComments();
    await settle();
    await waitFor(() => expect(store.comments[0]?.description).toBe('50'));
    // The latest page, 50 to 39, does not reach down to the '30' that was shown before. The pages
    // that follow have to bring 38 to 31 as well.
    while (store.loadPrevious) await store.loadComments();
    expect(textsOf(store)).toEqual(downFrom(50));
  });

  test('goes on for one view when the other closes, and again when that reopens', async () => {
    const { say, openStore } = startThread(1);
    const [one, other] = [await openStore(), await openStore()];
    const emit = jest.spyOn(socket, 'emit');
    one.release();
    say('2');
    await waitFor(() => expect(textsOf(other)).toEqual(['2', '1']));
    expect(textsOf(one)).toEqual(['1']);
    // Both stores are in the same room. Leaving it when the first one closes would cut off the
    // other, so leave goes out only with the last release, and only once.
    expect(emit).not.toHaveBeenCalled();

    other.release();
    expect(socket.socket?.listeners('comment')).toHaveLength(0);
    expect(emit.mock.calls).toEqual([['leave', other.socketRoomName]]);
    emit.mockRestore();
    await one.loadComments();
    await waitFor(() => expect(textsOf(one)).toEqual(['2', '1']));
    await settle();
    // '2' could still have come with the page that was read on opening. '3' is said afterwards, so
    // it shows that the store hears events again.
    say('3');
    await waitFor(() => expect(textsOf(one)).toEqual(['3', '2', '1']));
  });
});

describe('writing', () => {
  test('a comment that was written on the screen of the post counts once in its feed too', async () => {
    const { entity, openStore } = startThread(1);
    const inFeed = await openStore();
    inFeed.release();
    const onScreen = await openStore();
    onScreen.setText('Hello');
    await onScreen.post();
    onScreen.release();
    // This store meets 'Hello' for the first time here, but the entity they share has counted it
    // already. A comment that is new to a list is not always new to the number.
    await inFeed.loadComments();
    await waitFor(() => expect(textsOf(inFeed)).toEqual(['Hello', '1']));
    expect(entity['comments:count']).toBe(2);
  });

  test('a reply counts once, for its comment and for the post', async () => {
    const { entity, openStore } = startThread(1);
    const store = await openStore();
    const replies = await openStore(store.comments[0]);
    replies.setText('Yes & no');
    await replies.post();
    await settle();
    // Waits a second time, so that a late echo of the reply would also be in before the counts are
    // checked.
    await settle();
    expect(textsOf(replies)).toEqual(['Yes &amp; no']);
    expect(store.comments[0]?.replies_count).toBe(1);
    expect(entity['comments:count']).toBe(2);

    await replies.delete(replies.comments[0]!.guid);
    expect(replies.comments).toEqual([]);
    expect(store.comments[0]?.replies_count).toBe(0);
    expect(entity['comments:count']).toBe(1);
  });

  test('a comment that is out before the first page comes stands there once', async () => {
    const { guid, say } = startThread();
    say('1');
    const store = new CommentsStore(ActivityModel.create({ guid }));
    open.push(store);
    sandbox.faults.add({ path: 'api/v2/comments/*', delay: 100, times: 1 });
    const load = store.loadComments();
    store.setText('Hello');
    await store.post();
    // The first page is still under way, so '1' is absent. When that page comes, it has to merge
    // with the comment that already stands here and not repeat it.
    expect(textsOf(store)).toEqual(['Hello']);
    say('3');
    await load;
    expect(textsOf(store)).toEqual(['3', 'Hello', '1']);
  });

  test.each([
    ['a refresh', (store: CommentsStore) => store.refresh()],
    ['a new connection', () => loseConnectionWhile(() => {})],
  ])('a comment that %s shows before its own answer comes counts once', async (_, readAnew) => {
    const { entity, openStore } = startThread(1);
    const store = await openStore();
    const { api } = serviceLocator;
    const post = api.post.bind(api);
    jest.spyOn(api, 'post').mockImplementationOnce(async (...request) => {
      // The server has stored the comment, but its answer is held back until the store shows
      // 'Hello' from a fresh read. The answer then brings a comment that is listed and counted
      // already.
      const answer = await post(...request);
      await readAnew(store);
      await waitFor(() => expect(textsOf(store)).toEqual(['Hello', '1']));
      return answer;
    });
    store.setText('Hello');
    await store.post();
    expect(textsOf(store)).toEqual(['Hello', '1']);
    await waitFor(() => expect(entity['comments:count']).toBe(2));
  });

  test('a comment is deleted where it stands by then', async () => {
    const { guid, say, openStore } = startThread(3);
    const store = await openStore();
    const [, second] = sandbox.state.comments.under(guid);
    sandbox.faults.add({ path: 'api/v1/comments/*', method: 'DELETE', delay: 100 });
    const deletion = store.delete(second!.guid);
    expect(store.comments.map((comment) => comment.is_leaving)).toEqual([false, true, false]);
    // Moves '2' from index 1 to index 2 while its deletion is under way. Removing by the index
    // from the start of the call would take out '3' instead.
    say('4');
    await waitFor(() => expect(store.comments).toHaveLength(4));
    await deletion;
    expect(textsOf(store)).toEqual(['4', '3', '1']);
  });

  test('a comment counts wherever the post is shown', async () => {
    const { guid, openStore } = startThread();
    // A second model of the same post, separate from the entity of the store. It learns the new
    // number only because followChanges is applied to it.
    const elsewhere = ActivityModel.create({ guid, 'comments:count': 0 });
    const unfollow = followChanges(elsewhere);
    const store = await openStore();
    store.setText('Hello');
    await store.post();
    expect(elsewhere['comments:count']).toBe(1);
    await store.delete(store.comments[0]!.guid);
    expect(elsewhere['comments:count']).toBe(0);
    unfollow();
  });

  test('a comment is deleted though it is gone already', async () => {
    const { guid, openStore } = startThread(2);
    const store = await openStore();
    // Nobody tells of it.
    store.unlisten();
    const [first] = sandbox.state.comments.under(guid);
    sandbox.state.comments.delete(guidOf('ada'), first!.guid);
    // The server no longer has this comment. For the member the result is what was asked for, so
    // the store removes it as after any deletion.
    await store.delete(first!.guid);
    expect(textsOf(store)).toEqual(['2']);
  });

  test('a deleted comment does not come back while the server is out of reach', async () => {
    const { guid, openStore } = startThread(2);
    const store = await openStore();
    const [first] = sandbox.state.comments.under(guid);
    await store.delete(first!.guid);
    // The new store gets nothing from the server, so what it shows must come from a copy that the
    // client kept. The deletion has to have reached that copy too.
    sandbox.faults.add({ path: 'api/v2/comments/*', drop: true });
    expect(textsOf(await openStore())).toEqual(['2']);
  });

  test.each<[string, Partial<FaultRule>]>([
    ['refused', { status: 400, body: { message: 'Too many comments' } }],
    ['lost', { drop: true }],
  ])('what is %s can be sent again', async (_, fault) => {
    const { openStore } = startThread();
    const store = await openStore();
    store.setShowInput(true);
    store.setText('Hello', 1);
    // add returns a function that ends the fault, which lets the second attempt below go through.
    const endFault = sandbox.faults.add({ path: 'api/v1/comments/*', ...fault });
    await store.post();
    expect(store).toMatchObject({ text: 'Hello', mature: 1, showInput: true, saving: false });
    expect(toasts).toHaveLength(1);

    endFault();
    // The second call begins while the first is still sending, and must not publish 'Hello' again.
    await Promise.all([store.post(), store.post()]);
    expect(textsOf(store)).toEqual(['Hello']);
    expect(store).toMatchObject({ text: '', mature: 0, showInput: false });
  });

  test('a comment, a change or a deletion whose answer is lost has not failed, and is made once', async () => {
    const { entity, guid, openStore } = startThread();
    const store = await openStore();
    const loseAnswer = (path: string, method: string) =>
      sandbox.faults.add({ path: `api/v1/comments/${path}`, method, loseAnswer: true, times: 1 });

    loseAnswer(`${guid}*`, 'POST');
    // The server lists an ampersand in escaped form, so recognising this comment there takes more
    // than comparing the two strings as they are.
    store.setText('Tom & Jerry');
    await store.post();
    expect(store).toMatchObject({ text: '', saving: false });
    const [comment] = store.comments;
    loseAnswer('update/*', 'POST');
    store.setShowInput(true, comment);
    store.setText('Tom');
    await store.post();
    expect(textsOf(store)).toEqual(['Tom']);
    expect(sandbox.state.comments.under(guid)).toMatchObject([{ description: 'Tom' }]);
    expect(entity['comments:count']).toBe(1);

    const operation = 'SetCommentPinnedState';
    sandbox.faults.add({ path: 'api/graphql', operation, loseAnswer: true, times: 1 });
    await store.setPinned(comment!.guid, true);
    expect(comment).toMatchObject({ pinned: true });

    loseAnswer('*', 'DELETE');
    await store.delete(comment!.guid);
    expect(store.comments).toEqual([]);
    expect(toasts).toEqual([]);
  });

  test('a comment that never arrives is not taken for an earlier one, further up than was read', async () => {
    const { guid, openStore, say } = startThread();
    say('Tea', { by: 'ada' });
    // Twelve newer comments fill the first page, so the store has not seen the old 'Tea'. If it
    // comes across that one while looking for the lost comment, it must not conclude that the new
    // one arrived.
    for (let more = 0; more < 12; more += 1) say('Coffee');
    const store = await openStore();
    store.setText('Tea');
    sandbox.faults.add({ path: `api/v1/comments/${guid}*`, drop: true, times: 1 });
    await store.post();
    expect(store.text).toBe('Tea');
    expect(toasts).toHaveLength(1);
  });

  test('a comment that arrives after its member has heard of a failure is not sent again', async () => {
    const { guid, openStore, say } = startThread();
    say('Late', { by: 'ada' });
    const store = await openStore();
    store.setText('Late');
    sandbox.faults.add({ path: `api/v1/comments/${guid}*`, drop: true, times: 1 });
    await store.post();
    expect(toasts).toHaveLength(1);
    // Plays the lost comment that reaches the server late. The next post has to find it instead of
    // sending; the server then holds two, this one and the earlier 'Late', where a third would
    // mean it was published twice.
    say('Late', { by: 'ada' });
    await store.post();
    expect(store.text).toBe('');
    expect(sandbox.state.comments.under(guid)).toHaveLength(2);
  });

  test('a comment that the server has when it breaks down has not failed', async () => {
    const { guid, openStore } = startThread();
    const store = await openStore();
    const { comments } = sandbox.state;
    const post = comments.post.bind(comments);
    // Stores the comment and then fails the request. A failing answer therefore does not prove
    // that nothing was saved, and the store has to look before it reports a failure.
    jest.spyOn(comments, 'post').mockImplementationOnce((...comment) => {
      post(...comment);
      throw new Error('Nobody could be notified');
    });
    store.setText('Published');
    await store.post();
    expect([store.text, toasts]).toEqual(['', []]);
    expect(textsOf(store)).toEqual(['Published']);
    expect(comments.under(guid)).toHaveLength(1);
  });

  test('a comment waits for its picture', async () => {
    const store = await startThread().openStore();
    store.setText('Look');
    // Says that there is an attachment while no upload has finished, which is the state in which
    // posting has to wait. The text stays for the next attempt.
    store.attachment.setHasAttachment(true);
    await store.post();
    expect(store).toMatchObject({ text: 'Look', comments: [] });
    expect(toasts).toEqual(['Uploading media, please wait']);
    store.attachment.clear();
    await store.post();
    expect(textsOf(store)).toEqual(['Look']);
  });

  test('a comment waits for what is yet to come from the gallery', async () => {
    const store = await startThread().openStore();
    store.setText('Look');
    // A promise runs its function at once, so choose is set before it is used; the compiler cannot
    // see that, hence the exclamation mark.
    let choose!: (picked: null) => void;
    const gallery = jest.spyOn(serviceLocator.resolve('attachment'), 'gallery');
    gallery.mockReturnValueOnce(new Promise((resolve) => void (choose = resolve)));
    // Not awaited, because it cannot end before choose is called. Posting has to be held back
    // during that time, although no picture has been picked yet.
    const picking = store.gallery();
    await store.post();
    expect(toasts).toEqual(['Uploading media, please wait']);
    choose(null);
    await picking;
    await store.post();
    expect(textsOf(store)).toEqual(['Look']);
  });

  test('a picture that is refused makes room, and the member knows why', async () => {
    const store = await startThread().openStore();
    sandbox.faults.add({ path: 'api/v1/media', status: 400, body: { message: 'Too large' } });
    const file = lendBrowserFiles(sandbox.url)(Buffer.from('x'));
    await store.onAttachedMedia({ uri: 'blob:x', type: 'image', width: 1, height: 1, file });
    expect(toasts).toEqual(['Too large']);
    expect(store.attachment.hasAttachment).toBe(false);
  });

  test('a failure after the comment is out is not told as one of the comment', async () => {
    const store = await startThread().openStore();
    trackClick.mockImplementationOnce(() => {
      throw new Error('No analytics');
    });
    store.setText('Hello');
    // The error of the analytics may come out of post. It is swallowed here because only the state
    // of the input and the absence of a toast matter.
    await store.post().catch(() => {});
    expect(store).toMatchObject({ text: '', saving: false });
    expect(toasts).toEqual([]);
  });

  test('drafts wait, each at its place, and not for another account', async () => {
    const { openStore } = startThread(2);
    const store = await openStore();
    const [, first] = store.comments;
    store.setShowInput(true);
    store.setText('@grace I think');
    store.setShowInput(false);
    await store.refresh();
    // One post now has two drafts, that of a new comment and that of a change to '1'. The text of
    // one must not turn up in the other, nor among the replies to '1'.
    store.setShowInput(true, first);
    store.setText('1, or so');
    store.setShowInput(false);
    store.release();

    // A new store, so the drafts cannot come from fields of the old one.
    const later = await openStore();
    later.setShowInput(true);
    expect(later.text).toBe('@grace I think');
    later.setShowInput(true, later.comments[1]);
    expect(later.text).toBe('1, or so');
    expect((await openStore(first)).text).toBe('');
    expect((await startThread().openStore()).text).toBe('');

    await signIn('linus');
    expect(new CommentsStore(store.entity).text).toBe('');
    // As after a restart, the account finds what is on the device.
    await signIn();
    const restored = await openStore();
    expect(restored.text).toBe('@grace I think');
    await restored.post();
    // Signing over and back reads from the device again. A draft that posting had cleared only
    // from memory would return here.
    await signIn('linus');
    await signIn();
    expect((await openStore()).text).toBe('');
  });

  test('a comment that went out when the app ended is not written anew', async () => {
    const { openStore, say } = startThread();
    const store = await openStore();
    // Written with two blanks, while the comment on the server has one. The draft still has to be
    // recognised as the one that went out.
    store.setText('Tea &  toast');
    // The text is emptied on the stored record, which leaves a comment by ada without words. It
    // must not match the later draft that has a picture and no text.
    say('A picture', { by: 'ada' }).description = '';
    say('Tea & toast', { by: 'ada' });
    await signIn('linus');
    await signIn();
    const restored = new CommentsStore(store.entity);
    open.push(restored);
    restored.setShowInput(true);
    expect(restored.text).toBe('Tea &  toast');
    await restored.loadComments();
    expect(restored.text).toBe('');
    // Nor is a picture that comes next taken for an earlier one without a word.
    restored.attachment.setMedia('image/png', '9', 'file://next');
    await restored.loadComments();
    expect(restored.attachment.hasAttachment).toBe(true);
    // The same words, typed again after the old draft was settled, are a new draft. The comment
    // that already stands in the thread must not wipe them.
    restored.setText('Tea & toast');
    restored.setShowInput(true);
    expect(restored.text).toBe('Tea & toast');
  });

  test('nor is it sent anew where others have said so much since that it is out of view', async () => {
    const { entity, openStore, say } = startThread();
    (await openStore()).setText('Tea');
    say('Tea', { by: 'ada' });
    // Pushes 'Tea' off the first page, so loading alone cannot tell that the draft went out, and
    // it is still in the input afterwards.
    for (let more = 0; more < 12; more += 1) say('Coffee');
    await signIn('linus');
    await signIn();
    const restored = await openStore();
    expect(restored.text).toBe('Tea');
    const before = requestsTo('api/v1/comments').length;
    // post finds the comment further down and sends nothing. Here 'Tea' is younger than the draft;
    // an older one, as in the test with the dropped request, would not count as its arrival.
    await restored.post();
    expect(requestsTo('api/v1/comments')).toHaveLength(before);
    expect(textsOf(restored).filter((text) => text === 'Tea')).toHaveLength(1);
    await waitFor(() => expect(entity['comments:count']).toBe(13));
    // The draft is settled by now, so the same word is a comment of its own and does go out.
    restored.setText('Tea');
    await restored.post();
    expect(requestsTo('api/v1/comments')).toHaveLength(before + 1);
  });

  test('a mention that the app has written goes with the input, and takes nothing away', async () => {
    const store = await startThread().openStore();
    store.setShowInput(true, undefined, '@grace ');
    expect(store).toMatchObject({ text: '@grace ', selection: { start: 7, end: 7 } });
    store.setShowInput(false);
    expect(store.text).toBe('');
    store.setText('Well');
    store.setShowInput(true, undefined, '@grace ');
    store.setShowInput(false);
    // The mention is put in front of the member's own text. Closing drops a mention that stands
    // alone, but once there are words of the member, the whole text stays.
    expect(store.text).toBe('@grace Well');
  });

  test('nobody writes where comments are closed', async () => {
    const { entity, openStore } = startThread();
    const store = await openStore();
    entity.allow_comments = false;
    store.setShowInput(true, undefined, '@grace ');
    expect(store).toMatchObject({ showInput: false, text: '' });
  });
});

describe('editing', () => {
  const addPicture = () =>
    sandbox.state.media.upload(guidOf('ada'), { content: '', mime: 'image/png' }).guid;

  test('the text is that of the comment, and goes back as such', async () => {
    const { say, openStore } = startThread();
    say('Tom & Jerry', { by: 'ada' });
    const store = await openStore();
    const [comment] = store.comments;
    store.setShowInput(true, comment);
    expect(store.text).toBe('Tom & Jerry');
    store.setText('Tom & Jerry <3');
    await store.post();
    // toEqual allows no other field, so a change sends its text and nothing more. The text must go
    // out unescaped, or the ampersand would be escaped once more.
    expect(requestsTo('api/v1/comments/update').at(-1)?.body).toEqual({
      comment: 'Tom & Jerry <3',
    });
    expect(textsOf(store)).toEqual(['Tom &amp; Jerry &lt;3']);
    expect(store).toMatchObject({ edit: undefined, showInput: false, text: '' });
  });

  test('a picture goes only once the change is saved', async () => {
    const { say, openStore } = startThread();
    const attachment_guid = addPicture();
    say('Look', { by: 'ada', attachment_guid } as object);
    const store = await openStore();
    const [comment] = store.comments;
    store.setShowInput(true, comment);
    expect(store.attachment).toMatchObject({ type: 'image', guid: attachment_guid });
    store.attachment.delete();
    store.setShowInput(false);
    // Closing gives up the change, so the input is empty while the comment keeps its picture. The
    // second round below starts from that picture again.
    expect(store.attachment.hasAttachment).toBe(false);

    store.setShowInput(true, comment);
    store.attachment.delete();
    await store.post();
    await waitFor(() => expect(comment?.attachment_guid).toBe(''));
    expect(comment?.hasMedia()).toBe(false);
    // The picture is taken off by saving the comment. No request deletes the file itself, which
    // would hit the published comment even if the change were given up.
    expect(requestsTo('api/v1/media', 'DELETE')).toEqual([]);
  });

  test('a video leaves the phone once its comment is out, and not before', async () => {
    const { say, openStore } = startThread();
    say('Look', { by: 'ada' });
    const store = await openStore();
    const [published] = store.comments;
    // The first round writes a new comment, the second changes a published one. Each has its own
    // uri, so the call from the first cannot satisfy the check of the second.
    for (const edit of [undefined, published]) {
      const uri = `file:///${edit ? 'second' : 'first'}.mp4`;
      store.setShowInput(true, edit);
      store.setText('Look here');
      store.attachment.setMedia('video/mp4', addPicture(), uri);
      const endFault = sandbox.faults.add({ path: 'api/v1/comments/*', status: 400 });
      await store.post();
      // The refused comment can be sent again, and the file on the device has to be there until
      // one attempt succeeds.
      expect(mockDiscardFile).not.toHaveBeenCalledWith(uri);
      endFault();
      await store.post();
      expect(mockDiscardFile).toHaveBeenLastCalledWith(uri);
    }
  });

  test('the link of an edited comment stays with it', async () => {
    const { say, openStore } = startThread();
    say('See example.com/page', { by: 'ada' });
    const store = await openStore();
    store.setShowInput(true, store.comments[0]);
    store.embed.setMeta({ url: 'https://example.com/page', title: 'A page' });
    await store.post();
    expect(store.comments[0]).toMatchObject({ perma_url: 'https://example.com/page' });
    store.setText('Plain');
    await store.post();
    const { body } = requestsTo('api/v1/comments').at(-1)!;
    // The link belonged to the change before. The exact comparison would fail if any field of it
    // were carried over into this new comment.
    expect(body).toEqual({ comment: 'Plain', mature: 0, parent_path: '0:0:0' });
  });

  test('a change that the server has taken has not failed, whatever it answers next', async () => {
    const { say, openStore } = startThread();
    say('Look', { by: 'ada', attachment_guid: addPicture() } as object);
    const store = await openStore();
    store.setShowInput(true, store.comments[0]);
    store.attachment.delete();
    store.setText('Gone');
    // Reads under v2 fail while writes under v1 go through. The store cannot fetch the changed
    // comment, so it has to show the new text and the removed picture from what it sent.
    sandbox.faults.add({ path: 'api/v2/comments/*', status: 500 });
    await store.post();
    expect(toasts).toEqual([]);
    expect(store.comments[0]).toMatchObject({ description: 'Gone', attachment_guid: '' });
  });
});
