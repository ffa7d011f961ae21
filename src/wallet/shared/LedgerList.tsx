import { FlashList } from '@shopify/flash-list';
import { type ReactElement, useCallback, useMemo } from 'react';

import { FeedListFooter } from '@/feeds/lists/FeedListFooter';
import type { AppNavigation } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { createRefreshControl } from '@/kit/lists/createRefreshControl';
import { B1 } from '@/kit/typography/texts';
import { runAfterInteractions } from '@/platform/runAfterInteractions';
import { Empty } from './Empty';
import { Item } from './Item';
import type { LedgerRow, LedgerSection } from './ledger';

const styles = themedStyleSheet({
  list: ['flexContainer', 'bgPrimaryBackground'],
  content: ['paddingHorizontal4x', 'paddingTop3x', 'paddingBottom6x'],
});

/** So early that a quick reader does not get to the end. */
const SCREENS_AHEAD = 2;

interface LedgerListProps {
  sections: LedgerSection[];
  /** The server has told what there is. */
  loaded: boolean;
  /** More of it is on its way. */
  loading: boolean;
  /** What came last is missing, and with it all that would follow. */
  failed: boolean;
  retry: () => void;
  refreshing: boolean;
  onRefresh: () => void;
  onEndReached?: () => void;
  header?: ReactElement;
  navigation: AppNavigation;
  currency: string;
}

/** The movements of a ledger, under their days. */
export function LedgerList({
  sections,
  loaded,
  loading,
  failed,
  retry,
  refreshing,
  onRefresh,
  onEndReached,
  header,
  navigation,
  currency,
}: LedgerListProps) {
  const rows = useMemo(
    () => sections.flatMap(({ title, data }): (string | LedgerRow)[] => [title, ...data]),
    [sections],
  );
  const renderItem = useCallback(
    ({ item }: { item: string | LedgerRow }) =>
      typeof item === 'string' ? (
        <B1 accessibilityRole="header" color="secondary" vertical="M">
          {item}
        </B1>
      ) : (
        <Item currency={currency} entity={item} navigation={navigation} />
      ),
    [currency, navigation],
  );
  return (
    <FlashList
      ListEmptyComponent={loaded && !failed ? <Empty /> : null}
      ListFooterComponent={<FeedListFooter error={failed} loading={loading} reload={retry} />}
      ListHeaderComponent={header}
      contentContainerStyle={styles.content}
      data={rows}
      getItemType={getType}
      keyExtractor={getKey}
      // The row that has brought the end in sight is drawn first.
      onEndReached={onEndReached && (() => runAfterInteractions(onEndReached))}
      onEndReachedThreshold={SCREENS_AHEAD}
      refreshControl={createRefreshControl(refreshing, onRefresh, 0)}
      renderItem={renderItem}
      style={styles.list}
    />
  );
}

const getType = (row: string | LedgerRow) => (typeof row === 'string' ? 'day' : 'movement');
/** Two movements may be alike to the last digit, and none is ever put between others. */
const getKey = (_: unknown, index: number) => String(index);
