import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Avatar } from '@/kit/avatar/Avatar';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, H2 } from '@/kit/typography/texts';
import { ChannelButtons } from '../buttons/ChannelButtons';
import type { ChannelButton } from '../buttons/getChannelButtons';
import type { ChannelStore } from './createChannelStore';

const styles = themedStyleSheet({
  panel: [
    'bgPrimaryBackground',
    'paddingHorizontal4x',
    'paddingVertical3x',
    { marginTop: 155, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  ],
});

const NOT_SHOWN: ChannelButton[] = ['chat', 'wire', 'more', 'postSubscription'];

export interface ChannelHeaderProps {
  store: ChannelStore;
  hideImages?: boolean;
  hideButtons?: boolean;
  hideDescription?: boolean;
  hideTabs?: boolean;
}

/** Who a channel is. */
export const ChannelHeader = observer(function ChannelHeader({
  store,
  hideImages,
  hideButtons,
  hideDescription,
}: ChannelHeaderProps) {
  const { channel } = store;
  if (!channel) return null;
  return (
    <View style={styles.panel}>
      <Row align="centerBetween">
        {hideImages ? null : <Avatar size="large" source={channel.getAvatarSource('large')} />}
        {!hideButtons && (
          <ChannelButtons
            notShow={NOT_SHOWN}
            onEditPress={() => serviceLocator.navigation.push('ChannelEdit', { store })}
            store={store}
          />
        )}
      </Row>
      <H2 accessibilityRole="header" numberOfLines={1}>
        {channel.name}
      </H2>
      <B1 color="secondary" numberOfLines={1}>
        @{channel.username}
      </B1>
      {!hideDescription && <B1 top="S">{channel.briefdescription}</B1>}
    </View>
  );
});
