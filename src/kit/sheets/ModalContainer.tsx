import { type ReactElement, type ReactNode, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';

import { IconButton } from '../icons/IconButton';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { Handle } from './Handle';
import { useSwipeArea } from './useSwipeArea';

const DEFAULT_MARGIN = 50;
/** From the top of the frame down to the end of its header: there a swipe closes the screen. */
const SWIPE_AREA = 80;

const styles = themedStyleSheet({
  frame: [
    'bgPrimaryBackground',
    'flexContainer',
    { borderTopLeftRadius: 15, borderTopRightRadius: 15, overflow: 'hidden' },
  ],
  handle: ['bgPrimaryBackgroundHighlight'],
  header: ['rowJustifySpaceBetween', 'alignCenter', { paddingHorizontal: 16, paddingVertical: 8 }],
  title: [
    'textCenter',
    {
      position: 'absolute',
      left: 16,
      right: 16,
      paddingVertical: 12,
      fontSize: 20,
      fontFamily: FONT_FAMILY.bold,
      pointerEvents: 'none',
    },
  ],
});

export interface ModalContainerProps {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  leftButton?: ReactElement;
  /** Of the close button. */
  onPressBack: () => void;
  /** From the top of the safe area to the frame; 50 by default. */
  marginTop?: number;
  contentContainer?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of a modal screen that looks like a tall sheet. */
export function ModalContainer({
  title,
  titleStyle,
  leftButton,
  onPressBack,
  marginTop,
  contentContainer,
  children,
}: ModalContainerProps) {
  const insets = useSafeAreaInsets();
  // An inset that changes later, as with the keyboard, must not move the frame.
  const [{ top, bottom }] = useState({
    top: insets.top + (marginTop || DEFAULT_MARGIN),
    bottom: insets.bottom,
  });

  useSwipeArea(top + SWIPE_AREA);

  return (
    <View style={[styles.frame, { marginTop: top, paddingBottom: bottom }, contentContainer]}>
      <Handle style={styles.handle} />
      <View style={styles.header}>
        <MText
          accessibilityRole="header"
          maxFontSizeMultiplier={1.5}
          numberOfLines={1}
          style={[styles.title, titleStyle]}
        >
          {title}
        </MText>
        {leftButton}
        <View />
        <IconButton
          accessibilityLabel={serviceLocator.i18n.t('close')}
          name="close"
          onPress={onPressBack}
          size="large"
        />
      </View>
      {children}
    </View>
  );
}
