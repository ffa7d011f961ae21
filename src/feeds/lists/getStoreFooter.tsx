/*
 * Picks what follows a store's rows by precedence: a failure with a retry, then the placeholder,
 * then the spinner. With null, `FeedListV2` may put its empty message there instead.
 */
import type { ComponentType, ReactElement } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import type { FeedStore } from '@/models/feeds/FeedStore';

/** What stands below the rows of a store. For observers. */
export function getStoreFooter(
  feedStore: FeedStore,
  isLoading: boolean,
  placeholder?: ReactElement | ComponentType,
): ReactElement | ComponentType | null {
  const { loaded, errorLoading, entities } = feedStore;
  if (errorLoading) {
    const message = entities.length > 0 ? 'cantLoadMore' : 'cantLoad';
    return (
      <ErrorLoading
        message={serviceLocator.i18n.t(message)}
        tryAgain={() => void feedStore.reload()}
      />
    );
  }
  // Comes before the loading check, so that a first load shows the placeholder and not the
  // spinner.
  if (placeholder && !loaded) return placeholder;
  return isLoading ? <CenteredLoading /> : null;
}
