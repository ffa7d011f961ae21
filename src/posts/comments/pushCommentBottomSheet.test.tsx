/*
 * Opens the sheet of comments as the app would and follows it through loading, paging, writing,
 * failing and closing. pushCommentBottomSheet hands its route to a mocked push, and show draws
 * that route in a small navigator of its own. The server is a sandbox that the tests fill with
 * posts and comments, make fail by path, and ask how many requests came in. Most tests keep the
 * CommentsStore that open returns, to act on it directly or to wait for its state.
 */
import { NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, FlatList } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BottomSheetScreen } from '@/kit/sheets/BottomSheetScreen';
import type { BottomSheetParams, RouteSheetControls } from '@/kit/sheets/pushBottomSheet';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { GroupModel } from '@/models/entities/GroupModel';
import { getSingle } from '@/models/services/postsApi';
import type { Guid } from '../../../sandbox/data/records';
import { urnOf } from '../../../sandbox/state/Comments';
import { addPosts } from '../../../testing/addPosts';
import { PHONE } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { CommentModel } from './CommentModel';
import { CommentsStore } from './CommentsStore';
import { pushCommentBottomSheet } from './pushCommentBottomSheet';

// A sheet takes its time to open and to slide away when the machine is busy.
configure({ asyncUtilTimeout: 10_000 });

const Stack = createStackNavigator<ParamListBase>();

const sandbox = sandboxFor('ada');
let linus: Guid;
beforeAll(async () => {
  linus = sandbox.state.members.lookUp('linus')!.guid;
});
beforeEach(() => {
  // React Navigation warns of the functions among the parameters: no link leads to a sheet.
  jest.spyOn(console, 'warn').mockImplementation();
});

const addPost = () => addPosts(sandbox.state, 1, linus)[0]!;
const comment = (post: Guid, description: string) =>
  sandbox.state.comments.post(linus, post, '0:0:0', { description });
/**
 * Counts the reading of listings at every level of the post; sending a comment goes to a v1 path
 * and is left out.
 */
const countRequests = (post: Guid) =>
  sandbox.requests.filter(({ path }) => path.startsWith(`api/v2/comments/${post}`)).length;
/**
 * React Native's BackHandler listens for this event, so it stands for the hardware button.
 */
const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));
const findField = () => screen.findByTestId('CommentTextInput');

/**
 * The changes are laid over the record from the server, for instance to close the comments of a
 * post.
 */
async function open(post: Guid, changes = {}, group?: GroupModel): Promise<CommentsStore> {
  const { activity } = await getSingle(post);
  const store = new CommentsStore(ActivityModel.create({ ...activity, ...changes }));
  pushCommentBottomSheet(store, { group });
  show();
  return store;
}

/** Draws the sheet that was opened last. */
function show(): void {
  // The mocked push draws nothing; the recorded name and parameters become the top route, with
  // Newsfeed beneath it to go back to.
  const [name, params] = screens.push.mock.lastCall as [string, object];
  // Without initial metrics the provider would wait for a native measurement and draw no children.
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer initialState={{ routes: [{ name: 'Newsfeed' }, { name, params }] }}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="Newsfeed">{() => null}</Stack.Screen>
          <Stack.Screen component={BottomSheetScreen} name="BottomSheet" />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
}

test('the comments are asked for before their sheet is drawn, and once', async () => {
  const post = addPost();
  comment(post, 'Soup?');
  const { activity } = await getSingle(post);
  const store = new CommentsStore(ActivityModel.create(activity));
  pushCommentBottomSheet(store);
  // Nothing is on screen yet, so the comments can only have come from the push itself.
  await waitFor(() => expect(store.comments).toHaveLength(1));
  show();
  await screen.findByText('Soup?');
  // Still one request after drawing: the screen uses what the store has loaded.
  expect(countRequests(post)).toBe(1);
});

test('the back button closes the field, then leaves the replies, then the sheet', async () => {
  const post = addPost();
  comment(post, 'Soup?');
  const store = await open(post);
  const leaveRoom = jest.spyOn(serviceLocator.socket, 'leave');
  fireEvent.press(await screen.findByText('Reply'));
  await findField();
  screen.getByText('Reply to @linus');

  // Each press takes away one layer, and the next waits until that layer is gone, or it could land
  // on the one still closing.
  pressBack();
  await waitFor(() => expect(screen.queryByTestId('CommentTextInput')).toBeNull());
  screen.getByText('Add your reply');
  pressBack();
  await waitFor(() => expect(screen.queryByText('Add your reply')).toBeNull());
  screen.getByText('Add your comment');
  pressBack();
  await waitFor(() => expect(screen.queryByText('Add your comment')).toBeNull());
  // The sheet is hidden from the moment it falls, and over once it is down.
  await waitFor(() => expect(leaveRoom).toHaveBeenCalledWith(store.socketRoomName));
});

test('whoever comes for an answer to a reply is led to it, however much was said since', async () => {
  const post = addPost();
  const under = (path: string, description: string) =>
    sandbox.state.comments.post(linus, post, path, { description });
  const { _guid: top } = comment(post, 'Soup?');
  const { _guid: reply } = under(`${top}:0:0`, 'Which one?');
  const answer = under(`${top}:${reply}:0`, 'The red one');
  // Fourteen later entries on every level outnumber a page of twelve, so the latest page would not
  // hold the answer or the comments leading to it.
  for (let index = 0; index < 14; index++) {
    comment(post, 'Hello');
    under(`${top}:0:0`, 'No');
    under(`${top}:${reply}:0`, 'Me too');
  }
  const params = { focusedCommentUrn: urnOf(answer) };
  // The urn is taken from the parameters of the current screen, so it has to be in place before
  // the sheet is pushed.
  screens.getCurrentState.mockReturnValueOnce({ params });
  await open(post);
  await screen.findByText('The red one');
});

test.each([
  ['opens where nobody has written', {}, true],
  ['stays closed where nobody may', { allow_comments: false }, false],
])('the field %s', async (_, changes, isOpen) => {
  const store = await open(addPost(), changes);
  // Whether the field opens depends on the loaded comments, so looking for it earlier would prove
  // nothing in the closed case.
  await waitFor(() => expect(store.loaded).toBe(true));
  expect(screen.queryByTestId('CommentTextInput') !== null).toBe(isOpen);
});

test('who has sent a comment sees it, who could not goes on where they were', async () => {
  const store = await open(addPost());
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  const field = await findField();
  const send = () => fireEvent.press(screen.getByTestId('PostCommentButton'));
  fireEvent.changeText(field, 'Soup!');

  // Fails one request and then lets the path work again, so the second attempt can succeed with
  // the same text.
  sandbox.faults.add({ path: 'api/v1/comments/*', status: 500, times: 1 });
  send();
  expect(store.saving).toBe(true);
  await waitFor(() => expect(store.saving).toBe(false));
  expect(scroll).not.toHaveBeenCalled();

  // Presses again until a press starts a save, and stops as soon as saving is true.
  await waitFor(() => (send(), expect(store.saving).toBe(true)));
  await screen.findByText('Soup!');
  await waitFor(() => expect(scroll).toHaveBeenCalledWith({ offset: 0, animated: false }));
});

test('after a first page that failed, a comment brings the others too', async () => {
  const post = addPost();
  comment(post, 'Soup?');
  // Matches the listings but not the v1 path for sending, and lasts until it is cleared.
  sandbox.faults.add({ path: `api/v2/comments/${post}/*`, status: 500 });
  const store = await open(post);
  await screen.findByText('Try again');
  sandbox.faults.clear();
  act(() => store.setShowInput(true));
  fireEvent.changeText(await findField(), 'Soup!');
  fireEvent.press(screen.getByTestId('PostCommentButton'));
  await screen.findByText('Soup!');
  // The older comment was never loaded before, so seeing it shows that the first page was fetched
  // after all.
  await screen.findByText('Soup?');
  expect(screen.queryByText('Try again')).toBeNull();
});

test('the end of the list brings the next page, however often it was reached before a refresh', async () => {
  const post = addPost();
  // Two more than a page holds: the first page has Comment 2 to Comment 13, and the next brings
  // the remaining two.
  for (let index = 0; index < 14; index++) comment(post, `Comment ${index}`);
  const store = await open(post);
  await screen.findByText('Comment 13');
  const reachEnd = () => fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  const isWhole = () => waitFor(() => expect(store.comments).toHaveLength(14));
  // Reaching the end twice in a row must not add the same page twice, which would make the list
  // longer than fourteen.
  reachEnd();
  reachEnd();
  await isWhole();

  // A refresh goes back to the latest twelve, and the end of the list must then work again
  // although it was reached before.
  await act(() => store.refresh());
  expect(store.comments).toHaveLength(12);
  reachEnd();
  await isWhole();
});

test('a page that failed is asked for again only by a tap', async () => {
  const post = addPost();
  for (let index = 0; index < 14; index++) comment(post, `Comment ${index}`);
  const store = await open(post);
  await screen.findByText('Comment 13');
  sandbox.faults.add({ path: 'api/v2/comments/*', status: 500 });
  const before = countRequests(post);
  const list = screen.UNSAFE_getByType(FlatList);
  // The first time sends the request that fails; the two after it must send none, hence one more
  // than before.
  for (let time = 0; time < 3; time++) {
    fireEvent(list, 'endReached');
    await waitFor(() => expect(store.loadingPrevious).toBe(false));
  }
  expect(countRequests(post)).toBe(before + 1);

  // The fault is lifted before the tap, so the tap alone accounts for the missing two comments.
  sandbox.faults.clear();
  fireEvent.press(screen.getByText('LOAD EARLIER'));
  await waitFor(() => expect(store.comments).toHaveLength(14));
});

test('a comment that cannot be drawn leaves the others alone', async () => {
  // React reports errors caught while drawing to the console, and this one is provoked.
  jest.spyOn(console, 'error').mockImplementation();
  const post = addPost();
  comment(post, 'Soup?');
  comment(post, 'Broken');
  const hasMedia = jest.spyOn(CommentModel.prototype, 'hasMedia');
  // A plain function rather than an arrow, because it needs the comment it is called on as this.
  hasMedia.mockImplementation(function (this: CommentModel) {
    if (this.description === 'Broken') throw new Error('No such picture');
    return false;
  });
  await open(post);
  await screen.findByText('Soup?');
  await screen.findByText('Error displaying the content');
  // The spy sits on the prototype that all comments share, so it is put back.
  hasMedia.mockRestore();
});

test('what somebody has written goes once the reader blocks them', async () => {
  const post = addPost();
  comment(post, 'Rude!');
  await open(post);
  await screen.findByText('Rude!');
  const blockList = serviceLocator.resolve('blockList');
  act(() => blockList.add(linus));
  expect(screen.queryByText('Rude!')).toBeNull();
  act(() => blockList.remove(linus));
  // Found at once, without waiting: the comment was hidden rather than dropped, and needs no new
  // request.
  screen.getByText('Rude!');
});

test('a moderator of the group may delete what others have written', async () => {
  const post = addPost();
  comment(post, 'Spam!');
  await open(post, {}, GroupModel.create({ guid: '1', 'is:moderator': true }));
  // Opening the sheet was itself a push; without clearing it the wait below would pass before the
  // menu is there.
  screens.push.mockClear();
  fireEvent.press(await screen.findByLabelText('Post Options'));
  await waitFor(() => expect(screens.push).toHaveBeenCalled());
  const [, menu] = screens.push.mock.lastCall as [string, BottomSheetParams];
  // The menu was merely recorded by the mocked push, so its content is drawn on its own, and
  // screen then refers to this latest render.
  render(<>{menu.component({} as RouteSheetControls)}</>);
  screen.getByText('Delete');
});
