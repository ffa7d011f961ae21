import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { MText } from '@/kit/typography/MText';
import { GroupModel } from '@/models/entities/GroupModel';
import { FeedStore } from '@/models/feeds/FeedStore';

const styles = themedStyleSheet({
  frame: ['alignSelfCenterMaxWidth', 'paddingHorizontal2x'],
  description: ['subTitleText', 'colorPrimaryText'],
});

/** Groups that the member may like to join. */
export default observer(function SuggestedGroupsScreen({
  navigation,
}: RouteScreenProps<'SuggestedGroups'>) {
  const { i18n } = serviceLocator;
  const [feed] = useState(createGroupsFeed);
  useEffect(() => {
    void feed.fetchRemoteOrLocal();
    return () => void feed.clear();
  }, [feed]);

  return (
    <ModalContainer
      contentContainer={styles.frame}
      onPressBack={() => navigation.goBack()}
      title={i18n.t('onboarding.joinGroup')}
    >
      <MText style={styles.description}>{i18n.t('onboarding.suggestedGroupsDescription')}</MText>
      <ScrollView>
        {feed.loading && <CenteredLoading />}
        {feed.entities.map(
          (entity) =>
            entity instanceof GroupModel && (
              <GroupListItem key={entity.guid} group={entity} noNavigate />
            ),
        )}
      </ScrollView>
    </ModalContainer>
  );
});

function createGroupsFeed(): FeedStore {
  return new FeedStore()
    .setEndpoint('api/v2/feeds/global/hot/groups')
    .setLimit(12)
    .setInjectBoost(false)
    .setAsActivities(true)
    .setParams({ period: '1y', nsfw: [] });
}
