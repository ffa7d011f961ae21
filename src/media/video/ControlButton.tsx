import { TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';

import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Glyph } from '@/kit/icons/Glyph';

import { CONTROL_COLOR, CONTROL_SIZE } from './controls';

const MARGIN = { top: 20, right: 20, bottom: 20, left: 20 };

export interface ControlButtonProps {
  /** Of the ionicon font. */
  glyph: number;
  /** For screen readers. */
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An icon to press on a video. */
export function ControlButton({ glyph, label, onPress, style }: ControlButtonProps) {
  return (
    <TouchableOpacity
      accessibilityLabel={label}
      accessibilityRole="button"
      hitSlop={MARGIN}
      onPress={useSingleTap(onPress)}
      style={style}
    >
      <Glyph code={glyph} color={CONTROL_COLOR} font="ionicon" shadow size={CONTROL_SIZE} />
    </TouchableOpacity>
  );
}
