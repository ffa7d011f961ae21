/*
 * Two notices that invite the member to boost something and lead to the boost form. The one for
 * posts has to fetch the latest post first, and so must deal with a member who has left or has no
 * posts. The one for channels has the user at hand in the session, while a group is picked in the
 * audience selector.
 */
import { useNavigation } from '@react-navigation/native';
import { maxBy } from 'es-toolkit/array/maxBy';

import { pushAudienceSelector } from '@/composer/audience/pushAudienceSelector';
import { BaseNotice } from '@/feeds/notices/BaseNotice';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation } from '@/frame/navigation/routes';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { FeedItem } from '@/models/feeds/FeedItem';
import { path } from '@/network/rest/path';
import { useTranslation } from '../useTranslation';

export function BoostLatestPostPrompt() {
  const t = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const boostLatest = async () => {
    const entity = await fetchLatestPost();
    // The member may have gone elsewhere during the fetch. Then neither the form nor the notice
    // about missing posts should appear over what they are doing now.
    if (!navigation.isFocused()) return;
    if (entity) navigation.navigate('BoostScreenV2', { entity });
    else showNotification(t('No posts found'), 'warning');
  };
  return (
    <BaseNotice
      borderless
      btnText={t('Boost Post')}
      description={t('Get even more reach and engagement now by boosting your post.')}
      dismissable={false}
      iconName="boost"
      onPress={boostLatest}
      title={t('Boost your latest post')}
    />
  );
}

/** A pinned post comes before newer ones. */
async function fetchLatestPost(): Promise<ActivityModel | undefined> {
  // Only the first 12 activities are asked for, and the latest is looked for among those.
  const { api, resolve, session } = serviceLocator;
  const { entities } = await api.get<{ entities?: FeedItem[] }>(
    path`api/v2/feeds/container/${session.guid ?? ''}/activities`,
    { sync: 1, limit: 12, as_activities: 1, export_user_counts: 0, unseen: false },
  );
  const posts = await resolve('entities').getFromFeed(entities, undefined, true);
  // The first of the feed is not always the latest: with a pinned post of time 100 followed by one
  // of 300, the second is taken. An empty list gives undefined, which the caller answers with 'No
  // posts found'.
  return maxBy(posts, ({ time_created }) => Number(time_created)) as ActivityModel | undefined;
}

export function BoostChannelPrompt() {
  const t = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const boostGroup = () => {
    void pushAudienceSelector({
      mode: 'groups',
      title: t('Boost a group'),
      onSelect(audience) {
        // The selector can report other kinds of audience, and only this one carries a group to
        // boost.
        if (audience.type !== 'group') return;
        // Above the sheet, which stays for another choice.
        serviceLocator.navigation.navigate('BoostScreenV2', {
          entity: audience.group,
          boostType: 'group',
        });
      },
    });
  };
  // Unlike the latest post this needs no request, so there is no wait after which the focus would
  // have to be checked.
  const boostChannel = () =>
    navigation.navigate('BoostScreenV2', {
      entity: serviceLocator.session.getUser(),
      boostType: 'channel',
    });
  return (
    <BaseNotice
      borderless
      btnSecondaryText={t('Boost Channel')}
      btnText={t('Boost Group')}
      description={t('Get even more reach and engagement now by boosting your group or channel.')}
      dismissable={false}
      iconName="boost"
      onPress={boostGroup}
      onSecondaryPress={boostChannel}
      title={t('Boost a channel or group that\nyou are in')}
    />
  );
}
