import { BottomSheetScrollView, useBottomSheet } from '@gorhom/bottom-sheet';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { UNIT } from '@/foundation/styles/tokens';

import { shieldApp } from '../buttons/AppShield';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import type { BottomSheetParams, RouteSheetControls } from './pushBottomSheet';

const styles = themedStyleSheet({
  filling: ['flexContainer', 'bgPrimaryBackgroundHighlight'],
  fitted: ['bgPrimaryBackgroundHighlight'],
});

interface RouteSheetContentProps extends Pick<BottomSheetParams, 'component' | 'safe'> {
  close: RouteSheetControls['close'];
  /** The sheet is as high as the content, not the content as high as the sheet. */
  isFitted: boolean;
}

/** What the caller of `pushBottomSheet` put into the sheet. */
export const RouteSheetContent = observer(function RouteSheetContent({
  component,
  close,
  isFitted,
  safe,
}: RouteSheetContentProps) {
  const controls = useBottomSheet();
  const { bottom } = useSafeAreaInsets();

  const [isClosing, setClosing] = useState(false);
  const closeOnce = () => {
    setClosing(true);
    shieldApp();
    return close();
  };

  const inset = safe && { paddingBottom: bottom || UNIT.XXL };
  const content = component({ ...controls, close: closeOnce });
  // A second tap while the sheet falls is no second choice.
  const pointerEvents = isClosing ? 'none' : 'auto';
  if (!isFitted) {
    return (
      <View pointerEvents={pointerEvents} style={[styles.filling, inset]}>
        {content}
      </View>
    );
  }
  return (
    <BottomSheetScrollView
      bounces={false}
      contentContainerStyle={inset}
      keyboardShouldPersistTaps="handled"
      pointerEvents={pointerEvents}
      style={styles.fitted}
    >
      {content}
    </BottomSheetScrollView>
  );
});
