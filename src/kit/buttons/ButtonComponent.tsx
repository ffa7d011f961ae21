import { type ReactElement, type ReactNode, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { TRANSPARENCY, UNIT } from '@/foundation/styles/tokens';

import { Row } from '../layout/Row';
import { Spacer } from '../layout/Spacer';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { getTextColor } from '../typography/getTextColor';
import type { TextColor, TextFont } from '../typography/TypographyComponent';
import { type ButtonSize, COMMON_BUTTON_STYLES, FLAT_BUTTON_STYLES } from './buttonSizes';
import { type ButtonMode, type ButtonType, getColor } from './getColor';
import { getFontRenderer } from './getFontRenderer';
import { getHitSlop } from './getHitSlop';
import { useButtonLabel } from './useButtonLabel';
import { useButtonMotion } from './useButtonMotion';

const alignments = {
  start: 'flex-start',
  end: 'flex-end',
  center: 'center',
  stretch: 'stretch',
} as const;

const spinnerScales: Partial<Record<ButtonSize, number>> = { small: 0.9, tiny: 0.8 };

const styles = StyleSheet.create({
  body: { borderRadius: 100, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  flatBody: { borderRadius: UNIT.XS },
  squareBody: { borderRadius: 0 },
  content: { maxWidth: '100%' },
  // On phones a long label would otherwise push the icon out of the button.
  label: { flexShrink: 1 },
  color: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: 'transparent',
    borderRadius: 100,
    borderWidth: 1,
  },
  pressed: { ...StyleSheet.absoluteFill, backgroundColor: TRANSPARENCY.DARKEN10 },
  pressedLight: { ...StyleSheet.absoluteFill, backgroundColor: TRANSPARENCY.DARKEN05 },
  dark: { ...StyleSheet.absoluteFill, backgroundColor: TRANSPARENCY.DARKEN20 },
  light: { ...StyleSheet.absoluteFill, backgroundColor: TRANSPARENCY.LIGHTEN50 },
  disabled: { backgroundColor: TRANSPARENCY.DARKEN10 },
});

const colors = themedStyleSheet({
  solid_base: ['bgBaseBackground'],
  solid_action: ['bgLink'],
  solid_warning: ['bgDangerBackground'],
  solid_disabled: [styles.disabled],
  outline_base: ['bcolorBaseBackground'],
  outline_action: ['bcolorLink'],
  outline_warning: ['bcolorDangerBackground'],
  outline_disabled: ['bcolorPrimaryBorder', styles.disabled],
});

export interface ButtonComponentProps {
  mode?: ButtonMode;
  type?: ButtonType;
  size?: ButtonSize;
  font?: TextFont;
  align?: keyof typeof alignments;
  /** As wide as the parent, whatever `align` says. */
  stretch?: boolean;
  disabled?: boolean;
  /** Work started elsewhere is under way: a spinner takes the label's place, presses are ignored. */
  loading?: boolean;
  /**
   * Shows a spinner while the promise that `onPress` returns is pending. The button can be pressed
   * meanwhile: what must not run twice sets `loading` or `disabled`, or uses `useSingleTap`.
   */
  spinner?: boolean;
  /** Darkens the button for a light picture behind it. */
  darkContent?: boolean;
  /** Lightens the button for a dark picture behind it. */
  lightContent?: boolean;
  /** In place of the colour that the label has by mode and type. */
  color?: TextColor;
  /** An element, or a function that makes one in the given colour. */
  icon?: ReactElement | ((color: 'White' | 'Black') => ReactElement);
  /** Puts the icon after the label. */
  reversedIcon?: boolean;
  /** Shrinks the label until it fits. */
  fit?: boolean;
  shouldAnimateChanges?: boolean;
  /** What it throws is logged, not shown: tell the member yourself. */
  onPress?: (event: GestureResponderEvent) => unknown;
  children?: ReactNode;
  testID?: string;
  accessibilityLabel?: string;
  /** Win over the button's own. */
  pressableProps?: PressableProps;
  /** The last word on the layer that gives the button its colour. */
  overlayStyle?: StyleProp<ViewStyle>;
}

export function ButtonComponent({
  mode = 'solid',
  type = 'base',
  size = 'medium',
  font = 'medium',
  align = 'stretch',
  stretch = false,
  disabled = false,
  loading = false,
  spinner = false,
  darkContent = false,
  lightContent = false,
  color,
  icon,
  reversedIcon = false,
  fit = false,
  shouldAnimateChanges = true,
  onPress,
  children,
  testID,
  accessibilityLabel,
  pressableProps,
  overlayStyle,
}: ButtonComponentProps) {
  const { theme } = serviceLocator.styles;
  const [pendingPresses, setPendingPresses] = useState(0);
  const isSpinning = loading || (spinner && pendingPresses > 0);
  const motion = useButtonMotion(isSpinning);
  const label = useButtonLabel(children, motion.labelScale, shouldAnimateChanges);

  const press = async (event: GestureResponderEvent) => {
    try {
      const result = onPress?.(event);
      if (!(result instanceof Promise)) return;
      setPendingPresses((count) => count + 1);
      await result.finally(() => setPendingPresses((count) => count - 1));
    } catch (failure) {
      serviceLocator.log.error(failure);
    }
  };

  const sizeKey = size.toUpperCase() as Uppercase<ButtonSize>;
  const flatSize = mode === 'flat' ? FLAT_BUTTON_STYLES[sizeKey] : undefined;
  const sizeStyle = flatSize ?? COMMON_BUTTON_STYLES[sizeKey];
  const { textColor, spinnerColor } = getColor({ theme, mode, type, darkContent, disabled });
  const Label = getFontRenderer(size);

  const iconElement = typeof icon === 'function' ? icon(theme === 0 ? 'White' : 'Black') : icon;
  const labelElement = label ? (
    <Label
      adjustsFontSizeToFit={fit}
      align="center"
      color={color ?? textColor}
      font={font}
      // Whoever reads large text would otherwise see the first words of a long label alone.
      numberOfLines={fit ? 1 : undefined}
      style={iconElement ? styles.label : undefined}
    >
      {label}
    </Label>
  ) : null;

  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      aria-busy={isSpinning}
      disabled={disabled || loading}
      hitSlop={getHitSlop(sizeStyle.minHeight)}
      onPress={press}
      onPressIn={motion.showPress}
      onPressOut={motion.hidePress}
      style={{
        alignSelf: alignments[stretch ? 'stretch' : align],
        borderRadius: styles.body.borderRadius,
        // In a browser a long label would widen it beyond its place.
        maxWidth: '100%',
      }}
      testID={testID}
      {...pressableProps}
    >
      <View
        style={[
          styles.body,
          mode === 'flat' && styles.flatBody,
          flatSize && styles.squareBody,
          sizeStyle,
          iconElement && !label && { paddingHorizontal: 0, minWidth: sizeStyle.minHeight },
        ]}
      >
        <View
          style={[
            styles.color,
            mode !== 'flat' && colors[`${mode}_${disabled ? 'disabled' : type}`],
            overlayStyle,
          ]}
        >
          {(spinner || loading) && (
            <Animated.View aria-hidden style={motion.spinnerStyle}>
              <ActivityIndicator
                // Unseen it would still keep the phone busy.
                animating={isSpinning}
                color={color ? getTextColor(color) : spinnerColor}
                hidesWhenStopped={false}
                size="small"
                style={{ transform: [{ scale: spinnerScales[size] ?? 1 }] }}
              />
            </Animated.View>
          )}
        </View>
        <Animated.View
          style={[mode === 'solid' ? styles.pressed : styles.pressedLight, motion.pressStyle]}
        />
        {darkContent && <View style={styles.dark} />}
        {lightContent && <View style={styles.light} />}
        <Animated.View
          layout={LinearTransition.springify()}
          style={[styles.content, motion.labelStyle]}
        >
          {iconElement && labelElement ? (
            <Row align="centerStart">
              {reversedIcon && labelElement}
              <Spacer {...{ [reversedIcon ? 'left' : 'right']: 'XS' }}>{iconElement}</Spacer>
              {!reversedIcon && labelElement}
            </Row>
          ) : (
            (iconElement ?? labelElement)
          )}
        </Animated.View>
      </View>
    </Pressable>
  );
}
