import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { Modal, type ModalProps, StyleSheet, View } from 'react-native';
import useLatestCallback from 'use-latest-callback';

import { onBackPress } from '@/platform/backButton';
import { useHeldFocus } from '@/platform/heldFocus';

import { shieldApp } from '../buttons/AppShield';

const styles = StyleSheet.create({ fill: { flex: 1 } });

export interface OverlayProps extends Pick<
  ModalProps,
  'accessibilityLabel' | 'aria-labelledby' | 'onShow'
> {
  /** The back button or the Escape key was pressed. */
  onClose: () => void;
  children: ReactNode;
}

/**
 * A layer over the whole window, above every sheet and screen. It goes and comes with the screen that shows it:
 * it would also lie over the one that covers that.
 */
export const Overlay = (props: OverlayProps) => useIsFocused() && <Layer {...props} />;

function Layer({ onClose, children, ...modalProps }: OverlayProps) {
  // A browser's own back button knows nothing of modals.
  const close = useLatestCallback(() => {
    onClose();
    return true;
  });
  useEffect(() => onBackPress(close), [close]);
  useEffect(() => shieldApp, []);
  return (
    <Modal
      {...modalProps}
      animationType="fade"
      navigationBarTranslucent
      onRequestClose={onClose}
      statusBarTranslucent
      transparent
    >
      <HeldView>{children}</HeldView>
    </Modal>
  );
}

function HeldView({ children }: { children: ReactNode }) {
  const view = useRef<View>(null);
  useHeldFocus(view, true);
  return (
    <View ref={view} style={styles.fill} tabIndex={-1}>
      {children}
    </View>
  );
}
