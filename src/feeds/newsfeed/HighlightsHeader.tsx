import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { IconButton } from '@/kit/icons/IconButton';
import { pushActionSheet } from '@/posts/menu/pushActionSheet';
import { NewsfeedHeader } from '@/posts/owner/NewsfeedHeader';

import { HIGHLIGHTS } from './useInfiniteNewsfeed';
import { useDismissible } from './useDismissible';

/** Above the highlights of a newsfeed. */
export const HighlightsHeader = withErrorBoundary(
  observer(function HighlightsHeader() {
    const { isDismissed, dismiss } = useDismissible(HIGHLIGHTS);
    if (isDismissed) return null;

    const title = serviceLocator.i18n.t('removeFromFeed');
    const openMenu = () =>
      pushActionSheet([
        { title, iconName: 'close', iconType: 'material-community', onPress: dismiss },
      ]);
    return (
      <NewsfeedHeader
        endIcon={
          <IconButton accessibilityLabel="Menu" name="more" onPress={openMenu} size="large" />
        }
        small
        title="Highlights"
      />
    );
  }),
);
