/*
 * Shows its children in a rounded box over a darkened screen, with a close button on one of the
 * upper corners. It keeps no state: the caller decides through isVisible, and must set that to
 * false when onCloseButtonPress is called, or the modal stays open.
 */
import { Modal, type ModalProps, StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { TRANSPARENCY } from '@/foundation/styles/tokens';
import { MPressable } from '@/kit/buttons/MPressable';
import { Glyph } from '@/kit/icons/Glyph';

/**
 * The content clips its children to the rounded corners. The close button therefore sits beside it
 * in the frame, where its negative offsets let it reach over the edge without being cut off.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: TRANSPARENCY.DARKEN30 },
  inset: { paddingHorizontal: 20, paddingVertical: 60 },
  frame: { flex: 1 },
  content: { flex: 1, justifyContent: 'center', borderRadius: 10, overflow: 'hidden' },
  close: { position: 'absolute', top: -15, borderRadius: 14 },
  left: { left: -10 },
  right: { right: -10 },
});

/**
 * The two omitted props are set by the component itself; as the remaining ones are spread last,
 * they would otherwise override it.
 */
export interface CloseableModalProps extends Omit<ModalProps, 'visible' | 'onRequestClose'> {
  isVisible: boolean;
  /**
   * Doubles as the key of the style that places the button, so each value needs an entry of the
   * same name there.
   */
  closeButtonPosition?: 'left' | 'right';
  /** Leaves nothing of the screen below in view. */
  coverScreen?: boolean;
  /**
   * Also called when the platform asks to close, as with the back button on Android.
   */
  onCloseButtonPress: () => void;
}

/** Lies over everything until it is closed with its button. */
export function CloseableModal({
  isVisible,
  closeButtonPosition = 'right',
  coverScreen = false,
  onCloseButtonPress,
  children,
  ...modalProps
}: CloseableModalProps) {
  const { i18n, styles: theme } = serviceLocator;
  const backgroundColor = theme.getColor('PrimaryBackground');
  // The caller's props come after the defaults, so a different animationType, for example,
  // replaces the fade.
  return (
    <Modal
      animationType="fade"
      onRequestClose={onCloseButtonPress}
      transparent
      visible={isVisible}
      {...modalProps}
    >
      <View style={[styles.page, !coverScreen && styles.inset]}>
        <View style={styles.frame}>
          <View style={[styles.content, { backgroundColor }]}>{children}</View>
          <MPressable
            accessibilityLabel={i18n.t('close')}
            hitSlop={8}
            onPress={onCloseButtonPress}
            style={[styles.close, styles[closeButtonPosition]]}
          >
            <Glyph color={theme.getColor('TertiaryText')} name="close-circle-outline" size={28} />
          </MPressable>
        </View>
      </View>
    </Modal>
  );
}
