import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useHeldFocus } from '@/platform/heldFocus';

import { DoubleTapShield } from '../buttons/DoubleTapShield';

const styles = StyleSheet.create({ fill: { flex: 1 } });

export interface SheetDialogProps {
  isOpen: boolean;
  /** What a screen reader calls the sheet. */
  label?: string;
  close: () => void;
  children: ReactNode;
}

/** The content of a sheet. It has the focus while the sheet is open, and cannot be reached before. */
export function SheetDialog({ isOpen, label, close, children }: SheetDialogProps) {
  const view = useRef<View>(null);
  useHeldFocus(view, isOpen);
  return (
    <View
      ref={view}
      aria-hidden={!isOpen}
      aria-label={label}
      aria-modal={isOpen}
      onAccessibilityEscape={close}
      role="dialog"
      style={styles.fill}
      tabIndex={-1}
    >
      {children}
      {isOpen && <DoubleTapShield />}
    </View>
  );
}
