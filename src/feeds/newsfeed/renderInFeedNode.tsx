/*
 * Turns a node that the server mixed into the feed into its component, chosen by the node's type
 * name. Each case reads just the fields that its component needs.
 */
import type { ReactNode } from 'react';

import type { InFeedNode } from '../lists/mapModels';
import { getNotice } from '../notices/noticeMapper';
import { FeedRecommendation } from '../recommendations/FeedRecommendation';
import { FeedExploreTag } from './FeedExploreTag';
import { FeedHeader } from './FeedHeader';
import { HighlightsHeader } from './HighlightsHeader';

/** Draws what the server has put between the posts; nothing for what no feed shows. */
export function renderInFeedNode({ __typename, id, key, text, tag, edges }: InFeedNode): ReactNode {
  switch (__typename) {
    case 'FeedNoticeNode':
      return getNotice(key);
    case 'PublisherRecsConnection':
      return <FeedRecommendation key={id} entities={edges} location="feed" type="channel" />;
    case 'FeedHighlightsTitle':
      return <HighlightsHeader />;
    case 'FeedHeaderNode':
      // A header without text, missing or empty, leaves no gap in the list; a tag node without a
      // tag is treated likewise.
      return text ? <FeedHeader text={text} /> : null;
    case 'FeedExploreTagNode':
      return tag ? <FeedExploreTag tag={tag} /> : null;
    // Lets the server send kinds that this app does not know without breaking the feed.
    default:
      return null;
  }
}
