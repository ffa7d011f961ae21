/*
 * Stands in for a channel that the server does not know or that is closed, and names the one that
 * was asked for. The top bar remains, without buttons or search, so that the viewer can still go
 * back.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { Column } from '@/kit/layout/Column';
import { B1 } from '@/kit/typography/texts';
import { ChannelTopBar } from './ChannelTopBar';
import type { ChannelStore } from './createChannelStore';

export interface UserNotFoundProps extends RouteScreenProps<'Channel'> {
  store: ChannelStore;
}

/** In the place of a channel that does not exist. */
export function UserNotFound({ navigation, route: { params }, store }: UserNotFoundProps) {
  const { i18n, styles } = serviceLocator;
  const name = store.channel?.username ?? params?.guid ?? params?.username ?? '';
  return (
    <Column align="centerBoth" background="primary">
      <VectorIcon
        color={styles.getColor('PrimaryText')}
        name="alert-circle-outline"
        size={50}
        type="material-community"
      />
      <B1 align="center" font="bold" horizontal="XL" top="M">
        {`${i18n.t('channel.notExist')}\n@${name}`}
      </B1>
      <ChannelTopBar
        hideButtons
        hideInput
        hideBack={params?.hideBack}
        navigation={navigation}
        store={store}
      />
    </Column>
  );
}
