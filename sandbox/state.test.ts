/*
 * Checks the rules of the in-memory state without starting a server. Each test gets a fresh state
 * with the sample data, changes it through the tables as one of the sample members, and then reads
 * the tables or asks a `Presenter` what a certain member would see.
 */
import { Presenter } from './Presenter';
import { createState, type SandboxState } from './state';

let state: SandboxState;
beforeEach(() => (state = createState()));

/**
 * An unknown name gives an empty guid instead of an error.
 */
const guidOf = (username: string) => state.members.lookUp(username)?.guid ?? '';
const seenBy = (username: string) => new Presenter(state, 'http://sandbox/', guidOf(username));

test('the picture of a paid post is veiled for all but those who have it open', () => {
  const post = state.posts.all().find(({ title }) => title.startsWith('November print'));
  if (!post) throw new Error('The sample post is gone');
  const fetchPicture = (username: string) => {
    const { large = '' } = seenBy(username).activity(post).thumbnails as Record<string, string>;
    const { pathname, search } = new URL(large);
    // The path starts with a slash, so index 4 is its fourth segment.
    return state.media.still(pathname.split('/')[4] ?? '', search.includes('unlock_paywall'));
  };
  const [veiled, open] = [fetchPicture('ada'), fetchPicture('ines')];
  // The veiled picture comes as a small buffer, the open one as the name of a file.
  expect(veiled?.content).toBeInstanceOf(Buffer);
  expect(veiled?.content.length).toBeLessThan(1000);
  expect(open?.content).toMatch(/^[\w-]+\.\w+$/);
  // Unlocks the post directly in the table, without a payment.
  state.posts.unlocked.set(guidOf('ada'), post.guid, true);
  expect(fetchPicture('ada')).toEqual(open);
});

test('a vote in the other direction takes the place of the first', () => {
  const { guid, votes } = state.posts.create(guidOf('ada'), { message: 'Hello' });
  // After each step: up holds ruth; down replaces it; the second down takes it back, leaving both
  // lists empty; up puts her in again.
  for (const direction of ['up', 'down', 'down', 'up'] as const) {
    state.vote(guidOf('ruth'), guid, direction);
  }
  // `setVote` replaces the lists on the same `votes` object, so the one taken at the start shows
  // the outcome.
  expect(votes).toMatchObject({ up: [guidOf('ruth')], down: [] });
});

test('what is written in a private group, for later or by blocked members stays out of sight', () => {
  const [hana, ada] = [guidOf('hana'), guidOf('ada')];
  const group = state.groups.all().find(({ name }) => name === 'Yarn & Yap');
  const write = (fields: object) => state.posts.create(hana, { message: 'Hello', ...fields }).guid;
  const posts = {
    private: write({ container_guid: group?.guid }),
    later: write({ time_created: state.now() + 60 }),
    public: write({}),
  };
  // Names come out in the order of `posts`, whatever the order of the feed; an empty array drops a
  // name.
  const visible = () =>
    Object.entries(posts).flatMap(([name, guid]) =>
      state.posts.feed(ada).some((post) => post.guid === guid) ? name : [],
    );
  expect(visible()).toEqual(['public']);
  state.groups.answerInvitation(ada, group?.guid ?? '', true);
  expect(visible()).toEqual(['private', 'public']);
  // The block hides even the public post, although ada is still in the group.
  state.members.block(hana, ada, true);
  expect(visible()).toEqual([]);
});

test('what others say in a group can be deleted by its moderators', () => {
  const [ada, ruth, sam] = [guidOf('ada'), guidOf('ruth'), guidOf('sam')];
  const group = state.groups.all().find(({ name }) => name === 'Night Sky Watchers');
  const post = state.posts.create(ruth, { message: 'Hello', container_guid: group?.guid });
  const { guid } = state.comments.post(ruth, post.guid, '0:0:0', { description: 'Cheap shoes' });
  // The refused attempt comes first, while the comment still exists.
  expect(() => state.comments.delete(sam, guid)).toThrow('You are not allowed');
  state.comments.delete(ada, guid);
  expect(state.comments.count(post.guid)).toBe(0);
});

test('a conversation stays read when the last message that was read is deleted', () => {
  const [ada, ruth] = [guidOf('ada'), guidOf('ruth')];
  const room = state.chats.create(ada, [ruth]);
  state.chats.send(ruth, room.guid, 'Hello');
  // Sending her own message is what marks ruth's "Hello" as read for ada.
  const { guid } = state.chats.send(ada, room.guid, 'Helo');
  state.chats.deleteMessage(ada, room.guid, guid);
  expect(state.chats.unreadCount(ada, room)).toBe(0);
  state.chats.send(ruth, room.guid, 'Are you there?');
  // Only the new message counts; the deletion must not bring "Hello" back as unread.
  expect(state.chats.unreadCount(ada, room)).toBe(1);
});

test('a post takes its reposts with it, while quotes say that it is gone', () => {
  const [ada, ruth] = [guidOf('ada'), guidOf('ruth')];
  const { guid } = state.posts.create(ada, { message: 'Hello' });
  const revelm = state.posts.revelm(ruth, guid);
  const quote = state.posts.create(ruth, { message: 'Look', revelm_guid: guid });
  // A repost is presented under the guid of the original, with the reposter listed beside it.
  expect(seenBy('sam').activity(revelm)).toMatchObject({
    guid,
    revelm_users: [{ username: 'ruth' }],
    revelms: 1,
    quotes: 1,
  });
  state.posts.delete(ada, guid);
  expect(state.posts.find(revelm.guid)).toBeUndefined();
  expect(seenBy('sam').activity(quote)).toMatchObject({ revelm_deleted: true, message: 'Look' });
});

test('the same posts come out of every start, as many as asked for', () => {
  const messages = () =>
    createState({ posts: 300 })
      .posts.all()
      .map(({ message }) => message);
  expect(messages()).toEqual(messages());
  // The 300 come on top of the posts that a default state already has.
  expect(messages()).toHaveLength(state.posts.size + 300);
});
