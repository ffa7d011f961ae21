import { useBottomSheet, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import type { BottomSheetParams, RouteSheetControls } from './pushBottomSheet';

const styles = themedStyleSheet({
  filling: ['flexContainer', 'bgPrimaryBackgroundHighlight'],
  fitted: ['positionAbsoluteTop', 'bgPrimaryBackgroundHighlight'],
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
  const { animatedLayoutState } = useBottomSheetInternal();
  const { bottom } = useSafeAreaInsets();

  const reportHeight = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => {
      const contentHeight = nativeEvent.layout.height;
      animatedLayoutState.modify((layout) => {
        'worklet';
        layout.contentHeight = contentHeight;
        return layout;
      });
    },
    [animatedLayoutState],
  );

  return (
    <View
      onLayout={reportHeight}
      style={[isFitted ? styles.fitted : styles.filling, safe && { paddingBottom: bottom }]}
    >
      {component({ ...controls, close }, reportHeight)}
    </View>
  );
});
