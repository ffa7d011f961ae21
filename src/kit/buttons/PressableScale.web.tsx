import { useRef } from 'react';
import { type GestureResponderEvent, Pressable, View } from 'react-native';

import type { PressableScaleProps } from './PressableScale';

const HELD = { scale: '0.84', transition: 'scale 125ms' };
const RELEASED = { scale: '', transition: 'scale 250ms cubic-bezier(0.3, 1.5, 0.6, 1)' };

/**
 * Shrinks its content while it is held. Posts have half a dozen of these: a browser moves what is in them by
 * itself, without an element that only waits for it.
 */
export function PressableScale({
  children,
  innerStyle,
  onPressIn,
  onPressOut,
  ...pressableProps
}: PressableScaleProps) {
  const held = useRef<HTMLElement>(null);

  const shrink = (event: GestureResponderEvent) => {
    held.current = event.currentTarget as unknown as HTMLElement;
    resizeContent(held.current, HELD);
    onPressIn?.(event);
  };
  const springBack = (event: GestureResponderEvent) => {
    if (held.current) resizeContent(held.current, RELEASED);
    onPressOut?.(event);
  };

  return (
    <Pressable
      accessibilityRole="button"
      {...pressableProps}
      onPressIn={shrink}
      onPressOut={springBack}
    >
      {innerStyle ? <View style={innerStyle}>{children}</View> : children}
    </Pressable>
  );
}

function resizeContent(pressable: HTMLElement, style: typeof HELD): void {
  const { clientWidth, clientHeight, children } = pressable;
  for (const child of Array.from(children) as HTMLElement[]) {
    // Everything moves towards the middle of the whole.
    const x = clientWidth / 2 - child.offsetLeft;
    const y = clientHeight / 2 - child.offsetTop;
    Object.assign(child.style, style, { transformOrigin: `${x}px ${y}px` });
  }
}
