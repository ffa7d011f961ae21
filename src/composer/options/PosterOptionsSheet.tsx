/*
 * Holds the bottom sheet with the post's options and lets a parent open it through a ref. The
 * first call picks the starting route and so mounts the sheet; later calls expand the mounted
 * sheet and navigate within it. Closing keeps the navigator alive but returns it to the list.
 */
import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import {
  BottomSheet,
  type BottomSheetControls,
  type BottomSheetProps,
} from '@/kit/sheets/BottomSheet';
import { SHEET_RADIUS } from '@/kit/sheets/Handle';
import { PlainHandle } from '@/kit/sheets/PlainHandle';
import { useSheetMargin } from '@/kit/sheets/useSheetMargin';

import type { PosterRoutes } from './posterRoutes';
import { PosterStackNavigator } from './PosterStackNavigator';

const styles = themedStyleSheet({
  handle: [
    'bgPrimaryBackground',
    { borderTopLeftRadius: SHEET_RADIUS, borderTopRightRadius: SHEET_RADIUS },
  ],
});

export interface PosterOptionsControls {
  /** Opens the list of options. */
  show(): void;
  /** Opens one option; the list lies below it. */
  navigateTo(route: keyof PosterRoutes): void;
}

interface PosterOptionsSheetProps extends Pick<BottomSheetProps, 'onCover'> {
  ref: Ref<PosterOptionsControls>;
}

/** What can be said about the post of a compose screen besides its text. */
export function PosterOptionsSheet({ ref, onCover }: PosterOptionsSheetProps) {
  const sheet = useRef<BottomSheetControls>(null);
  // Kept in state so that the navigator and the calls below share one ref for as long as this
  // component lives.
  const [screens] = useState(() => createNavigationContainerRef<PosterRoutes>());
  // Nothing is built before it is wanted: the composer has to open at once.
  const [firstRoute, setFirstRoute] = useState<keyof PosterRoutes>();
  const margin = useSheetMargin();

  // On the first call neither the sheet nor the navigator exists, so the route is only remembered:
  // 'TagSelector' makes the sheet mount open, at index 0, with that screen on top of the list.
  const navigateTo = (route: keyof PosterRoutes) => {
    if (!firstRoute) return setFirstRoute(route);
    sheet.current?.expand();
    // The cast only satisfies the types of navigate; the route that was asked for is what it gets.
    screens.navigate(route as 'PosterOptions');
  };
  // Without dependencies the handle is renewed after each render, so it sees the current
  // firstRoute.
  useImperativeHandle(ref, () => ({ show: () => navigateTo('PosterOptions'), navigateTo }));
  // The next show() should meet the list on top. The check avoids a pop that no navigator could
  // handle when the list is already there.
  const startAnew = () => {
    if (screens.canGoBack()) screens.dispatch(StackActions.popToTop());
  };
  if (!firstRoute) return null;
  return (
    <BottomSheet
      ref={sheet}
      accessibilityLabel={serviceLocator.i18n.t('capture.postOptions')}
      enableContentPanningGesture
      handleComponent={PlainHandle}
      handleStyle={styles.handle}
      index={0}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      onClose={startAnew}
      onCover={onCover}
      snapPoints={['90%']}
      style={margin}
    >
      <PosterStackNavigator ref={screens} firstRoute={firstRoute} />
    </BottomSheet>
  );
}
