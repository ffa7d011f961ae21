import { ActivityModel } from '@/models/entities/ActivityModel';
import { editPost, publishPost } from '@/models/services/postsApi';

/**
 * Sends a post that is ready to go out. Answers with it, or with null if the server says nothing.
 *
 * @param edited the post whose place it takes
 */
export async function sendPost(
  body: object,
  edited?: ActivityModel,
): Promise<ActivityModel | null> {
  if (!edited) {
    const record = await publishPost(body);
    return record && ActivityModel.create(record);
  }
  const record = await editPost(edited.guid, body);
  if (!record) return null;
  edited.update(record);
  edited.setEdited('1');
  return edited;
}
