/*
 * Shows the decisions under four tabs, one for each state of the appeal, in a list that loads page
 * by page. The state lives in the shared store: the screen observes it and asks it to load, reload
 * or refresh. As the store outlives the screen, rows from an earlier visit stay visible until the
 * first page has come again.
 */
import { FlashList, type ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';

import { FeedListEmpty } from '@/feeds/lists/FeedListEmpty';
import { FeedListFooter } from '@/feeds/lists/FeedListFooter';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import { FROM_TOP } from '@/kit/lists/FROM_TOP';
import { Screen } from '@/kit/screens/Screen';
import { type TopbarTab, TopbarTabbar } from '@/kit/topbar/TopbarTabbar';
import { useLegacyStores } from '@/models/stores/getStores';
import { AppealItem } from './AppealItem';
import type { Appeal, AppealFilter } from './ReportStore';

const getKey = ({ guid }: Appeal) => guid;
const renderItem: ListRenderItem<Appeal> = ({ item }) => <AppealItem appeal={item} />;

/** What the moderators have decided about the member's posts, comments and channel. */
export default observer(function ReportedContentScreen() {
  const { i18n } = serviceLocator;
  const { reportstore: store } = useLegacyStores();
  const { filter, list, loading } = store;
  // `true` asks for the first page even when the list had been read to its end. `void` keeps the
  // promise from being returned, which React would take for a cleanup function.
  useEffect(() => void store.loadList(true), [store]);

  const tabs: TopbarTab<AppealFilter>[] = [
    { id: 'review', title: i18n.t('settings.reportedContent.reviewPending') },
    { id: 'pending', title: i18n.t('settings.reportedContent.reviewAppealed') },
    { id: 'approved', title: i18n.t('settings.reportedContent.reviewApproved') },
    { id: 'rejected', title: i18n.t('settings.reportedContent.reviewRejected') },
  ];
  const choose = (id: AppealFilter) => {
    // The filter has to be set first, because `reload` reads it at once for its request.
    store.setFilter(id);
    store.reload();
  };
  // The empty message waits for `loaded`, so it does not show before the first answer. The footer
  // does not spin during a refresh, which the refresh control shows already.
  return (
    <Screen background="secondary">
      <TopbarTabbar current={filter} onChange={choose} tabs={tabs} />
      <FlashList
        ListEmptyComponent={
          list.loaded ? <FeedListEmpty emptyMessage={i18n.t('emptyList')} /> : null
        }
        ListFooterComponent={
          <FeedListFooter
            error={list.errorLoading}
            loading={loading && !list.refreshing}
            reload={() => void store.loadList()}
          />
        }
        data={list.appeals}
        keyExtractor={getKey}
        maintainVisibleContentPosition={FROM_TOP}
        // After a failure only the member asks again.
        onEndReached={() => !list.errorLoading && void store.loadList()}
        refreshControl={createRefreshControl(list.refreshing, () => void store.refresh(), 0)}
        renderItem={renderItem}
      />
    </Screen>
  );
});
