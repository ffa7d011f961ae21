import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';
import { Image } from '@/platform/Image';
import '@/registerServices';

import { InScreen } from '../../../testing/InScreen';
import { Comment } from './Comment';
import { CommentModel } from './CommentModel';
import type { CommentsStore } from './CommentsStore';

const viewer = UserModel.create({ guid: 'viewer' });
const session = { guid: viewer.guid, getUser: () => viewer, getSessionForGuid() {} };
// The session holds just the members that these tests need, hence the cast.
serviceLocator.register('session', () => session as never);
const canComment = jest.spyOn(serviceLocator.permissions, 'canComment');

const navigation = { push: jest.fn() };
const setShowInput = jest.fn();
// The mocks are shared by the whole file, so their calls are forgotten before each test. Clearing
// keeps implementations: the canComment spy still runs the real check unless a test overrides it.
beforeEach(() => jest.clearAllMocks());

/**
 * The defaults describe a stranger's comment with an encoded description, so finding "Nice & warm"
 * also shows that the text was decoded. A record can override any of them, the owner included.
 */
function show(record: object, allow_comments = true) {
  const comment = CommentModel.create({
    type: 'comment',
    description: 'Nice &amp; warm',
    ownerObj: { guid: 'grace', username: 'grace' },
    ...record,
  });
  const entity = ActivityModel.create({ allow_comments });
  render(
    <NavigationContext.Provider value={navigation as never}>
      <Comment comment={comment} store={{ entity, setShowInput } as unknown as CommentsStore} />
    </NavigationContext.Provider>,
    { wrapper: InScreen },
  );
  return { comment, entity };
}

test('an explicit comment is covered until the reader wants to see it, and never for its author', () => {
  show({ mature: true });
  expect(screen.queryByText('Nice & warm')).toBeNull();
  fireEvent.press(screen.getByText("I'm over 18 years of age"));
  screen.getByText('Nice & warm');

  // After a second render, screen refers to the new tree, so the comment uncovered above cannot
  // satisfy these queries.
  show({ mature: true, ownerObj: { guid: viewer.guid, username: 'ada' } });
  screen.getByText('Nice & warm');
  screen.getByText('The comment is marked as Explicit');
});

test('a reply goes to the replies of the comment, at the last level to those it stands among', () => {
  const { comment, entity } = show({ parent_guid_l2: '0', can_reply: true });
  fireEvent.press(screen.getByText('Reply'));
  expect(navigation.push).toHaveBeenCalledWith('ReplyComment', { comment, entity, open: true });

  // Above 0 and without can_reply, the comment is at the last level: the input opens with a
  // mention, and push stays at the one call from the first half.
  show({ parent_guid_l2: '7', can_reply: false });
  fireEvent.press(screen.getByText('Reply'));
  expect(setShowInput).toHaveBeenCalledWith(true, undefined, '@grace ');
  expect(navigation.push).toHaveBeenCalledTimes(1);
});

test('who may not comment is told so, and nothing opens', () => {
  // The refusal holds for a single call, after which the spy goes back to the real check.
  canComment.mockReturnValueOnce(false);
  show({});
  fireEvent.press(screen.getByText('Reply'));
  expect(canComment).toHaveBeenCalledWith(true);
  expect(navigation.push).not.toHaveBeenCalled();
});

test('replies can still be read where comments are closed, and open once', () => {
  show({ replies_count: 2 }, false);
  expect(screen.queryByText('Reply')).toBeNull();
  fireEvent.press(screen.getByText('View 2 replies'));
  // The mocked push leads nowhere, so the link is still there for a second tap, which must not
  // open another screen.
  fireEvent.press(screen.getByText('View 2 replies'));
  expect(navigation.push).toHaveBeenCalledTimes(1);
});

test('a picture that takes the place of one that could not be loaded shows at once', () => {
  const { comment } = show({ custom_type: 'image', attachment_guid: '1' });
  // Looked up anew each time, because the update may put another element in place of the failed
  // one.
  const getPicture = () => within(screen.getByTestId('Posted Image')).UNSAFE_getByType(Image);
  fireEvent(getPicture(), 'error', { error: 'Not found' });
  const thumbnails = { xlarge: 'https://a.example/2.jpg' };
  act(() => comment.update({ thumbnails, attachment_guid: '2' }));
  expect(getPicture().props.source.uri).toBe(thumbnails.xlarge);
});

test('a comment whose marks are numbers looks like any other', () => {
  // In JSX, a 0 to the left of && is itself the result and would be drawn, where false would not.
  show({ mature: 0, pinned: 0 });
  screen.getByText('Nice & warm');
  // Phones do not draw a number that is in no text.
  expect(JSON.stringify(screen.toJSON())).not.toContain('"0"');
});

test('the words of somebody whose account is gone can still be read', () => {
  // Without an owner there is neither a header nor a username to read, yet the text has to be
  // drawn.
  show({ ownerObj: null });
  screen.getByText('Nice & warm');
});
