/*
 * Builds the menu entries for one post from its state, its writer, the viewer's rights and the
 * place where it is shown. Each entry has a fixed slot in one array, and a condition that fails
 * leaves a falsy value there for `compact` to drop, so the order in the code is the order on the
 * screen. Labels and conditions are settled when the list is built, while the handlers run later,
 * so a list shown after a change has to be built again.
 */
import { compact } from 'es-toolkit/array/compact';

import { BOOSTS_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isWebAddress } from '@/foundation/text/isWebAddress';
import { openLinkInInAppBrowser } from '@/frame/links/openLinkInInAppBrowser';
import type { SheetAction } from '@/kit/sheets/pushActionSheet';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { UserModel } from '@/models/entities/UserModel';

import { undoRevelm } from '../actions/revelm';
import { canOpenPictures } from '../pictures/canOpenPictures';
import { copyToClipboardOptions } from './copyToClipboard';
import { confirmDelete } from './confirmDelete';
import { hidePost, toggleBlock, toggleComments, toggleFollow } from './postChanges';
import { getLink, share } from './sharing';

/** Where the post is shown, and what that place can do for its menu. */
export interface PostPlace {
  /** The one whose screen it is. */
  channel?: UserModel;
  /** The one whose screen it is. */
  group?: GroupModel;
  /** Without it nothing can be translated. */
  onTranslate?: () => unknown;
  /** Leaves the screen if it shows nothing but the post. */
  onDeleted: () => void;
}

/** What the viewer can do with a post, by what it is at this moment. */
export function getPostActions(post: ActivityModel, place: PostPlace): SheetAction[] {
  const { i18n, navigation, permissions } = serviceLocator;
  const isOwner = post.isOwner();
  const isFollowing = Boolean(post['is:following']);
  // Goes by the writer of the post, not by `place.channel`, which may be somebody else.
  const isBlocked = serviceLocator.resolve('blockList').has(post.ownerObj.guid);
  const address = post.canonical_url ?? '';
  const external = isWebAddress(address) ? post.getExternalData()?.source : undefined;

  return compact<SheetAction | false | undefined>([
    post.canUndoRevelm() && {
      title: i18n.t('undoRevelm'),
      iconName: 'undo',
      onPress: () => undoRevelm(post),
    },
    external !== undefined && {
      title: i18n.t('viewOnExternal', { external }),
      iconName: 'language',
      onPress: () => openLinkInInAppBrowser(address),
    },
    isOwner && {
      title: i18n.t('edit'),
      iconName: 'edit',
      onPress: () => navigation.push('Compose', { isEdit: true, entity: post }),
    },
    isOwner &&
      canBePinned(post, place) && {
        title: i18n.t(post.pinned ? 'unpin' : 'pin'),
        iconName: 'pin-outline',
        iconType: 'material-community',
        onPress: () => post.togglePin(),
      },
    isOwner && {
      title: i18n.t(post.allow_comments ? 'disableComments' : 'enableComments'),
      iconName: post.allow_comments ? 'speaker-notes-off' : 'speaker-notes',
      onPress: () => toggleComments(post),
    },
    !isOwner &&
      post.boosted && {
        title: i18n.t('hidePost'),
        iconName: 'eye-off',
        iconType: 'material-community',
        onPress: () => hidePost(post),
      },
    !isOwner &&
      BOOSTS_ENABLED &&
      permissions.canBoost() && {
        title: 'Boost',
        iconName: 'trending-up',
        iconType: 'material-community',
        onPress: () => navigation.push('BoostScreenV2', { entity: post }),
      },
    place.onTranslate &&
      !post.isCovered() &&
      serviceLocator.resolve('translation').isTranslatable(post) && {
        title: i18n.t('translate.translate'),
        iconName: 'translate',
        onPress: place.onTranslate,
      },
    !isOwner && {
      title: i18n.t('report'),
      iconName: 'flag-outline',
      iconType: 'ionicon',
      onPress: () => navigation.navigate('Report', { entity: post }),
    },
    !isOwner && {
      title: i18n.t(isBlocked ? 'channel.unblock' : 'channel.block'),
      iconName: 'remove-circle-outline',
      iconType: 'ionicon',
      // `toggleBlock` looks the writer up again when pressed, so `isBlocked` decides the label
      // only.
      onPress: () => toggleBlock(post),
    },
    copyToClipboardOptions(getLink(post)),
    {
      title: i18n.t('share'),
      iconName: 'share-social',
      iconType: 'ionicon',
      onPress: () => share(post),
    },
    {
      title: i18n.t(isFollowing ? 'unfollow' : 'follow'),
      iconName: isFollowing ? 'bell-cancel' : 'bell',
      iconType: 'material-community',
      // Passes the state that the label promised rather than a bare toggle. If the menu said
      // 'Follow post' but the post has become followed since, `toggleFollow` finds the wish met
      // and does nothing.
      onPress: () => toggleFollow(post, !isFollowing),
    },
    canDelete(post, place) && {
      title: i18n.t('delete'),
      iconName: 'delete',
      iconType: 'material-community',
      onPress: () => confirmDelete(post, place.onDeleted),
    },
    canOpenPictures(post) && {
      title: i18n.t('imageViewer'),
      iconName: 'fullscreen',
      iconType: 'material-community',
      onPress: () => navigation.push('ImageGallery', { entity: post }),
    },
  ]);
}

/**
 * A function, so the user is read at each call and an account change is noticed.
 */
const isAdmin = () => serviceLocator.session.getUser().isAdmin();

/** To the top of the channel or group that it is in. */
function canBePinned(post: ActivityModel, { channel }: PostPlace): boolean {
  // On a channel's screen the place decides, but a group is recognised by the post's own
  // container, so a group post can be pinned from a feed too.
  return !post.dontPin && (Boolean(channel) || post.containerObj?.type === 'group');
}

/** A repost is undone instead. */
function canDelete(post: ActivityModel, { group }: PostPlace): boolean {
  // Comes before the rights below, so neither the owner nor an admin or moderator gets the entry
  // for a post with reposters.
  if (post.revelm_users?.length) return false;
  // The group's rights count only where the place passes its group: a moderator who meets the same
  // post in a plain feed gets no 'Delete' from this.
  return post.isOwner() || isAdmin() || Boolean(group?.['is:owner'] || group?.['is:moderator']);
}
