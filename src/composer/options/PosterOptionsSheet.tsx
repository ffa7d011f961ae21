import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { BottomSheet, type BottomSheetControls } from '@/kit/sheets/BottomSheet';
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

/** What can be said about the post of a compose screen besides its text. */
export function PosterOptionsSheet({ ref }: { ref: Ref<PosterOptionsControls> }) {
  const sheet = useRef<BottomSheetControls>(null);
  const [screens] = useState(() => createNavigationContainerRef<PosterRoutes>());
  const margin = useSheetMargin();
  const show = () => sheet.current?.expand();
  useImperativeHandle(ref, () => ({
    show,
    navigateTo: (route) => {
      show();
      screens.navigate(route as 'PosterOptions');
    },
  }));
  const startAnew = () => {
    if (screens.canGoBack()) screens.dispatch(StackActions.popToTop());
  };
  return (
    <BottomSheet
      ref={sheet}
      accessibilityLabel={serviceLocator.i18n.t('capture.postOptions')}
      enableContentPanningGesture
      handleComponent={PlainHandle}
      handleStyle={styles.handle}
      keyboardBehavior="interactive"
      keyboardBlurBehavior="restore"
      onClose={startAnew}
      snapPoints={['90%']}
      style={margin}
    >
      <PosterStackNavigator ref={screens} />
    </BottomSheet>
  );
}
