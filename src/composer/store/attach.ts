import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { MultiAttachmentStore } from '@/media/attachments/MultiAttachmentStore';

/** Adds a medium while the member goes on. They are told of a failure by the attachment itself. */
export async function attach(
  attachments: MultiAttachmentStore,
  ...medium: Parameters<MultiAttachmentStore['attachMedia']>
): Promise<void> {
  try {
    await attachments.attachMedia(...medium);
  } catch (failure) {
    serviceLocator.log.info('[ComposeStore] attaching', failure);
  }
}
