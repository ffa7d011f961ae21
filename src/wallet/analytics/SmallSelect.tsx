/*
 * Draws a borderless label with an icon, for the choices that stand side by side under the main
 * one. Like Select it leaves both the choice and the list to its parent.
 */
import { TouchableOpacity } from 'react-native';

import { Glyph } from '@/kit/icons/Glyph';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B2 } from '@/kit/typography/texts';
import { serviceLocator } from '@/foundation/container/serviceLocator';

/**
 * The icon comes second in the markup, and reversing the row puts it first. The minimum height
 * keeps the small text easy to hit.
 */
const styles = themedStyleSheet({
  touchable: ['alignCenter', { flexDirection: 'row', gap: 4, padding: 5, minHeight: 44 }],
  iconFirst: [{ flexDirection: 'row-reverse' }],
});

interface SmallSelectProps {
  label: string;
  icon: IconName;
  isIconFirst?: boolean;
  onPress: () => void;
}

/** What is chosen, in the words of the choice. Opens the list to choose from. */
export const SmallSelect = ({ label, icon, isIconFirst, onPress }: SmallSelectProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={[styles.touchable, isIconFirst && styles.iconFirst]}
  >
    <B2 color="secondary">{label}</B2>
    <Glyph color={serviceLocator.styles.getColor('SecondaryText')} name={icon} size={18} />
  </TouchableOpacity>
);
