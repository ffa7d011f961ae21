import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import {
  type ComponentType,
  createElement,
  isValidElement,
  memo,
  type ReactElement,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  Keyboard,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import useLatestCallback from 'use-latest-callback';

import { keepPlace } from './keepPlace';
import { useRowsInPage } from './useRowsInPage';
import { type Reports, ViewWatcher } from './ViewWatcher';

/** So far beyond the screen rows are drawn, unless the list says otherwise, in points. */
const DRAW_DISTANCE = 250;

/** So many screens before its end a list asks for more, unless it says otherwise. */
const END_THRESHOLD = 0.5;

const styles = StyleSheet.create({
  view: {
    flexGrow: 1,
    flexShrink: 1,
    overflowX: 'hidden',
    overflowY: 'auto',
    // A layer of its own, which moves without being painted again.
    transform: 'translateZ(0)',
  } as object,
});

type ListProps<Row> = Omit<FlashListProps<Row>, 'onLoad'> & {
  onLoad?: () => void;
  ref?: Ref<Pick<FlashListRef<Row>, 'scrollToOffset' | 'recomputeViewableItems'>>;
};

/**
 * FlashList as far as the app uses it. A browser lays out rows by itself and keeps in place what is being
 * read: here they follow one another in the page, and each is drawn once instead of being measured and moved.
 */
export function FlashList<Row extends object>({
  data,
  renderItem,
  keyExtractor = getPlace,
  extraData,
  drawDistance = DRAW_DISTANCE,
  onEndReached,
  onEndReachedThreshold,
  onLoad,
  onScroll,
  keyboardDismissMode,
  ListHeaderComponent,
  ListFooterComponent,
  ListEmptyComponent,
  contentContainerStyle,
  style,
  ref,
  ...reports
}: ListProps<Row>) {
  const rows = data ?? NO_ROWS;
  const hasRows = rows.length > 0;
  // In a browser a view is its element.
  const view = useRef<View & HTMLElement>(null);
  const { block, first, end, above, below } = useRowsInPage(view, rows, keyExtractor, drawDistance);
  const [watchers] = useState(() => getReports(reports).map((report) => new ViewWatcher(report)));

  useImperativeHandle(
    ref,
    () => ({
      scrollToOffset: ({ offset, animated }) =>
        view.current?.scrollTo({ top: offset, behavior: animated ? 'smooth' : 'instant' }),
      // Each row is watched, not its place.
      recomputeViewableItems: () => undefined,
    }),
    [],
  );

  const interact = useLatestCallback(() => watchers.forEach((watcher) => watcher.interact()));
  const followScroll = useLatestCallback(() => {
    const contentOffset = { x: 0, y: view.current!.scrollTop };
    onScroll?.({ nativeEvent: { contentOffset } } as NativeSyntheticEvent<NativeScrollEvent>);
    if (keyboardDismissMode === 'on-drag') Keyboard.dismiss();
    interact();
  });
  useEffect(() => {
    const element = view.current!;
    element.addEventListener('scroll', followScroll, { passive: true });
    element.addEventListener('pointerdown', interact, { passive: true });
    return () => {
      element.removeEventListener('scroll', followScroll);
      element.removeEventListener('pointerdown', interact);
    };
  }, [followScroll, interact]);

  useEffect(() => {
    if (CSS.supports('overflow-anchor', 'auto')) return undefined;
    return keepPlace(view.current!, block.current!);
  }, [block]);

  const reportLoad = useLatestCallback(() => onLoad?.());
  useEffect(() => {
    if (hasRows) reportLoad();
  }, [hasRows, reportLoad]);

  const ending = useRef<HTMLDivElement>(null);
  const reachEnd = useLatestCallback(() => onEndReached?.());
  const endMargin = (onEndReachedThreshold ?? END_THRESHOLD) * 100;
  useEffect(() => {
    if (rows.length === 0) return undefined;
    const observer = new IntersectionObserver(
      ([change]) => {
        if (change?.isIntersecting) reachEnd();
      },
      { root: view.current, rootMargin: `0px 0px ${endMargin}%` },
    );
    observer.observe(ending.current!);
    return () => observer.disconnect();
  }, [rows, endMargin, reachEnd]);

  return (
    <View ref={view} style={[styles.view, style]}>
      <View style={contentContainerStyle}>
        {draw(ListHeaderComponent)}
        <div ref={block}>
          <div style={{ height: above }} />
          {rows.slice(first, end).map((item, place) => {
            const index = first + place;
            const name = keyExtractor(item, index);
            return (
              <RowInPage key={name} {...{ name, item, index, extraData, renderItem, watchers }} />
            );
          })}
          <div style={{ height: below }} />
        </div>
        <div ref={ending} />
        {!hasRows && draw(ListEmptyComponent)}
        {draw(ListFooterComponent)}
      </View>
    </View>
  );
}

const NO_ROWS: readonly never[] = [];

const getPlace = (_: unknown, index: number) => String(index);

/** The reports that a list is first given are those that it keeps. */
function getReports<Row>({
  viewabilityConfig,
  onViewableItemsChanged,
  viewabilityConfigCallbackPairs = [],
}: Reports<Row>) {
  if (!onViewableItemsChanged) return viewabilityConfigCallbackPairs;
  return [
    ...viewabilityConfigCallbackPairs,
    { viewabilityConfig: viewabilityConfig ?? {}, onViewableItemsChanged },
  ];
}

const draw = (part: ComponentType | ReactElement | null | undefined) =>
  isValidElement(part) || !part ? part : createElement(part);

/** What rows consist of is laid out as in a view. */
const ROW = { display: 'flex', flexDirection: 'column' } as const;

interface RowProps<Row> extends Pick<ListProps<Row>, 'renderItem' | 'extraData'> {
  item: Row;
  index: number;
  /** Its key, which it does not see itself. */
  name: string;
  watchers: readonly ViewWatcher<Row>[];
}

function PlainRow<Row>({ item, index, name, extraData, renderItem, watchers }: RowProps<Row>) {
  const element = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const stops = watchers.map((watcher) =>
      watcher.watch(element.current!, { item, index, key: name }),
    );
    return () => stops.forEach((stop) => stop());
  }, [watchers, item, index, name]);
  return (
    <div ref={element} style={ROW}>
      {renderItem?.({ item, index, extraData, target: 'Cell' })}
    </div>
  );
}

/** Drawn anew only when something about it is new. */
const RowInPage = memo(PlainRow) as typeof PlainRow;
