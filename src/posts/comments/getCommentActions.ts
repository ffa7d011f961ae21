/*
 * Builds the list of actions for a comment from the viewer's role, the state of the comment and
 * the place where it is shown. The roles are worked out first, then each entry is either an action
 * or a falsy value that compact removes, so the order in the array is the order in the menu.
 * Pinning, editing, deleting and the explicit mark go through the CommentsStore; deleting asks for
 * confirmation first.
 */
import { compact } from 'es-toolkit/array/compact';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { SheetAction } from '@/kit/sheets/pushActionSheet';
import type { GroupModel } from '@/models/entities/GroupModel';
import { askMember } from '@/network/sessions/askMember';

import { copyText } from '../activity/copyText';
import type { CommentModel } from './CommentModel';
import type { CommentsStore } from './CommentsStore';

/** Where the comment is shown. */
export interface CommentPlace {
  store: CommentsStore;
  /** The one on whose screen the thread is. */
  group?: GroupModel;
  onTranslate: () => unknown;
}

/** What the viewer can do with a comment, by what it is at this moment. */
export function getCommentActions(
  comment: CommentModel,
  { store, group, onTranslate }: CommentPlace,
): SheetAction[] {
  const { i18n, navigation, session } = serviceLocator;
  // Read once when the menu is built; the titles and the pin action keep these values however the
  // comment changes while the menu is open.
  const { guid, mature, pinned } = comment;
  const isAuthor = comment.isOwner();
  const isHost = store.entity.isOwner();
  const isAdmin = session.getUser().isAdmin();
  // Counts for the group passed in; without one nobody is a moderator.
  const isModerator = Boolean(group?.['is:owner'] || group?.['is:moderator']);
  // Authors see through their own cover, so they keep Translate on an explicit comment, while
  // others get neither Translate nor Copy until it is uncovered.
  const isCovered = mature && !comment.mature_visibility && !isAuthor;
  const hasWords = Boolean(comment.description) && !isCovered;

  return compact<SheetAction | false>([
    hasWords && {
      title: i18n.t('translate.translate'),
      iconName: 'translate',
      onPress: onTranslate,
    },
    isHost &&
      !store.parent && {
        title: i18n.t(pinned ? 'unpin' : 'pin'),
        iconName: 'push-pin',
        // Asks for the opposite of what the title was built from, not for a toggle.
        onPress: () => store.setPinned(guid, !pinned),
      },
    isAuthor &&
      store.entity.allow_comments && {
        title: i18n.t('edit'),
        iconName: 'edit',
        onPress: () => store.setShowInput(true, comment),
      },
    (isAuthor || isAdmin || isHost || isModerator) && {
      title: i18n.t('delete'),
      iconName: 'delete',
      onPress: () => confirmDelete(store, guid),
    },
    (isAuthor || isAdmin) && {
      title: i18n.t(mature ? 'removeExplicit' : 'setExplicit'),
      iconName: 'explicit',
      onPress: () => store.commentToggleExplicit(guid),
    },
    !isAuthor && {
      title: i18n.t('report'),
      iconName: 'flag-outline',
      iconType: 'ionicon',
      onPress: () => navigation.push('Report', { entity: comment }),
    },
    !isAuthor &&
      hasWords && {
        title: i18n.t('copy'),
        iconName: 'content-copy',
        // The title is that of the page it links to, which the author has not written.
        onPress: () => copyText({ text: comment.description ?? '' }),
      },
  ]);
}

/**
 * The deletion starts from the confirming button alone; the other one just cancels.
 */
function confirmDelete(store: CommentsStore, guid: string): void {
  const { i18n } = serviceLocator;
  const deleteComment = async () => {
    try {
      await store.delete(guid);
      showNotification(i18n.t('comments.successRemoving'), 'success');
    } catch (failure) {
      // A failure that was already handled gets no second notice. Catching here also matters
      // because the button does not wait for the promise.
      if (!isHandled(failure)) showNotification(i18n.t('comments.errorRemoving'));
    }
  };
  askMember(i18n.t('confirm'), i18n.t('confirmNoUndo'), [
    { text: i18n.t('no'), style: 'cancel' },
    { text: i18n.t('yesImSure'), onPress: () => void deleteComment() },
  ]);
}
