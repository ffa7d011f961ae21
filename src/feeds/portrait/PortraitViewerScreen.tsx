/*
 * Shows a page for each channel in a carousel and goes back at once if there is none. The viewer
 * store holds the index: the carousel reports where it settles, and pages ask for their neighbours
 * through `nextIndex` and `prevIndex`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useStores } from '@/models/stores/useStores';

import { createPortraitViewerStore } from './createPortraitViewerStore';
import { PortraitCarousel } from './PortraitCarousel';
import { PortraitPage } from './PortraitPage';

/** The moments of the channels that the member follows, one channel after another. */
const PortraitViewerScreen = observer(function PortraitViewerScreen({
  navigation,
  route,
}: RouteScreenProps<'PortraitViewerScreen'>) {
  const { portrait } = useStores();
  // The bar sorts itself while this is open.
  const [items] = useState(portrait.items);
  const [viewer] = useState(() => {
    // Does nothing unless this screen is in front, so a late call cannot navigate while another
    // one covers it.
    const close = () => {
      if (navigation.isFocused()) navigation.goBack();
    };
    return createPortraitViewerStore({ items, guid: route.params?.guid, close });
  });

  // Nothing happens on focus; the returned function runs when the screen is covered or left.
  // Without the stable callback, every render would sort and save again.
  useFocusEffect(
    useCallback(
      () => () => {
        portrait.sort();
        serviceLocator.resolve('portraitContent').save();
      },
      [portrait],
    ),
  );
  const isEmpty = items.length === 0;
  // Navigation is a side effect and must wait until rendering is over.
  useEffect(() => {
    if (isEmpty) navigation.goBack();
  }, [isEmpty, navigation]);

  return (
    <PortraitCarousel
      count={items.length}
      index={viewer.index}
      onSettle={viewer.setIndex}
      renderPage={(page) => (
        <PortraitPage item={items[page]!} nextUser={viewer.nextIndex} prevUser={viewer.prevIndex} />
      )}
    />
  );
});

export default PortraitViewerScreen;
