import { runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import type { UserModel } from '@/models/entities/UserModel';

interface BlockedChannelItemProps {
  channel: UserModel;
  onUnblocked: () => Promise<void>;
  testID: string;
}

export function BlockedChannelItem({ channel, onUnblocked, testID }: BlockedChannelItemProps) {
  const { i18n } = serviceLocator;
  const { isBusy, press } = useBusyTap(async () => {
    // Whoever is listed is blocked, also where their record does not tell.
    runInAction(() => (channel.blocked = true));
    await channel.toggleBlock(false);
    if (channel.blocked) showNotification(i18n.t('errorMessage'), 'danger');
    else await onUnblocked();
  }, channel.guid);
  return (
    <ChannelListItem
      channel={channel}
      renderRight={() => (
        <LegacyButton
          accessibilityLabel={`${i18n.t('unblock')}: ${channel.name}`}
          loading={isBusy}
          onPress={press}
          text={i18n.t('unblock')}
        />
      )}
      testID={testID}
    />
  );
}
