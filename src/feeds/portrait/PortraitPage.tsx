import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { useMetadataService } from '@/models/feeds/useMetadataService';

import { useCarouselFocus, useCarouselFocusEffect } from './CarouselFocusContext';
import { createPortraitPageStore } from './createPortraitPageStore';
import { PortraitActivity } from './PortraitActivity';
import { isGone, type PortraitBarItem } from './PortraitBarItem';
import { PortraitPaginator } from './PortraitPaginator';

interface PortraitPageProps {
  item: PortraitBarItem;
  nextUser: () => void;
  prevUser: () => void;
}

/** The moments of a channel, one after another. */
export const PortraitPage = observer(function PortraitPage({
  item: { activities },
  nextUser,
  prevUser,
}: PortraitPageProps) {
  const metadata = useMetadataService('portrait', 'feed');
  const [page] = useState(() =>
    createPortraitPageStore({ activities, metadata, nextUser, prevUser }),
  );
  // Before the first view, which is counted from here.
  useFocusEffect(page.onScreenFocus);
  useCarouselFocusEffect(page.onPageFocus);

  const { post, index } = page;
  // The pages beside the one in view must not turn the carousel.
  const mustGoOn = useCarouselFocus() && isGone(post);
  useEffect(() => {
    // The page may have found another one as it came into view.
    if (mustGoOn && isGone(page.post)) page.next();
  }, [mustGoOn, page]);

  return (
    <>
      <PortraitActivity
        key={index}
        entity={post}
        onLongPress={page.pause}
        onPressNext={page.next}
        onPressOut={page.resume}
        onPressPrev={page.prev}
        onVideoProgress={page.setVideoProgress}
      />
      <PortraitPaginator activities={activities} store={page} />
    </>
  );
});
