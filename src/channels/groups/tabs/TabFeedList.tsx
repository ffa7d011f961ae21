import { FeedListV2, type FeedListV2Props } from '@/feeds/lists/FeedListV2';
import { BELOW_BUTTON } from '@/kit/lists/BELOW_BUTTON';

import { TabListScrollView } from './TabListScrollView';

/** A feed as a page of a `HeaderTabView`. */
export const TabFeedList = (props: FeedListV2Props) => (
  <FeedListV2
    contentContainerStyle={BELOW_BUTTON}
    {...props}
    renderScrollComponent={TabListScrollView}
  />
);
