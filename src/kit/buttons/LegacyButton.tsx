import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';

import { DotSpinner } from '../status/DotSpinner';

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
  },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  hidden: { opacity: 0 },
});

export interface LegacyButtonProps extends Omit<TouchableOpacityProps, 'style'> {
  text?: string;
  /** A colour value, for the label alone. */
  textColor?: string;
  /** A colour value, for the label and for what follows its colour. */
  color?: string;
  /** Drawn before the label. */
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Dots take the label's place, and presses are ignored. */
  loading?: boolean;
  /** Swaps text and background colour when given at all, even as false. */
  inverted?: boolean;
  large?: boolean;
  small?: boolean;
  xSmall?: boolean;
  /** For a button over a picture. */
  transparent?: boolean;
  /** Draws the border in the accent colour. */
  action?: boolean;
  active?: boolean;
  borderless?: boolean;
  centered?: boolean;
  /** Fills the button with the accent colour. */
  primary?: boolean;
}

/**
 * The rounded text button for the one step that a whole form or a locked picture offers. Rows, cards and
 * toolbars take `Button`.
 */
export function LegacyButton({
  text = '',
  textColor,
  color,
  children,
  containerStyle,
  textStyle,
  loading,
  inverted,
  large,
  small,
  xSmall,
  transparent,
  action,
  active,
  borderless,
  centered = true,
  primary,
  onPress,
  ...touchableProps
}: LegacyButtonProps) {
  const { styles: theme } = serviceLocator;

  let background = theme.getColor(active ? 'Active' : 'PrimaryBackground');
  let foreground = color ?? theme.getColor(transparent ? 'White' : 'PrimaryText');
  if (inverted !== undefined) {
    [background, foreground] = [foreground, theme.getColor('PrimaryBackground')];
  }
  if (primary) {
    background = theme.getColor('Link');
    foreground = theme.getColor('PrimaryBackground');
  }
  let borderColor = theme.getColor(action ? 'Link' : 'PrimaryBorder');
  if (transparent) {
    background = 'rgba(0,0,0,0.40)';
    if (!action) borderColor = 'rgba(255,255,255,0.40)';
  }

  return (
    <TouchableOpacity
      accessibilityLabel={text || undefined}
      accessibilityRole="button"
      aria-busy={loading}
      hitSlop={5}
      {...touchableProps}
      onPress={loading ? undefined : onPress}
      style={[
        styles.button,
        {
          alignSelf: centered ? 'center' : 'flex-start',
          backgroundColor: background,
          borderColor,
          borderWidth: borderless ? 0 : 1,
          paddingHorizontal: large ? 23 : xSmall ? 16 : 21,
          paddingVertical: small || xSmall ? 8 : 10,
        },
        containerStyle,
      ]}
    >
      {children}
      <View>
        <Text
          style={[
            {
              color: textColor ?? foreground,
              fontFamily: FONT_FAMILY.medium,
              fontSize: large ? 19 : small ? 16 : xSmall ? 14 : 17,
            },
            textStyle,
            { fontWeight: '500' },
            // It still gives the button its size.
            loading && styles.hidden,
          ]}
        >
          {` ${text} `}
        </Text>
        {loading && (
          <View style={styles.spinner}>
            <DotSpinner color={textColor ?? foreground} size={8} />
          </View>
        )}
      </View>
    </TouchableOpacity>
  );
}
