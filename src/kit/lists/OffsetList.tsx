import { FlashList, type ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import {
  cloneElement,
  type ComponentType,
  type ReactElement,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { RefreshControlProps, ScrollViewProps } from 'react-native';

import { runAfterInteractions } from '@/platform/runAfterInteractions';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { CenteredLoading } from '../screens/CenteredLoading';
import { ActivityIndicator } from '../status/ActivityIndicator';
import { Delayed } from '../status/Delayed';
import { LoadingFailed } from '../status/LoadingFailed';
import { createRefreshControl } from './createRefreshControl';
import { OffsetPager, type PagedSource } from './OffsetPager';
import { StickyListWrapper } from './StickyListWrapper';

const styles = themedStyleSheet({
  list: ['flexContainer', 'bgPrimaryBackground'],
  footer: ['paddingVertical2x'],
});

/** So early that a quick reader does not get to the end, and new rows are drawn one after the other. */
const SCREENS_AHEAD = 2;

const NO_ROWS: never[] = [];

interface Scrollable {
  scrollToOffset(target: { offset: number; animated?: boolean }): unknown;
}

export interface OffsetListHandle {
  refreshList(): void;
  scrollToTop(): void;
}

export interface OffsetListProps<Row>
  extends PagedSource<Row>, Pick<ScrollViewProps, 'onScroll' | 'contentContainerStyle' | 'style'> {
  /** Draws one entry. Define it outside of the component, or every row is drawn anew each time. */
  renderItem: ListRenderItem<Row>;
  /** Draws a row that is still to come; `renderItem` without it. */
  renderPlaceholder?: ListRenderItem<Row>;
  /** How many rows to show before the first reply. */
  placeholderCount?: number;
  /** Stands above the entries. */
  header?: ReactElement;
  /** Slides the header away while the list is scrolled down. */
  sticky?: boolean;
  /** For the places that need a list of their own, such as sheets. */
  ListComponent?: ComponentType<never>;
  ListEmptyComponent?: ReactElement | ComponentType;
  /** Gets the rows each time there are others. */
  onListUpdate?: (rows: Row[]) => void;
  ref?: Ref<OffsetListHandle>;
}

function PlainOffsetList<Row extends { urn?: string }>({
  renderItem,
  renderPlaceholder = renderItem,
  placeholderCount = 0,
  header,
  sticky,
  ListComponent,
  ListEmptyComponent,
  onListUpdate,
  onScroll,
  contentContainerStyle,
  style = styles.list,
  ref,
  ...source
}: OffsetListProps<Row>) {
  const [pager] = useState(() => new OffsetPager(source));
  const list = useRef<Scrollable>(null);
  useLayoutEffect(() => pager.setSource(source));
  useEffect(() => pager.follow());
  useEffect(() => () => pager.store.close(), [pager]);

  // What changes with every page is read further down, so that the rows are left alone meanwhile.
  const { store, rows } = pager;
  const placeholders = useMemo(
    () => Array.from({ length: placeholderCount }, (_, index) => ({ urn: `placeholder-${index}` })),
    [placeholderCount],
  );
  const accessories = useMemo(
    () => ({
      ListFooterComponent: <Footer hasPlaceholders={placeholderCount > 0} pager={pager} />,
      refreshControl: <PullToRefresh pager={pager} />,
    }),
    [pager, placeholderCount],
  );

  useEffect(() => {
    if (rows) onListUpdate?.(rows);
  }, [rows, onListUpdate]);

  useImperativeHandle(
    ref,
    () => ({
      refreshList: pager.refresh,
      scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
    }),
    [pager],
  );

  const hasFailed = Boolean(store.error) && !store.loading;
  const hasNone = rows?.length === 0 && !store.loading;
  const listProps = {
    ...accessories,
    ref: list as Ref<never>,
    // The failure takes the place of the rows alone: a high header has to be scrolled to get there.
    data: hasFailed ? NO_ROWS : (rows ?? (placeholders as Row[])),
    renderItem: rows ? renderItem : renderPlaceholder,
    keyExtractor: getKey,
    // The row that has brought the end in sight is drawn first.
    onEndReached: () => runAfterInteractions(pager.loadMore),
    onEndReachedThreshold: SCREENS_AHEAD,
    style,
    ListEmptyComponent: hasFailed ? (
      <LoadingFailed onPress={pager.retry} />
    ) : hasNone ? (
      ListEmptyComponent
    ) : undefined,
  };
  if (sticky) {
    return (
      <StickyListWrapper
        header={header}
        renderList={({ ListComponent: StickyList, ...stickyProps }) => (
          <StickyList {...listProps} {...stickyProps} />
        )}
      />
    );
  }
  const List = (ListComponent ?? FlashList) as typeof FlashList;
  return (
    <List
      {...listProps}
      ListHeaderComponent={header}
      contentContainerStyle={contentContainerStyle}
      onScroll={onScroll}
    />
  );
}

/** A list of the server that reads on by itself. Being observed, it forgets the type of its rows. */
export const OffsetList = observer(PlainOffsetList) as unknown as typeof PlainOffsetList;

function getKey(row: { urn?: string }, index: number): string {
  return `${row.urn}${index}`;
}

interface AccessoryProps {
  pager: Pick<OffsetPager<unknown>, 'rows' | 'refresh'> & {
    store: Pick<OffsetPager<unknown>['store'], 'loading' | 'refreshing' | 'result'>;
  };
}

const Footer = observer(function Footer({
  pager: { store, rows },
  hasPlaceholders,
}: AccessoryProps & { hasPlaceholders: boolean }) {
  if (!store.loading || store.refreshing) return null;
  if (!rows) return hasPlaceholders ? null : <CenteredLoading />;
  if (Array.isArray(store.result)) return null;
  // Most pages come before the reader does.
  return (
    <Delayed>
      <ActivityIndicator size={30} style={styles.footer} />
    </Delayed>
  );
});

/** The list hands over further props, and its content where the system wants that inside. */
const PullToRefresh = observer(function PullToRefresh({
  pager,
  ...listProps
}: AccessoryProps & Partial<RefreshControlProps>) {
  return cloneElement(createRefreshControl(pager.store.refreshing, pager.refresh), listProps);
});
