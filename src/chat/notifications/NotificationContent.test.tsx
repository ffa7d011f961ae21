import { render, screen } from '@testing-library/react-native';

import '@/registerServices';

import { NotificationContent } from './NotificationContent';
import { NotificationModel } from './NotificationModel';
import { createNotificationRouter } from './useNotificationRouter';

jest.mock('@/channels/blogs/BlogCard', () => ({ BlogCard: () => null }));
jest.mock('@/kit/groups/GroupListItem', () => ({ GroupListItem: () => null }));
jest.mock('@/posts/activity/Activity', () => ({ Activity: () => null }));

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
