/*
 * Builds the menu of a group, with entries for boosts and the chat room only where the
 * configuration, the flags and the viewer's role allow them. Two entries change the group on the
 * server. Switching the boosts shows at once and is taken back if it fails; deleting the chat room
 * asks first and marks the model only after it is done. Both report a failure through the same
 * helper.
 */
import { compact } from 'es-toolkit/array/compact';

import { APP_URI, BOOSTS_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { confirm } from '@/kit/sheets/Confirm';
import type { SheetAction } from '@/kit/sheets/pushActionSheet';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { FeedStore } from '@/models/feeds/FeedStore';
import { deliver } from '@/network/changes/deliver';
import { hasVariation } from '@/network/config/featureFlags';
import { useDeleteGroupChatRoomsMutation } from '@/network/graphql/generated';
import { copyToClipboardOptions } from '@/posts/menu/copyToClipboard';

interface GroupMenuOptions {
  onSearchGroupPressed: () => void;
  /** Shows the group's latest posts. */
  feed?: FeedStore;
}

/** The menu of a group. */
export function getGroupActions(
  group: GroupModel,
  { onSearchGroupPressed, feed }: GroupMenuOptions,
): SheetAction[] {
  const { i18n, navigation, permissions } = serviceLocator;
  const link = `${APP_URI}group/${group.guid}/feed`;
  // A condition that does not hold leaves `false`, which `compact` drops. The boosts entry goes by
  // the `is:owner` flag and the chat entry by `isOwner()`; these can differ, so one owner may see
  // the first without the second.
  return compact<SheetAction | false | undefined>([
    BOOSTS_ENABLED &&
      permissions.canBoost() && {
        title: i18n.t('group.boost'),
        iconName: 'trending-up',
        onPress: () => navigation.navigate('BoostScreenV2', { entity: group, boostType: 'group' }),
      },
    { title: i18n.t('group.search'), iconName: 'search', onPress: onSearchGroupPressed },
    copyToClipboardOptions(link),
    {
      title: i18n.t('group.share'),
      iconName: 'share',
      onPress: () => serviceLocator.resolve('share').share(i18n.t('group.share'), link),
    },
    BOOSTS_ENABLED &&
      group['is:owner'] && {
        title: i18n.t(group.show_boosts ? 'group.disableBoost' : 'group.enableBoost'),
        iconName: group.show_boosts ? 'remove' : 'done',
        onPress: () => toggleBoosts(group, feed),
      },
    hasVariation('mobile-create-group-chat-new') &&
      group.isOwner() &&
      !group.conversationDisabled && {
        title: 'Delete chat room',
        iconName: 'message',
        iconType: 'material-community',
        onPress: () => deleteChatRoom(group),
      },
  ]);
}

async function toggleBoosts(group: GroupModel, feed?: FeedStore): Promise<void> {
  // A function, because it must read `show_boosts` again at each call: first the new value, then,
  // after a failure, the old one.
  const showFeed = () => void feed?.setInjectBoost(Boolean(group.show_boosts)).refresh();
  // Not awaited yet. The model takes the new value during this call, so the feed can follow before
  // the server answers. Switching off goes from 1 to 0 and refreshes the feed without boosts; a
  // refusal puts the model back to 1, and the feed is refreshed with them.
  const change = group.toggleShowBoosts(!group.show_boosts);
  showFeed();
  try {
    await change;
  } catch (failure) {
    // An aborted change is neither reported nor followed by another refresh.
    if (isAbort(failure)) return;
    showFeed();
    reportFailure('Error changing the boosts of a group', failure);
  }
}

async function deleteChatRoom(group: GroupModel): Promise<void> {
  const isConfirmed = await confirm({
    title: 'Delete chat room',
    description: 'Are you sure you want to delete this chat room?',
    actionText: 'Delete',
  });
  if (!isConfirmed) return;
  try {
    // The second function reads the group from the server again. A disabled conversation there
    // shows that the deletion went through, and `false` is turned into `undefined`, meaning no
    // result.
    await deliver<unknown>(
      useDeleteGroupChatRoomsMutation.fetcher({ groupGuid: group.guid }),
      async () => (await group.fetchRecord()).conversationDisabled || undefined,
    );
    showNotification('Chat room deleted');
    // Set after the delivery, so a failed deletion leaves the entry in the menu for another try.
    // Once it is set, the next menu is built without it.
    group.setConversationDisabled(true);
  } catch (failure) {
    if (!isHandled(failure)) reportFailure('Error deleting chat room', failure);
  }
}

/**
 * The precise text goes to the log, while the viewer gets a general message.
 */
function reportFailure(text: string, failure: unknown): void {
  serviceLocator.log.exception(text, failure);
  showNotification(serviceLocator.i18n.t('errorMessage'), 'danger');
}
