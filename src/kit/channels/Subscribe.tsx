import { observer } from 'mobx-react-lite';
import { type ComponentProps, useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { UserModel } from '@/models/entities/UserModel';
import { followChanges } from '@/models/entities/viewerChanges';
import { askMember } from '@/network/sessions/askMember';

import { Button } from '../buttons/Button';
import { useSingleTap } from '../buttons/useSingleTap';
import { Icon } from '../icons/Icon';

const pressableProps = { hitSlop: 10 };

export interface SubscribeProps {
  channel: UserModel;
  /** Shows an icon alone. */
  mini?: boolean;
  /** Gets the channel just before a subscription starts. */
  onSubscribed?: (channel: UserModel) => void;
  /** In place of "Subscribe" and "Subscribed". */
  text?: string;
  disabled?: boolean;
  testID?: string;
  /** Win over the button's own. */
  buttonProps?: ComponentProps<typeof Button>;
}

/** Subscribes at once, and asks before it ends a subscription. */
export const Subscribe = observer(function Subscribe({
  channel,
  mini,
  onSubscribed,
  text,
  disabled,
  testID,
  buttonProps,
}: SubscribeProps) {
  const { i18n } = serviceLocator;
  useEffect(() => followChanges(channel), [channel]);
  const isSubscribed = channel.isSubscribed();
  const label = text ?? i18n.t(isSubscribed ? 'channel.subscribed' : 'channel.subscribe');

  const press = useSingleTap(() => {
    if (isSubscribed) {
      confirmUnsubscribe(channel);
      return;
    }
    onSubscribed?.(channel);
    toggle(channel);
  }, channel);

  return (
    <Button
      accessibilityLabel={label}
      disabled={disabled}
      icon={
        mini ? (
          <Icon
            color={isSubscribed ? 'PrimaryText' : 'ButtonText'}
            horizontal="S"
            name={isSubscribed ? 'check' : 'zuro'}
            size="small"
          />
        ) : undefined
      }
      mode="solid"
      onPress={press}
      pressableProps={pressableProps}
      size="tiny"
      testID={testID}
      type={isSubscribed ? 'base' : 'action'}
      {...buttonProps}
    >
      {mini ? undefined : label}
    </Button>
  );
});

/** Not waited for: the viewer can change their mind while the answer is still on its way. */
function toggle(channel: UserModel): void {
  // The model takes its change back by itself.
  channel
    .toggleSubscription()
    .catch((failure) => serviceLocator.log.exception('[Subscribe]', failure));
}

function confirmUnsubscribe(channel: UserModel): void {
  const { i18n } = serviceLocator;
  askMember(i18n.t('attention'), i18n.t('channel.confirmUnsubscribe'), [
    { text: i18n.t('yesImSure'), onPress: () => toggle(channel) },
    { text: i18n.t('no') },
  ]);
}
