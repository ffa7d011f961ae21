/*
 * Shows a feed that is loaded when its screen mounts and emptied when it goes, with the list
 * drawing from the same store as the effect fills.
 */
import { useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Screen } from '@/kit/screens/Screen';
import { Topbar } from '@/kit/topbar/Topbar';

import { FeedList } from '../lists/FeedList';
import { useTopFeed } from './useTopFeed';

/** The top posts, apart from the newsfeed. */
export default function TopNewsfeedScreen({ navigation }: RouteScreenProps<'TopNewsfeed'>) {
  const feed = useTopFeed();
  useEffect(() => {
    void feed.fetch(false, true);
    // Also runs before another store takes the place of this one.
    return () => void feed.clear();
  }, [feed]);

  return (
    <Screen>
      <Topbar navigation={navigation} showBack title={serviceLocator.i18n.t('newsfeed.topPosts')} />
      <FeedList feedStore={feed} navigation={navigation} />
    </Screen>
  );
}
