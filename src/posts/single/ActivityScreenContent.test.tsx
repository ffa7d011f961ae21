/*
 * Opens a post on its own screen within a navigation stack and checks what the member sees and
 * what starts by itself: text sizes, sparse records, covered posts, video, live counts and
 * comments. The media view, the icons and the comment sheet are mocked, so calls to the player and
 * the sheet can be counted. `show` builds the model, renders the screen with it and returns it,
 * which lets a test change the post afterwards and watch the screen respond.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { renderOnStack } from '../../../testing/renderOnStack';
import '../../../testing/signIn';
import { pushCommentBottomSheet } from '../comments/pushCommentBottomSheet';
import { ActivityScreenContent } from './ActivityScreenContent';

/**
 * Jest lifts the `jest.mock` calls above the imports, and its factories may refer to outer names
 * only if these begin with `mock`, in whatever case.
 */
const mockPlayVideo = jest.fn();
function MockMediaView({ ref }: { ref: Ref<object> }) {
  // Gives the screen a handle to call when it mounts, as the real view does; without it nothing
  // would reach `mockPlayVideo`.
  useImperativeHandle(ref, () => ({ playVideo: mockPlayVideo }));
  return null;
}
jest.mock('@/media/MediaView', () => ({ MediaView: MockMediaView }));
jest.mock('@/kit/icons/VectorIcon', () => ({ VectorIcon: () => null }));
jest.mock('../comments/pushCommentBottomSheet', () => ({ pushCommentBottomSheet: jest.fn() }));

const ownerObj = { guid: '9', username: 'ines', name: 'Inês' };

function show(record: object, params?: object): ActivityModel {
  // `record` is spread last, so a test can replace the default owner, even with null.
  const entity = ActivityModel.create({ guid: '1', owner_guid: '9', ownerObj, ...record });
  const Content = () => (
    <StoresProvider>
      <ActivityScreenContent entity={entity} />
    </StoresProvider>
  );
  renderOnStack(Content, { noBottomInset: true, ...params });
  return entity;
}

// The mock is shared by the whole file, and one test below expects no call at all.
beforeEach(() => mockPlayVideo.mockClear());

// The lengths lie on both sides of each bound: 109 and 110, then 299 and 300. The last two rows
// show that a picture or a quoted post brings even 50 characters down to the smallest size.
test.each([
  [109, 'alone', 28, {}],
  [110, 'alone', 22, {}],
  [299, 'alone', 22, {}],
  [300, 'alone', 17, {}],
  [50, 'with a picture', 17, { custom_type: 'image' }],
  [50, 'with a quoted post', 17, { revelm_object: { guid: '2', ownerObj } }],
])('a text of %d characters %s is written in size %d', (length, _, size, record) => {
  const message = 'x'.repeat(length);
  show({ message, ...record });
  expect(StyleSheet.flatten(screen.getByText(message).props.style)).toMatchObject({
    fontSize: size,
  });
});

test('a post opens though its record has neither title nor owner, and no reasons for its quoted one', () => {
  const revelm_object = { guid: '2', ownerObj: { ...ownerObj, nsfw: null }, message: 'Quoted' };
  show({ title: null, link_title: null, ownerObj: null, message: 'Left behind', revelm_object });
  expect(screen.getByText('Left behind')).toBeTruthy();
  expect(screen.getByText('Quoted')).toBeTruthy();
  expect(screen.getByLabelText('Go back')).toBeTruthy();
});

test('a covered post shows nothing of itself, and once it is revealed its video stays still', () => {
  const post = show({ message: 'Bare', custom_type: 'video', nsfw: [1] });
  expect(screen.queryByText('Bare')).toBeNull();
  fireEvent.press(screen.getByText("I'm over 18 years of age"));
  expect(post.mature_visibility).toBe(true);
  expect(screen.getByText('Bare')).toBeTruthy();
  // The media view was not mounted when the screen opened, and revealing the post does not run
  // that effect again.
  expect(mockPlayVideo).not.toHaveBeenCalled();
});

test('a video starts with sound', () => {
  show({ custom_type: 'video' });
  expect(mockPlayVideo).toHaveBeenCalledWith(true);
});

test('a post that leaves the list below goes on with its live counts until its screen closes', async () => {
  const join = jest.spyOn(serviceLocator.socket, 'join');
  const post = show({});
  // Stands for the list below letting go of the post; the screen has to make it visible again,
  // which joins the room.
  act(() => post.setVisible(false));
  await waitFor(() => expect(join).toHaveBeenCalledWith(post.metricsRoom));
  screen.unmount();
  expect(post.is_visible).toBe(false);
});

test('who comes for a comment finds the comments open', async () => {
  show({}, { focusedCommentUrn: 'urn:comment:1:0:0:0:2' });
  await waitFor(() => expect(pushCommentBottomSheet).toHaveBeenCalledTimes(1));
});
