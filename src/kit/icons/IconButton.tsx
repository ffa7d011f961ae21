/*
 * Puts an `Icon` into an `IconButtonFrame` and splits the props between them: the frame gets the
 * press, the label and the spacing, the icon the rest. Both get the size.
 */
import { getSpacingStylesNext } from '../layout/getSpacingStylesNext';
import { Icon, type IconProps } from './Icon';
import { IconButtonFrame, type IconButtonFrameProps } from './IconButtonFrame';

/**
 * `size`, `style` and `testID` are the frame's here.
 */
export interface IconButtonProps
  extends IconButtonFrameProps, Omit<IconProps, 'nested' | 'size' | 'style' | 'testID'> {}

/** A pressable icon. `disabled` greys the icon; the press is the caller's to ignore. */
export function IconButton({
  accessibilityLabel,
  onPress,
  scale,
  fill,
  extra,
  style,
  testID,
  ...iconProps
}: IconButtonProps) {
  // The frame has applied the spacing already; `nested` keeps the icon from adding it again.
  return (
    <IconButtonFrame
      {...{ accessibilityLabel, onPress, scale, fill, extra, testID }}
      size={iconProps.size}
      style={[getSpacingStylesNext(iconProps), style]}
    >
      <Icon {...iconProps} nested />
    </IconButtonFrame>
  );
}
