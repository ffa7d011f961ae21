import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import { ChannelListItemPlaceholder } from '@/kit/channels/ChannelListItemPlaceholder';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { Empty } from '@/kit/status/Empty';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { useApiFetch } from '@/network/rest/useApiFetch';

const COUNT = 12;

const styles = themedStyleSheet({
  frame: ['bgPrimaryBackgroundHighlight', 'alignSelfCenterMaxWidth'],
});

interface Reply {
  suggestions?: { entity: EntityRecord }[];
}

const options = {
  params: { limit: COUNT, offset: 0 },
  updateState: ({ suggestions }: Reply) =>
    UserModel.createMany(suggestions?.map(({ entity }) => entity)),
};

/** Channels that the member may like to follow. */
export default observer(function SuggestedChannelsScreen({
  navigation,
}: RouteScreenProps<'SuggestedChannel'>) {
  const { result: channels = [], loading } = useApiFetch<UserModel[], Reply>(
    'api/v2/suggestions/user',
    options,
  );
  return (
    <ModalContainer
      contentContainer={styles.frame}
      onPressBack={() => navigation.goBack()}
      title={serviceLocator.i18n.t('onboarding.subscribeToChannel')}
    >
      <ScrollView>
        {channels.map((channel) => (
          // The app's own navigation: a channel opens above this screen.
          <ChannelListItem
            key={channel.guid}
            channel={channel}
            navigation={serviceLocator.navigation}
          />
        ))}
        {channels.length === 0 &&
          (loading ? (
            Array.from({ length: COUNT }, (_, index) => <ChannelListItemPlaceholder key={index} />)
          ) : (
            <Empty />
          ))}
      </ScrollView>
    </ModalContainer>
  );
});
