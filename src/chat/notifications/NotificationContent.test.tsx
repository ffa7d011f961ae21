/*
 * Checks what remains below a notification's sentence when its post is missing from the start or
 * deleted later. The cards are mocked, so a post comes down to the text "The post", which can be
 * looked for.
 */
import { act, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { MText } from '@/kit/typography/MText';
import { updateAll } from '@/models/entities/viewerChanges';

import { NotificationContent } from './NotificationContent';
import { NotificationModel } from './NotificationModel';
import { createNotificationRouter } from './useNotificationRouter';

jest.mock('@/channels/blogs/BlogCard', () => ({ BlogCard: () => null }));
jest.mock('@/kit/groups/GroupListItem', () => ({ GroupListItem: () => null }));
/**
 * Jest lifts `jest.mock` above this line and lets its factory refer to outer names that begin with
 * "mock". The component is read when `Activity` renders, by which time it is defined.
 */
const MockPost = () => <MText>The post</MText>;
jest.mock('@/posts/activity/Activity', () => ({ Activity: () => <MockPost /> }));

test('a comment can still be read when the post is gone', () => {
  const notification = NotificationModel.create({
    type: 'comment',
    entity: null,
    data: { comment_excerpt: 'Take me along' },
  });
  const router = createNotificationRouter(notification, {} as never);
  render(<NotificationContent notification={notification} router={router} />);
  expect(screen.getByText('“Take me along”')).toBeTruthy();
});

test('a post that is deleted leaves all notifications about it', () => {
  const entity = { guid: '1', type: 'activity' };
  const [vote, comment] = ['vote_up', 'comment'].map((type) => {
    const notification = NotificationModel.create({ type, entity });
    const router = createNotificationRouter(notification, {} as never);
    // `screen` looks at the latest render, so below it shows the comment, while the deletion is
    // made through the vote's entity.
    render(<NotificationContent notification={notification} router={router} />);
    return notification;
  });
  // Two separate models of one post: the deletion has to travel from one to the other.
  expect(comment!.mappedEntity).not.toBe(vote!.mappedEntity);
  expect(screen.getByText('The post')).toBeTruthy();
  act(() => updateAll(vote!.mappedEntity!, { is_deleted: true }));
  expect(screen.queryByText('The post')).toBeNull();
});
