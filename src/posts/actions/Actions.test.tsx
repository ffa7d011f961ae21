/*
 * Renders the buttons under a post against a sandbox server and checks three things together: what
 * the buttons show, what the model holds and what the server has stored. Posts are created in the
 * sandbox and fetched as models, then pressed on by label. Faults added to the sandbox refuse or
 * delay requests, which makes the time before an answer visible. Sheets are not opened by
 * navigation, as its push is a mock; the tests render what was pushed themselves.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import * as constants from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { BottomSheetParams, RouteSheetControls } from '@/kit/sheets/pushBottomSheet';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { getSingle } from '@/models/services/postsApi';
import { PermissionIntentTypeEnum } from '@/network/graphql/enumerations';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { ActivityContext } from '../contexts/ActivityContext';
import { Actions, type ActionsProps } from './Actions';

/**
 * Used up by one request, so that a second try in the same test gets through.
 */
const REFUSAL = { status: 400, body: { status: 'error', message: 'Not today' }, times: 1 };

const toasts = collectToasts();
const sandbox = sandboxFor('ada');
/**
 * Filled in before the first test. The default owner in fetchPost is read at each call, so it sees
 * the guid and not the empty text.
 */
let [ada, linus] = ['', ''];

beforeAll(async () => {
  ada = serviceLocator.session.guid!;
  linus = sandbox.state.members.lookUp('linus')!.guid;
});
// The mock is shared by all tests here, and some expect that nothing was pushed.
beforeEach(() => screens.push.mockClear());

/**
 * Goes through the server's answer instead of building the model from the fields, so the model
 * starts with what a fetched post has. Unless told otherwise, the post belongs to someone other
 * than the viewer.
 */
async function fetchPost(owner = linus, fields = {}): Promise<ActivityModel> {
  const { guid } = sandbox.state.posts.create(owner, { message: 'Soup', ...fields });
  const { activity } = await getSingle(guid);
  return ActivityModel.create(activity);
}

const show = (entity: ActivityModel, props?: ActionsProps) =>
  render(
    <ActivityContext.Provider value={{ quietDownvote: true }}>
      <Actions entity={entity} {...props} />
    </ActivityContext.Provider>,
    { wrapper: InScreen },
  );
/**
 * In the order of the screen, which is that of the latest render when a test renders several
 * times.
 */
const getButtons = () =>
  screen.getAllByRole('button').map((button) => button.props.accessibilityLabel as string);

/** Opens the sheet of a post's reposts, and chooses from it. */
async function choose(entity: ActivityModel, title: string): Promise<void> {
  show(entity);
  // Matches the beginning only, as a label may go on with a count, like "Upvote, 1".
  fireEvent.press(screen.getByLabelText(/^Revelm/));
  await waitFor(() => expect(screens.push).toHaveBeenCalledWith('BottomSheet', expect.anything()));
  const [, { component }] = screens.push.mock.lastCall as [string, BottomSheetParams];
  // Otherwise a second call in the same test would find the push of the first and not wait for its
  // own.
  screens.push.mockClear();
  const close = () => Promise.resolve(true as const);
  // From here on the screen is that of the sheet, so callers check the model and the server, not
  // the buttons.
  render(<>{component({ close } as RouteSheetControls)}</>, { wrapper: InScreen });
  await act(async () => {
    fireEvent.press(screen.getByText(title));
  });
}

test('a vote shows at once, is sent once, and goes when the server refuses it', async () => {
  const post = await fetchPost();
  const { votes } = sandbox.state.posts.get(post.guid);
  show(post);
  const button = screen.getByLabelText('Upvote');

  fireEvent.press(button);
  // Pressed again before the server has answered. The count stays at 1 and the server holds a
  // single vote, so the second press neither adds a vote nor takes the first back.
  fireEvent.press(button);
  expect(button).toHaveTextContent(/1$/);
  expect(button).toHaveAccessibleName('Upvote, 1');
  expect(button).toBeSelected();
  await waitFor(() => expect(votes.up).toEqual([ada]));

  // Added only once the first vote has arrived, or it could be refused in place of the second.
  sandbox.faults.add({ path: 'api/v1/votes/*', ...REFUSAL });
  fireEvent.press(screen.getByLabelText('Downvote'));
  // Checked without waiting: the model changes before the answer, and the refusal then turns it
  // back.
  expect(post.votedDown).toBe(true);
  // How many are against it is nobody's business.
  expect(screen.getByLabelText('Downvote')).not.toHaveTextContent(/1$/);
  await waitFor(() => expect(post.votedDown).toBe(false));
  expect(toasts).toEqual(['Not today']);
});

test('a repost counts at once, and is taken back when the server refuses it', async () => {
  const post = await fetchPost();
  const newPost = jest.fn();
  // The refused repost does not set this off, so the same listener is still there for the one that
  // succeeds.
  ActivityModel.events.once('newPost', newPost);

  // The delay keeps the refusal away long enough for the count of 1 to be seen before it falls
  // back to 0.
  sandbox.faults.add({ path: 'api/v3/newsfeed/activity', delay: 300, ...REFUSAL });
  await choose(post, 'Revelm');
  await waitFor(() => expect(post).toMatchObject({ revelms: 1, has_revelmed: true }));
  await waitFor(() => expect(post).toMatchObject({ revelms: 0, has_revelmed: false }));
  expect(toasts).toEqual(['Not today']);
  expect(newPost).not.toHaveBeenCalled();

  await choose(post, 'Revelm');
  await waitFor(() => expect(newPost).toHaveBeenCalled());
  expect(sandbox.state.posts.revelmOf(ada, post.guid)).toBeDefined();
});

test('a vote that was cast at another model of the post shows at once', async () => {
  const post = await fetchPost();
  show(post);
  // A second fetch of the same post after the first is on the screen. The test passes nothing
  // between the two models, so the button can only learn of the vote by way of the app.
  const elsewhere = ActivityModel.create((await getSingle(post.guid)).activity);
  await act(() => elsewhere.toggleVote('up'));
  expect(screen.getByLabelText(/^Upvote/)).toBeSelected();
});

test('who has gone on before the server answers is not shown the sheet', async () => {
  const post = await fetchPost();
  const isAsked = () => sandbox.requests.some(({ path }) => path.endsWith(`revelmed/${post.guid}`));
  // The current screen changes as soon as the question has been sent, as if the viewer had moved
  // on while waiting for the answer.
  screens.getCurrentState.mockImplementation(() => ({ key: isAsked() ? 'channel' : 'feed' }));
  show(post);
  fireEvent.press(screen.getByLabelText('Revelm'));
  await waitFor(() => expect(post.has_revelmed).toBe(false));
  // Lets what follows the answer run to its end; without it, a sheet that was pushed a moment
  // later would go unnoticed.
  await act(async () => {});
  expect(isAsked()).toBe(true);
  expect(screens.push).not.toHaveBeenCalled();
});

test('a row that shows another post offers to repost that one, whatever the server still owes', async () => {
  const [slow, next] = [await fetchPost(), await fetchPost()];
  // Known for this post, while the answer for the other is still to come.
  next.has_revelmed = false;
  const question = `api/v3/newsfeed/activity/has-revelmed/${slow.guid}`;
  // Longer than waitFor waits by default, so the sheet below cannot have waited for this answer.
  sandbox.faults.add({ path: question, delay: 2000 });
  const { rerender } = render(<Actions entity={slow} />, { wrapper: InScreen });
  fireEvent.press(screen.getByLabelText('Revelm'));
  await waitFor(() => expect(sandbox.requests.map(({ path }) => path)).toContain(question));
  // The same component gets another post, as when a list uses a row again.
  rerender(<Actions entity={next} />);
  fireEvent.press(screen.getByLabelText('Revelm'));
  await waitFor(() => expect(screens.push).toHaveBeenCalled());
  // Still open, which shows that the sheet came up before the slow answer did.
  expect(slow.has_revelmed).toBeUndefined();
});

test('a repost that cannot be undone stays', async () => {
  const post = await fetchPost();
  sandbox.state.posts.revelm(ada, post.guid);
  // The repost was made on the server after the fetch, so the model's count has to be brought up
  // to it by hand.
  post.revelms = 1;

  sandbox.faults.add({ path: 'api/v3/newsfeed/activity/revelm/*', ...REFUSAL });
  await choose(post, 'Undo revelm');
  await waitFor(() => expect(toasts).toEqual(['Not today']));
  expect(post).toMatchObject({ revelms: 1, has_revelmed: true });

  await choose(post, 'Undo revelm');
  // The refusal is still the first in the list, so only the last toast is looked at.
  await waitFor(() => expect(toasts.at(-1)).toBe('Revelm has been removed'));
  expect(post).toMatchObject({ revelms: 0, has_revelmed: false });
  expect(sandbox.state.posts.revelmOf(ada, post.guid)).toBeUndefined();
});

describe('the buttons', () => {
  test('are those that the viewer has a use for', async () => {
    const shared = ['Upvote', 'Downvote', 'Comments', 'Revelm'];

    show(await fetchPost());
    expect(getButtons()).toEqual([...shared, 'Tip', 'Supervelm']);
    show(await fetchPost(ada));
    expect(getButtons()).toEqual([...shared, 'Boost']);
    const post = await fetchPost(ada);
    // A post whose time is yet to come cannot be boosted either, although it is the viewer's own.
    post.time_created = sandbox.state.now() + 3600;
    show(post);
    expect(getButtons()).toEqual(shared);
  });

  test('go, or rest, where the network lets the viewer do nothing', async () => {
    const post = await fetchPost();
    const { config } = serviceLocator;
    const intent = jest.spyOn(config, 'getPermissionIntent');
    // Every permission is refused; what the buttons do about it then depends on the intent alone.
    jest.spyOn(config, 'hasPermission').mockReturnValue(false);
    const refuse = (intent_type: PermissionIntentTypeEnum) => {
      intent.mockReturnValue({ intent_type } as ReturnType<typeof config.getPermissionIntent>);
      show(post);
    };

    refuse(PermissionIntentTypeEnum.Hide);
    // Comments come first because both votes are gone. They need no permission to stay.
    expect(getButtons()[0]).toBe('Comments');
    expect(getButtons()).not.toContain('Revelm');
    refuse(PermissionIntentTypeEnum.WarningMessage);
    expect(screen.getByLabelText('Upvote')).toBeDisabled();

    // Another network tells its members why not.
    jest.replaceProperty(constants, 'IS_TENANT', true);
    refuse(PermissionIntentTypeEnum.WarningMessage);
    // Here the button takes the press, but answers with a toast in place of a vote.
    fireEvent.press(screen.getByLabelText('Upvote'));
    expect(post.votedUp).toBe(false);
    expect(toasts).toHaveLength(1);
    // Puts back the config and IS_TENANT for the tests that follow.
    jest.restoreAllMocks();
  });

  // Closed comments can still be opened while there are some to read: with a count of 0 the button
  // rests, with '3' it does not.
  test.each([
    { allow_comments: true, count: 0, isEnabled: true },
    { allow_comments: false, count: 0, isEnabled: false },
    { allow_comments: false, count: '3', isEnabled: true },
  ])('open comments: $allow_comments, $count', ({ allow_comments, count, isEnabled }) => {
    const entity = ActivityModel.create({ allow_comments, 'comments:count': count });
    show(entity, { onPressComment: () => undefined });
    expect(screen.getByLabelText(/^Comments/).props.accessibilityState).toMatchObject({
      disabled: !isEnabled,
    });
  });
});
