/*
 * Shows one of the lists that belong to a post or a channel, chosen by `interaction`. Most kinds
 * are described by `getInteractionsList` and paged by `OffsetList`, while the subscriptions of a
 * channel come from a `FeedStore` of their own. Both ways end in `renderRow`, where the class of
 * the item and not the kind of list decides how it looks.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { FeedList } from '@/feeds/lists/FeedList';
import { ActivityPlaceHolder } from '@/feeds/lists/ActivityPlaceHolder';
import type { AppNavigation } from '@/frame/navigation/routes';
import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import { ChannelListItemPlaceholder } from '@/kit/channels/ChannelListItemPlaceholder';
import { OffsetList } from '@/kit/lists/OffsetList';
import { Empty } from '@/kit/status/Empty';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';
import { FeedStore } from '@/models/feeds/FeedStore';
import { Activity } from '@/posts/activity/Activity';
import type { InteractionsParams } from '@/posts/single/pushInteractionsScreen';

import { getInteractionsList } from './getInteractionsList';

/**
 * `OffsetList` is told this number and given a single row, whereas `SubscriptionsPlaceholder`
 * draws all the rows itself.
 */
const PLACEHOLDERS = 3;
const SUBSCRIPTIONS_PAGE = 12;

const styles = StyleSheet.create({ content: { paddingBottom: 200 } });

/** A list of people, or of the posts in which they have passed a post on. */
export function Interactions({
  entity: { guid },
  interaction = 'upVotes',
}: Partial<InteractionsParams> & Pick<InteractionsParams, 'entity'>) {
  // Comes first because `getInteractionsList` does not accept this kind; after the return
  // TypeScript has ruled it out.
  if (interaction === 'channelSubscriptions') return <Subscriptions guid={guid} />;
  const showsPosts = interaction === 'revelms' || interaction === 'quotes';
  return (
    <OffsetList
      // Votes for and against differ in a parameter alone, and would follow each other in one list.
      key={interaction}
      {...getInteractionsList(interaction, guid)}
      ListEmptyComponent={Empty}
      contentContainerStyle={styles.content}
      placeholderCount={PLACEHOLDERS}
      renderItem={renderRow}
      renderPlaceholder={showsPosts ? renderPostPlaceholder : ChannelListItemPlaceholder}
    />
  );
}

function Subscriptions({ guid }: { guid: string }) {
  // The function form creates one store for the life of the component, not one for each render.
  const [feedStore] = useState(() => new FeedStore());
  useEffect(() => {
    // The endpoint and the limit are set before `fetch`, which takes no arguments. With another
    // guid the cleanup clears the store, and the same store is then set up again for the new
    // address.
    feedStore
      .setEndpoint(`api/v3/subscriptions/graph/${guid}/subscriptions`)
      .setLimit(SUBSCRIPTIONS_PAGE)
      .clear();
    void feedStore.fetch();
    return () => void feedStore.clear();
  }, [feedStore, guid]);
  return (
    <FeedList
      contentContainerStyle={styles.content}
      emptyMessage={<Empty />}
      feedStore={feedStore}
      placeholder={SubscriptionsPlaceholder}
      renderActivity={renderRow}
    />
  );
}

const SubscriptionsPlaceholder = () =>
  Array.from({ length: PLACEHOLDERS }, (_, index) => <ChannelListItemPlaceholder key={index} />);

const renderPostPlaceholder = () => <ActivityPlaceHolder />;

/**
 * Defined outside the components, so the lists receive the same function at each render.
 */
const renderRow = ({ item }: { item: object }) => <InteractionRow item={item} />;

function InteractionRow({ item }: { item: object }) {
  // The hook stands before the returns, as React needs the same hooks in the same order whatever
  // the item is.
  const navigation = useNavigation<AppNavigation>();
  if (item instanceof UserModel) return <ChannelListItem channel={item} navigation={navigation} />;
  // An item of neither class takes up no row.
  if (!(item instanceof ActivityModel)) return null;
  return <Activity entity={item} hideRevelm hideTabs navigation={navigation} />;
}
