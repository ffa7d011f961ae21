/*
 * Waits until the store has its channel, then gives its feed one injected item, a block of
 * recommended channels.
 */
import { when } from 'mobx';

import { ChannelRecommendation } from '@/feeds/recommendations/ChannelRecommendation';
import { Column } from '@/kit/layout/Column';
import { InjectItem } from '@/models/feeds/InjectItem';
import type { ChannelStore } from './createChannelStore';

const PLACE = 4;

const otherChannels = new InjectItem(PLACE, 'channel', () => (
  <Column background="primary">
    <ChannelRecommendation location="newsfeed" />
  </Column>
));

/** Puts channels to follow among the posts, unless they are the viewer's own. */
export function offerOtherChannels(store: ChannelStore): ChannelStore {
  // `when` runs its effect at most once and then disposes of itself, so ownership is judged for
  // the first channel that arrives.
  when(
    () => store.channel !== undefined,
    () => {
      if (!store.channel?.isOwner()) store.feedStore.setInjectedItems([otherChannels]);
    },
  );
  return store;
}
