/*
 * Draws one pressable row of a form. The label and an optional error share its first line, the
 * value stands beneath them, and the info button and the icon follow at the side. The row keeps no
 * state: what it shows comes from the caller through the props, and a press goes straight to
 * `onPress`, so a new value appears only once the caller passes it back.
 */
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';

import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/ICON_MAP';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { LiveText } from '../typography/LiveText';
import { B1 } from '../typography/texts';
import { InfoPopup } from './InfoPopup';

/**
 * `flexShrink` lets a long error wrap in what the label leaves free, instead of running out of the
 * row.
 */
const styles = themedStyleSheet({
  row: ['bgPrimaryBackgroundHighlight', 'rowJustifyStart', 'alignCenter', 'padding4x', { gap: 12 }],
  border: ['borderTopHair', 'borderBottomHair', 'bcolorPrimaryBorder'],
  texts: ['flexContainer', { gap: 4 }],
  labels: ['rowJustifySpaceBetween', { gap: 8 }],
  error: [{ flexShrink: 1 }],
});

export interface InputBaseProps {
  label: string;
  /**
   * Missing or empty, it leaves out the second line, and a screen reader hears the label alone.
   */
  value?: string;
  onPress: () => void;
  icon?: IconName;
  /** An explanation, behind an icon of its own. */
  info?: string;
  error?: string;
  borderless?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A row of a form that opens a choice, and shows what was chosen. */
export function InputBase({
  label,
  value,
  onPress,
  icon,
  info,
  error,
  borderless,
  style,
}: InputBaseProps) {
  // The `!!` before the strings matters: `'' && …` yields the empty string itself, and React
  // Native does not accept a bare string outside a text element.
  return (
    <Pressable
      accessibilityLabel={value ? `${label}: ${value}` : label}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.row, !borderless && styles.border, style]}
    >
      <View style={styles.texts}>
        <View style={styles.labels}>
          <B1 color="secondary">{label}</B1>
          {!!error && (
            <View style={styles.error}>
              <LiveText>
                <B1 align="right" color="danger">
                  {error}
                </B1>
              </LiveText>
            </View>
          )}
        </View>
        {!!value && <B1>{value}</B1>}
      </View>
      {!!info && <InfoPopup info={info} />}
      {icon && <Icon name={icon} />}
    </Pressable>
  );
}
