import useLatestCallback from 'use-latest-callback';

import { runAfterInteractions } from '@/platform/runAfterInteractions';

import { withSpacer } from '../layout/withSpacer';
import { IconButtonFrame, type IconButtonFrameProps } from './IconButtonFrame';
import { IconNext, type IconNextProps } from './IconNext';

export interface IconButtonNextProps
  extends Omit<IconButtonFrameProps, 'onPress'>, Omit<IconNextProps, 'size' | 'testID'> {
  onPress?: () => void;
}

function PlainIconButtonNext({
  accessibilityLabel,
  onPress,
  scale,
  fill,
  extra,
  style,
  testID,
  ...iconProps
}: IconButtonNextProps) {
  // Always the same, so that a row of a list that shows another entity leaves its buttons alone.
  const press = useLatestCallback(() => onPress && runAfterInteractions(onPress));
  return (
    <IconButtonFrame
      {...{ accessibilityLabel, scale, fill, extra, style, testID }}
      disabled={iconProps.disabled}
      onPress={press}
      size={iconProps.size}
    >
      <IconNext {...iconProps} />
    </IconButtonFrame>
  );
}
PlainIconButtonNext.displayName = 'IconButtonNext';

/** A pressable icon whose press waits for what is moving, and which ignores presses while disabled. */
export const IconButtonNext = withSpacer(PlainIconButtonNext);
