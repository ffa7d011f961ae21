/*
 * Lists suggested channels in a modal sheet. useSuggested runs fetchChannels and gives back either
 * models or an element to show in their place, so the list and the status never appear together.
 */
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import { ChannelListItemPlaceholder } from '@/kit/channels/ChannelListItemPlaceholder';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { UserModel } from '@/models/entities/UserModel';
import { fetchSuggested, useSuggested } from '../useSuggested';

/**
 * Both the number of channels asked for and the number of placeholder rows, so the two stay equal.
 */
const COUNT = 12;

const styles = themedStyleSheet({
  frame: ['bgPrimaryBackgroundHighlight', 'alignSelfCenterMaxWidth'],
});

/**
 * Made once when the module loads. Its rows never change order, which is why the index will do as
 * a key.
 */
const PLACEHOLDER = (
  <>
    {Array.from({ length: COUNT }, (_, index) => (
      <ChannelListItemPlaceholder key={index} />
    ))}
  </>
);

/** Channels that the member may like to follow. */
export default function SuggestedChannelsScreen({
  navigation,
}: RouteScreenProps<'SuggestedChannel'>) {
  // The first argument is the query key: a query elsewhere under the same name would share its
  // cached result.
  const { models: channels, status } = useSuggested('SuggestedChannel', fetchChannels, PLACEHOLDER);
  return (
    <ModalContainer
      contentContainer={styles.frame}
      onPressBack={() => navigation.goBack()}
      title={serviceLocator.i18n.t('onboarding.subscribeToChannel')}
    >
      <ScrollView>
        {status}
        {channels.map((channel) => (
          // The app's own navigation: a channel opens above this screen.
          <ChannelListItem
            key={channel.guid}
            channel={channel}
            navigation={serviceLocator.navigation}
          />
        ))}
      </ScrollView>
    </ModalContainer>
  );
}

/**
 * fetchSuggested drops entries that have no entity, so fewer than 12 channels can come back.
 */
async function fetchChannels(): Promise<UserModel[]> {
  const params = { limit: COUNT, offset: 0 };
  return UserModel.createMany(
    await fetchSuggested('api/v2/suggestions/user', 'suggestions', params),
  );
}
