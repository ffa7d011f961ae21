import { UserModel } from '@/models/entities/UserModel';
import { type FeedPage, fetchFeedPage } from '@/network/queries/fetchFeedPage';
import type { NotificationsFilter } from './filters';
import { NotificationModel } from './NotificationModel';

const PAGE_SIZE = 15;

/** In milliseconds: long enough to come back to a filter, or to open the list that was read ahead. */
export const RETENTION = 5 * 60_000;

export const getQueryKey = (filter: NotificationsFilter) => ['notifications', filter];

export function fetchNotificationsPage(
  offset = '',
  filter: NotificationsFilter = '',
): Promise<FeedPage<NotificationModel>> {
  return fetchFeedPage(
    'api/v3/notifications/list',
    'notifications',
    { filter, limit: PAGE_SIZE, offset },
    mapToModel,
  );
}

function mapToModel(record: object): NotificationModel {
  const notification = NotificationModel.create(record);
  notification.merged_from = UserModel.createMany(notification.merged_from);
  return notification;
}
