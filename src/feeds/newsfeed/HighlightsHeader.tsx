/*
 * Draws the heading of the highlights with a button to remove it, and nothing once it is
 * dismissed. The error boundary lies outside the observer, so an error in rendering costs this
 * heading and not the list around it.
 */
import { observer } from 'mobx-react-lite';

import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { NewsfeedHeader } from '@/posts/owner/NewsfeedHeader';

import { useDismissible } from '../lists/useDismissible';
import { RemoveFromFeedButton } from '../RemoveFromFeedButton';
import { HIGHLIGHTS } from './useInfiniteNewsfeed';

/** Above the highlights of a newsfeed. */
export const HighlightsHeader = withErrorBoundary(
  observer(function HighlightsHeader() {
    const { isDismissed, dismiss } = useDismissible(HIGHLIGHTS);
    if (isDismissed) return null;
    return (
      <NewsfeedHeader
        endIcon={<RemoveFromFeedButton onRemove={dismiss} />}
        small
        title="Highlights"
      />
    );
  }),
);
