import {
  BottomSheetModal as PackageModal,
  type BottomSheetModalProps as PackageModalProps,
  BottomSheetScrollView,
  BottomSheetView,
} from '@gorhom/bottom-sheet';
import { useIsFocused } from '@react-navigation/native';
import {
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';

import { shieldApp } from '../buttons/AppShield';
import { IconButton } from '../icons/IconButton';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { B1, H3 } from '../typography/texts';
import { renderHandle, SHEET_RADIUS } from './Handle';
import { ModalLayer } from './ModalLayer';
import { renderBackdrop } from './renderBackdrop';
import { SheetDialog } from './SheetDialog';
import { FIT_CONTENT, resolveSnapPoints, type SnapPoint } from './snapPoints';
import { useBackHandler } from './useBackHandler';
import { useSheetMargin } from './useSheetMargin';

export type BottomSheetModalControls = Pick<PackageModal, 'present' | 'dismiss' | 'close'>;

const styles = StyleSheet.create({
  shadow: {
    borderTopLeftRadius: SHEET_RADIUS,
    borderTopRightRadius: SHEET_RADIUS,
    shadowColor: 'black',
    shadowOffset: { width: 0, height: -3 },
    shadowOpacity: 0.58,
    shadowRadius: 4,
    elevation: 16,
  },
  header: { justifyContent: 'center', paddingHorizontal: UNIT.L, paddingVertical: UNIT.S },
  back: { position: 'absolute', left: UNIT.L },
  close: { position: 'absolute', right: UNIT.L },
});

const themed = themedStyleSheet({ content: ['bgPrimaryBackgroundHighlight'] });

export interface BottomSheetModalProps extends Omit<
  PackageModalProps<never>,
  'snapPoints' | 'children'
> {
  title?: string;
  /** Below the title. */
  detail?: string;
  /** By default as high as the content. */
  snapPoints?: readonly SnapPoint[];
  /** The content has a list that scrolls: the sheet around it does not, and leaves the drags to it. */
  hasList?: boolean;
  /** Opens the sheet when it is mounted, and whenever this turns true. */
  autoShow?: boolean;
  /** Shows a back button. Closing is up to the handler, here and with `onDismissBtn`. */
  onBack?: () => void;
  /** Shows a close button. */
  onDismissBtn?: () => void;
  /** True when the sheet starts to open, false when it starts to close. */
  onVisibilityChange?: (isVisible: boolean) => void;
  children?: ReactNode;
  ref?: Ref<BottomSheetModalControls>;
}

/**
 * A sheet above everything, opened with `present` and closed with `dismiss`. It goes and comes with the screen that
 * shows it: what a notification opens would lie below.
 */
export function BottomSheetModal({
  ref,
  title,
  detail,
  snapPoints = FIT_CONTENT,
  hasList,
  autoShow,
  onBack,
  onDismissBtn,
  onVisibilityChange,
  onDismiss,
  accessibilityLabel,
  children,
  ...settings
}: BottomSheetModalProps) {
  const modal = useRef<PackageModal>(null);
  const presented = useRef<PackageModal>(null);
  const stage = useRef<'closed' | 'open' | 'away'>('closed');
  const close = () => {
    stage.current = 'closed';
    modal.current?.close();
  };
  const present = useCallback(() => {
    stage.current = 'open';
    // It would cover the sheet.
    Keyboard.dismiss();
    presented.current = modal.current;
    modal.current?.present();
  }, []);
  useImperativeHandle(ref, () => ({
    present,
    dismiss: () => {
      shieldApp();
      stage.current = 'closed';
      modal.current?.dismiss();
    },
    close: () => {
      shieldApp();
      close();
    },
  }));
  const { isOpen, animatedIndex, onAnimateHandler } = useBackHandler(close, {
    ...settings,
    onVisibilityChange,
  });
  const { top, bottom } = useSafeAreaInsets();
  const margin = useSheetMargin();

  useEffect(() => {
    if (autoShow) present();
  }, [autoShow, present]);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused && stage.current === 'away') present();
    if (isFocused || !isOpen || stage.current !== 'open') return;
    stage.current = 'away';
    modal.current?.dismiss();
  }, [isFocused, isOpen, present]);
  // Who shows it only while it is needed takes it away at the tap.
  const isUp = useRef(false);
  isUp.current = isOpen;
  useEffect(
    () => () => {
      if (isUp.current) shieldApp();
      // Left before it rises, the sheet would stay above the app for good.
      presented.current?.dismiss();
    },
    [],
  );

  const contentStyle = [themed.content, { paddingBottom: bottom || UNIT.XXL }];
  const content = (
    <>
      {title && (
        <View style={styles.header}>
          <H3 accessibilityRole="header" align="center" vertical="M">
            {title}
          </H3>
          {onBack && (
            <IconButton
              accessibilityLabel={serviceLocator.i18n.t('back')}
              name="chevron-left"
              onPress={onBack}
              size="large"
              style={styles.back}
            />
          )}
          {onDismissBtn && (
            <IconButton
              accessibilityLabel={serviceLocator.i18n.t('close')}
              name="close"
              onPress={onDismissBtn}
              size="large"
              style={styles.close}
            />
          )}
        </View>
      )}
      {detail && (
        <B1 align="center" bottom="M" color="secondary" font="medium" horizontal="L">
          {detail}
        </B1>
      )}
      {children}
    </>
  );

  return (
    <PackageModal
      accessibilityLabel={null}
      accessibilityRole={null}
      accessible={false}
      backdropComponent={renderBackdrop}
      backgroundComponent={null}
      containerComponent={ModalLayer}
      enableContentPanningGesture={!hasList}
      enablePanDownToClose
      handleComponent={renderHandle}
      stackBehavior="push"
      style={[styles.shadow, margin]}
      topInset={top}
      {...resolveSnapPoints(snapPoints)}
      {...settings}
      ref={modal}
      animatedIndex={animatedIndex}
      onAnimate={onAnimateHandler}
      onDismiss={() => {
        // It has fallen already, and the next touch is meant for what lies there.
        isUp.current = false;
        presented.current = null;
        if (stage.current === 'away') return;
        stage.current = 'closed';
        onDismiss?.();
      }}
    >
      <SheetDialog close={close} isOpen={isOpen} label={accessibilityLabel ?? title}>
        {hasList ? (
          <BottomSheetView style={contentStyle}>{content}</BottomSheetView>
        ) : (
          <BottomSheetScrollView
            bounces={false}
            contentContainerStyle={contentStyle}
            keyboardShouldPersistTaps="handled"
          >
            {content}
          </BottomSheetScrollView>
        )}
      </SheetDialog>
    </PackageModal>
  );
}
