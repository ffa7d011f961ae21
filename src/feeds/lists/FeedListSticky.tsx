import type { FlashListRef } from '@shopify/flash-list';
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';

import { type StickyListHandle, StickyListWrapper } from '@/kit/lists/StickyListWrapper';
import type { FeedRow } from '@/models/feeds/feedRows';

import { FeedListV2, type FeedListV2Props } from './FeedListV2';

type Scrolling = Pick<
  FlashListRef<FeedRow>,
  | 'scrollToOffset'
  | 'scrollToIndex'
  | 'scrollToItem'
  | 'scrollToEnd'
  | 'recordInteraction'
  | 'prepareForLayoutAnimationRender'
>;

export type FeedListStickyHandle = StickyListHandle & Scrolling;

export interface FeedListStickyProps extends Omit<FeedListV2Props, 'ref'> {
  /** Slides out of sight while the list is scrolled down, and back while it is scrolled up. */
  header?: ReactNode;
  /** Lies over the list and the header. */
  bottomComponent?: ReactNode;
  ref?: Ref<FeedListStickyHandle>;
}

/** A feed of a store under a header that gives way to it. */
export function FeedListSticky({
  header,
  bottomComponent,
  ref,
  ...listProps
}: FeedListStickyProps) {
  const wrapper = useRef<StickyListHandle>(null);
  const list = useRef<FlashListRef<FeedRow>>(null);
  useImperativeHandle(ref, () => ({
    getScrollPosition: () => wrapper.current?.getScrollPosition() ?? 0,
    scrollToOffset: (target) => list.current?.scrollToOffset(target),
    scrollToIndex: async (target) => list.current?.scrollToIndex(target),
    scrollToItem: async (target) => list.current?.scrollToItem(target),
    scrollToEnd: async (target) => list.current?.scrollToEnd(target),
    recordInteraction: () => list.current?.recordInteraction(),
    prepareForLayoutAnimationRender: () => list.current?.prepareForLayoutAnimationRender(),
  }));
  return (
    <StickyListWrapper
      ref={wrapper}
      bottomComponent={bottomComponent}
      header={header}
      renderList={(stickyProps) => <FeedListV2 {...listProps} {...stickyProps} ref={list} />}
    />
  );
}
