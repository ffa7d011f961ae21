/*
 * Runs the feed lists against a sandbox server with a signed-in reader who follows one author.
 * Most tests put posts on that server, let `open` render a list and fetch its store, and then look
 * for the text of the posts. Changes are often made through a second model or on the server
 * directly, to see that the list follows what it did not do itself. `FeedList` and `FeedListV2`
 * have to pass the same tests; `FeedListSticky` has one for its header and its empty state.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { AnimatedFlashList } from '@/kit/lists/AnimatedFlashList';
import { MText } from '@/kit/typography/MText';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';
import { FeedStore } from '@/models/feeds/FeedStore';
import { InjectItem } from '@/models/feeds/InjectItem';
import { addMember, addPosts } from '../../../testing/addPosts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { FeedList } from './FeedList';
import { FeedListSticky } from './FeedListSticky';
import { FeedListV2 } from './FeedListV2';

const FEED = 'api/v2/feeds/subscribed/activities';
const ENTITIES = 'api/v2/entities';

const MockActivity = ({ entity }: { entity: ActivityModel }) => <MText>{entity.message}</MText>;
jest.mock('@/posts/activity/Activity', () => ({
  // Jest lifts this mock above the imports, before `MockActivity` has its value. The arrow
  // function puts off reading it until a row is drawn.
  Activity: (props: { entity: ActivityModel }) => <MockActivity {...props} />,
}));

const sandbox = sandboxFor('ada');
let author: string;

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const reader = addMember(sandbox.state);
  author = addMember(sandbox.state);
  // New members for each test: the reader's feed has the posts of this author to show, and none
  // that an earlier test gave to another.
  sandbox.state.members.subscribe(reader, author, true);
  await signIn(sandbox.state.members.get(reader).username);
});

afterEach(() => {
  jest.restoreAllMocks();
});

const createStore = () => new FeedStore(true).setEndpoint(FEED);

/**
 * Renders before it fetches, so the list has to notice by itself that the store has loaded. A
 * failed fetch must not throw here, or the test of failures would end before its first check.
 */
async function open(List: typeof FeedList | typeof FeedListV2) {
  const feedStore = createStore();
  const view = render(<List feedStore={feedStore} placeholder={<MText>Soon</MText>} />, {
    wrapper: InScreen,
  });
  await feedStore.fetch();
  return { feedStore, ...view };
}

describe.each([
  ['FeedList', FeedList],
  ['FeedListV2', FeedListV2],
])('%s', (_, List) => {
  test('what fails to load is asked for again by the member alone', async () => {
    addPosts(sandbox.state, 15, author);
    // Fails once, so that pressing "Try again" gets an answer.
    sandbox.faults.add({ path: FEED, status: 500, times: 1 });
    const { feedStore } = await open(List);

    await screen.findByText("Can't load.");
    fireEvent.press(screen.getByText('Try again'));
    await screen.findByText('Post 14');
    expect(screen.queryByText('Try again')).toBeNull();

    // Now the first page is there already: the failure has to show beside the posts, not in their
    // place.
    sandbox.faults.add({ path: ENTITIES, status: 500 });
    await feedStore.loadMore();
    await screen.findByText("Can't load more.");
    expect(screen.getByText('Post 14')).toBeTruthy();
  });

  test('a post that the member hides in one place is gone from the others', async () => {
    // The first guid is that of the newest post: of three, "Post 2".
    const [guid] = addPosts(sandbox.state, 3, author);
    await open(List);
    await screen.findByText('Post 2');
    // This model is not the one in the list. The two have just the guid in common, so the list
    // must find its post by that.
    await act(() => ActivityModel.create({ guid }).hideEntity());
    expect(screen.queryByText('Post 2')).toBeNull();
    expect(screen.getByText('Post 1')).toBeTruthy();
  });

  test('a boosted post that the member hides is gone wherever the feed had it', async () => {
    const [guid] = addPosts(sandbox.state, 2, author);
    const { feedStore } = await open(List);
    await screen.findByText('Post 1');
    const boosts = [0, 1, 2].map(() => {
      return ActivityModel.create({ guid, boosted: true, message: 'Buy this' });
    });
    act(() => feedStore.addEntities(boosts));
    // Boosts of the same post may stand in a feed several times, so hiding one has to remove all
    // three.
    expect(screen.getAllByText('Buy this')).toHaveLength(3);
    await act(() => boosts[0]!.hideEntity());
    expect(screen.queryByText('Buy this')).toBeNull();
    expect(screen.getByText('Post 0')).toBeTruthy();
  });

  test('a repost that the member takes back in one place is gone from the others', async () => {
    const [guid = ''] = addPosts(sandbox.state, 1, author);
    const reader = serviceLocator.session.guid!;
    // The post is the author's and stands in the reader's own feed through the repost alone.
    sandbox.state.posts.revelm(reader, guid);
    const feedStore = new FeedStore().setEndpoint(`api/v2/feeds/container/${reader}/activities`);
    render(<List feedStore={feedStore} />, { wrapper: InScreen });
    await feedStore.fetch();
    await screen.findByText('Post 0');
    await act(() => ActivityModel.create({ guid, has_revelmed: true }).deleteRevelm());
    expect(screen.queryByText('Post 0')).toBeNull();
  });

  test('the posts of somebody whom the member blocks are gone at once', async () => {
    addPosts(sandbox.state, 1, author);
    await open(List);
    await screen.findByText('Post 0');
    await act(() => UserModel.create({ guid: author }).toggleBlock(true));
    expect(screen.queryByText('Post 0')).toBeNull();

    // On another device the member has blocked somebody else instead.
    const { members } = sandbox.state;
    const reader = serviceLocator.session.guid!;
    // Done on the server, so the app learns of it with the next `fetch` of the block list. One
    // member is blocked before and after: comparing the number of blocked members would miss the
    // change.
    members.block(reader, author, false);
    members.block(reader, addMember(sandbox.state), true);
    await act(() => serviceLocator.resolve('blockList').fetch());
    // The feed was not fetched again. The store must have kept the post while the list left it
    // out.
    expect(screen.getByText('Post 0')).toBeTruthy();
  });

  test('a feed reads on at its end, but not while it is out of sight', async () => {
    addPosts(sandbox.state, 15, author);
    const { feedStore, rerender } = await open(List);
    // No real scrolling takes place in a test, so the event is sent to the list by hand.
    const reachEnd = () => fireEvent(screen.UNSAFE_getByType(AnimatedFlashList), 'endReached');
    rerender(<List feedStore={feedStore} hideContent />);
    reachEnd();
    expect(feedStore.loading).toBe(false);
    rerender(<List feedStore={feedStore} />);
    reachEnd();
    expect(feedStore.loading).toBe(true);
    // Lets the request end before the test does.
    await waitFor(() => expect(feedStore.loading).toBe(false));
  });

  test('an empty feed says so once that is known', async () => {
    const { feedStore, rerender } = await open(List);
    await screen.findByText('Your newsfeed is empty');

    rerender(<List emptyMessage="Nobody is blocked" feedStore={feedStore} />);
    expect(screen.getByText('Nobody is blocked')).toBeTruthy();
    // `emptyMessage` is left out again, so the usual text is the one that would show if
    // `hideContent` did not prevent it.
    rerender(<List feedStore={feedStore} hideContent />);
    expect(screen.queryByText('Your newsfeed is empty')).toBeNull();
  });
});

// The injected item is a row too, so the list is not empty in FlashList's eyes and its
// `ListEmptyComponent` would not appear.
test('below what the store has put above its posts, a list without posts says so', async () => {
  const header = new InjectItem(0, 'trends', () => <MText>Trends</MText>);
  const feedStore = createStore().setInjectedItems([header]);
  render(<FeedListSticky feedStore={feedStore} header={<MText>Tabs</MText>} />, {
    wrapper: InScreen,
  });
  // Before the first fetch nobody knows whether there are posts.
  expect(screen.queryByText('Your newsfeed is empty')).toBeNull();
  await feedStore.fetch();
  await screen.findByText('Your newsfeed is empty');
  expect(screen.getByText('Trends')).toBeTruthy();
  expect(screen.getByText('Tabs')).toBeTruthy();
});
