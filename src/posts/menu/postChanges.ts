import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { LoadGuard } from '@/network/sessions/accountBoundary';

/** Tells the member that nothing came of what they chose. */
export function showError(message?: string): void {
  const { i18n } = serviceLocator;
  const text = message || `${i18n.t('errorMessage')}\n${i18n.t('activity.tryAgain')}`;
  showNotification(text, 'danger', 2000);
}

export async function toggleComments(post: ActivityModel): Promise<void> {
  try {
    await post.toggleAllowComments();
  } catch (failure) {
    if (isHandled(failure)) return;
    showError(getErrorMessage(failure) || (failure instanceof Error ? failure.message : undefined));
  }
}

export async function toggleFollow(post: ActivityModel, isWanted: boolean): Promise<void> {
  // The server may have answered meanwhile how it was.
  if (Boolean(post['is:following']) === isWanted) return;
  try {
    await post.toggleFollow();
  } catch (failure) {
    if (!isHandled(failure)) showError();
  }
}

export async function hidePost(post: ActivityModel): Promise<void> {
  const { i18n } = serviceLocator;
  try {
    await post.hideEntity();
    showNotification(i18n.t('postHidden'), 'success');
  } catch (failure) {
    if (!isHandled(failure)) showNotification(i18n.t('errorMessage'), 'warning');
  }
}

/** Blocks or unblocks whoever wrote the post, also on the screen of somebody else. */
export async function toggleBlock(post: ActivityModel): Promise<void> {
  const blockList = serviceLocator.resolve('blockList');
  const { guid } = post.ownerObj;
  const wasBlocked = blockList.has(guid);
  const isSameAccount = new LoadGuard().start();
  await (wasBlocked ? post.unblockOwner() : post.blockOwner());
  // It never fails, so the list has to tell.
  if (isSameAccount() && blockList.has(guid) === wasBlocked) showError();
}
