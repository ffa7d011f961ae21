/*
 * Draws an icon that works as a button on a video, in the colour and size that the controls share.
 * A press goes through `useSingleTap` before it reaches `onPress`.
 */
import { TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';

import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Glyph } from '@/kit/icons/Glyph';
import type { IconName } from '@/kit/icons/ICON_MAP';

import { CONTROL_COLOR, CONTROL_SIZE } from './controls';

/**
 * Lets a press count up to 20 points outside the icon on each side, without taking up room in the
 * layout.
 */
const MARGIN = { top: 20, right: 20, bottom: 20, left: 20 };

export interface ControlButtonProps {
  icon: IconName;
  /** For screen readers. */
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An icon to press on a video. */
export function ControlButton({ icon, label, onPress, style }: ControlButtonProps) {
  return (
    <TouchableOpacity
      accessibilityLabel={label}
      accessibilityRole="button"
      hitSlop={MARGIN}
      onPress={useSingleTap(onPress)}
      style={style}
    >
      <Glyph color={CONTROL_COLOR} name={icon} shadow size={CONTROL_SIZE} />
    </TouchableOpacity>
  );
}
