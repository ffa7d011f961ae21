/*
 * Lists groups that are popular in the global feed, in a modal sheet. fetchGroups loads them
 * through a FeedStore, and useSuggested turns its promise into rows, a loading sign, an empty
 * state or an error with a retry.
 */
import { ScrollView, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ModalContainer } from '@/kit/sheets/ModalContainer';
import { MText } from '@/kit/typography/MText';
import { GroupModel } from '@/models/entities/GroupModel';
import { FeedStore } from '@/models/feeds/FeedStore';
import { useSuggested } from '../useSuggested';

const styles = themedStyleSheet({
  frame: ['alignSelfCenterMaxWidth'],
  content: ['flexContainer', 'paddingHorizontal2x'],
  description: ['subTitleText', 'colorPrimaryText', 'textLeft', 'paddingHorizontal4x'],
});

/** Groups that the member may like to join. */
export default function SuggestedGroupsScreen({ navigation }: RouteScreenProps<'SuggestedGroups'>) {
  const { i18n } = serviceLocator;
  // No placeholder is given, so the hook's default loading sign shows during the first fetch.
  const { models: groups, status } = useSuggested('SuggestedGroups', fetchGroups);
  return (
    <ModalContainer
      contentContainer={styles.frame}
      onPressBack={() => navigation.goBack()}
      title={i18n.t('onboarding.joinGroup')}
    >
      <View style={styles.content}>
        <MText style={styles.description}>{i18n.t('onboarding.suggestedGroupsDescription')}</MText>
        <ScrollView>
          {status}
          {groups.map((group) => (
            <GroupListItem key={group.guid} group={group} noNavigate />
          ))}
        </ScrollView>
      </View>
    </ModalContainer>
  );
}

/** From the device where the server can't be reached. */
async function fetchGroups(): Promise<GroupModel[]> {
  // A new store for each call, so a retry does not start with the error or the entities of the
  // attempt before.
  const feed = new FeedStore()
    .setEndpoint('api/v2/feeds/global/hot/groups')
    .setLimit(12)
    .setInjectBoost(false)
    .setAsActivities(true)
    .setParams({ period: '1y', nsfw: [] });
  await feed.fetchRemoteOrLocal();
  // The store reports a failure in a flag. Throwing turns it into a failed query; otherwise the
  // member would see an empty list with no way to try again.
  if (feed.errorLoading) throw new Error('The groups can not be loaded');
  // Drops entities of other kinds and narrows the type, so there may be fewer than 12 rows.
  return feed.entities.filter((entity) => entity instanceof GroupModel);
}
