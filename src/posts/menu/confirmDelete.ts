/*
 * Asks the member to confirm, then deletes the post and calls back; cancelling changes nothing.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isApiError } from '@/foundation/errors/ApiError';
import { isHandled } from '@/foundation/errors/isHandled';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { askMember } from '@/network/sessions/askMember';

import { showError } from './postChanges';

/** Deletes a post for good, if the member is sure. */
export function confirmDelete(post: ActivityModel, onDeleted: () => void): void {
  const { i18n } = serviceLocator;
  const deletePost = async () => {
    try {
      await post.deleteEntity();
      onDeleted();
    } catch (failure) {
      // Failures already handled stay silent. Only the message of an API error is passed on; for
      // others showError gets undefined. An error thrown by onDeleted ends up here too.
      if (!isHandled(failure)) showError(isApiError(failure) ? failure.message : undefined);
    }
  };
  askMember(i18n.t('delete'), i18n.t('confirmNoUndo'), [
    { text: i18n.t('cancel'), style: 'cancel' },
    { text: i18n.t('ok'), onPress: () => void deletePost() },
  ]);
}
