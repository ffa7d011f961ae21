/*
 * Draws one blocked channel with a button that unblocks it. A press sends the change first and
 * tells the list through `onUnblocked` once that has succeeded.
 */
import { runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import { blocked } from '@/models/entities/changeables';
import type { UserModel } from '@/models/entities/UserModel';
import { change } from '@/models/entities/viewerChanges';

interface BlockedChannelItemProps {
  channel: UserModel;
  onUnblocked: () => Promise<void>;
  testID: string;
}

export function BlockedChannelItem({ channel, onUnblocked, testID }: BlockedChannelItemProps) {
  const { i18n, log } = serviceLocator;
  const { isBusy, press } = useBusyTap(async () => {
    // Whoever is listed is blocked, also where their record does not tell.
    runInAction(() => (channel.blocked = true));
    try {
      await change(channel, blocked, false);
    } catch (failure) {
      // A failure that was already dealt with gets no second toast, such as the 403 that asks for
      // a confirmed email address.
      if (isHandled(failure)) return;
      log.exception('[BlockedChannels] unblock', failure);
      showNotification(i18n.t('errorMessage'), 'danger');
      // Leaving here keeps the row in the list, as the channel is still blocked.
      return;
    }
    // Stands outside the `try`, so that a list that can't be read again is not reported as a
    // failed unblock.
    await onUnblocked();
  }, channel.guid);
  return (
    <ChannelListItem
      channel={channel}
      renderRight={() => (
        <LegacyButton
          accessibilityLabel={`${i18n.t('unblock')}: ${channel.shownName}`}
          loading={isBusy}
          onPress={press}
          text={i18n.t('unblock')}
        />
      )}
      testID={testID}
    />
  );
}
