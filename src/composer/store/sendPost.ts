import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord } from '@/models/entities/records';
import { path } from '@/network/rest/path';

/**
 * Sends a post that is ready to go out. Answers with it, or with null if the server says nothing.
 *
 * @param edited the post whose place it takes
 */
export async function sendPost(
  body: object,
  edited?: ActivityModel,
): Promise<ActivityModel | null> {
  const { api } = serviceLocator;
  if (!edited) {
    const record = await api.put<EntityRecord | null>('api/v3/newsfeed/activity', body);
    return record && ActivityModel.create(record);
  }
  const record = await api.post<EntityRecord | null>(
    path`api/v3/newsfeed/activity/${edited.guid}`,
    body,
  );
  if (!record) return null;
  edited.update(record);
  edited.setEdited('1');
  return edited;
}
