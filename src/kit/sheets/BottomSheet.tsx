import PackageSheet, { type BottomSheetProps as PackageSheetProps } from '@gorhom/bottom-sheet';
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Dimensions, Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { renderHandle, SHEET_RADIUS } from './Handle';
import { renderBackdrop } from './renderBackdrop';
import { SheetDialog } from './SheetDialog';
import { resolveSnapPoints, type SnapPoint } from './snapPoints';
import { useBackHandler } from './useBackHandler';

export type BottomSheetControls = PackageSheet;

const styles = themedStyleSheet({
  background: [
    'bgPrimaryBackgroundHighlight',
    { borderTopLeftRadius: SHEET_RADIUS, borderTopRightRadius: SHEET_RADIUS },
  ],
  indicator: ['bgSecondaryText'],
});

const SheetBackground: NonNullable<PackageSheetProps['backgroundComponent']> = ({ style }) => (
  <View pointerEvents="none" style={[style, styles.background]} />
);

export interface BottomSheetProps extends Omit<PackageSheetProps, 'snapPoints' | 'children'> {
  /** The heights at which the sheet stands. By default one, most of the window. */
  snapPoints?: readonly SnapPoint[];
  /** True when the sheet starts to open, false when it starts to close. */
  onVisibilityChange?: (isVisible: boolean) => void;
  /** True as long as any of the sheet is up, also while a finger holds it: for what lies behind it. */
  onCover?: (isCovering: boolean) => void;
  /** Asked before the back button closes the sheet; true if there was something else to go back from. */
  onBack?: () => boolean;
  children?: ReactNode;
  /** Opens and closes the sheet, which starts closed. */
  ref?: Ref<BottomSheetControls>;
}

/** A sheet that belongs to a screen. */
export function BottomSheet({
  ref,
  snapPoints = [Math.floor(Dimensions.get('window').height * 0.8)],
  onVisibilityChange,
  onCover,
  onBack,
  accessibilityLabel,
  children,
  ...settings
}: BottomSheetProps) {
  const sheet = useRef<BottomSheetControls>(null);
  useImperativeHandle(ref, () => sheet.current!);
  const close = () => sheet.current?.close();
  const { isOpen, animatedIndex, onAnimateHandler } = useBackHandler(close, {
    ...settings,
    onVisibilityChange,
    onBack,
  });
  useEffect(() => onCover?.(isOpen), [isOpen, onCover]);
  const { top } = useSafeAreaInsets();
  return (
    <PackageSheet
      accessibilityLabel={null}
      accessibilityRole={null}
      accessible={false}
      backdropComponent={renderBackdrop}
      backgroundComponent={SheetBackground}
      enableContentPanningGesture={false}
      enableHandlePanningGesture
      enablePanDownToClose
      handleComponent={renderHandle}
      handleIndicatorStyle={styles.indicator}
      index={-1}
      // What can be pulled up lies below the window. A browser scrolls there for the caret after a long paste.
      overDragResistanceFactor={Platform.OS === 'web' ? 0 : undefined}
      topInset={top}
      {...resolveSnapPoints(snapPoints)}
      {...settings}
      ref={sheet}
      animatedIndex={animatedIndex}
      onAnimate={onAnimateHandler}
    >
      <SheetDialog close={close} isOpen={isOpen} label={accessibilityLabel ?? undefined}>
        {children}
      </SheetDialog>
    </PackageSheet>
  );
}
