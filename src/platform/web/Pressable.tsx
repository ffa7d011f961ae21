/*
 * Draws a pressable as a plain `button` or `div` with the library's classes, and hands to the
 * library's own component what it does not draw itself. Each pressable keeps one press responder,
 * which takes the current callbacks at every render that draws here. The element's handlers turn
 * to that responder only when an event comes. A pointer going down registers the element with the
 * library's responder system, and unmounting takes it out again. Presses come back as state, for a
 * style or children that are functions.
 */
import { forwardRef, useContext, useEffect, useState } from 'react';
import type { PressableProps, View as NativeView } from 'react-native';
import LibraryPressable from 'react-native-web/dist/exports/Pressable';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet';
import TextAncestorContext from 'react-native-web/dist/exports/Text/TextAncestorContext';
import PressResponder, {
  type PressHandlers,
} from 'react-native-web/dist/modules/usePressEvents/PressResponder';
import {
  addNode,
  attachListeners,
  removeNode,
} from 'react-native-web/dist/modules/useResponderEvents/ResponderSystem';

import { hasOnly } from './hasOnly';
import { viewStyles } from './viewStyles';

/**
 * The props that do not call for the library. One that is added here has to be drawn below or be
 * of no use to a browser, since the library no longer gets to see it.
 */
const DRAWN: ReadonlySet<string> = new Set([
  'accessibilityLabel',
  'accessibilityRole',
  'aria-busy',
  'aria-pressed',
  'children',
  'disabled',
  'onLongPress',
  'onPress',
  'onPressIn',
  'onPressOut',
  'style',
  'testID',
  // These mean nothing to a browser.
  'accessibilityState',
  'accessible',
  'android_ripple',
  'hitSlop',
]);

/** The roles that most pressables have, by the name that a page gives them. */
const ROLES: Partial<Record<string, string>> = {
  button: 'button',
  link: 'link',
  none: 'presentation',
};

const styles = StyleSheet.create({
  // The library's own.
  active: { cursor: 'pointer', touchAction: 'manipulation' } as object,
  disabled: { pointerEvents: 'box-none' },
});

/** What happens to a pressable. It takes part in the library's handling of touches once it is touched. */
function createPress() {
  const responder = new PressResponder({});
  // Asks for the handler at the time of the event, so these functions stay the same through all
  // renders, and an untouched pressable never asks.
  const passOn =
    (name: keyof PressHandlers) =>
    (event: unknown): void =>
      responder.getEventHandlers()[name](event);
  return {
    responder,
    handlers: {
      onClick: passOn('onClick'),
      onContextMenu: passOn('onContextMenu'),
      onKeyDown: passOn('onKeyDown'),
      // The library looks for who wants a touch at the event that follows.
      onPointerDown({ currentTarget }: { currentTarget: Element }) {
        attachListeners();
        // A browser sends `pointerdown` before the `touchstart` or `mousedown` of the same touch,
        // so the element is known in time for its very first press.
        addNode(responder, currentTarget, responder.getEventHandlers());
      },
    },
  };
}

interface PressableOfPageProps extends PressableProps {
  'aria-pressed'?: boolean;
}

/** A pressable that costs little more than its element until it is pressed. See View. */
const Pressable = forwardRef<NativeView, PressableOfPageProps>(function Pressable(props, ref) {
  const isInText = useContext(TextAncestorContext);
  const [pressed, setPressed] = useState(false);
  // Made once for each mounted pressable. It has to stay the same object, since the clean-up
  // removes the element by it.
  const [{ responder, handlers }] = useState(createPress);
  useEffect(
    () => () => {
      // Without these the responder system would keep an element that is gone, and a long press
      // still being timed could go off after it.
      removeNode(responder);
      responder.reset();
    },
    [responder],
  );
  const { accessibilityRole, children, disabled, style } = props;
  const role = accessibilityRole && ROLES[accessibilityRole];
  // A role without an entry in `ROLES`, such as `tab`, leaves `role` undefined and goes to the
  // library. The hooks stand above this return, so their order holds when a change of props
  // switches from one way to the other.
  if (ref || (accessibilityRole && !role) || !hasOnly(props, DRAWN)) {
    return <LibraryPressable {...props} ref={ref} />;
  }

  // Has to come at each render, or the next press would call the callbacks of an earlier one.
  responder.configure({
    disabled,
    onLongPress: props.onLongPress,
    onPress: props.onPress,
    onPressChange: setPressed,
    onPressStart: props.onPressIn,
    onPressEnd: props.onPressOut,
  });
  const [className, inlineStyle] = StyleSheet(
    [
      viewStyles.view$raw,
      isInText && viewStyles.inline,
      disabled ? styles.disabled : styles.active,
      typeof style === 'function' ? style({ pressed }) : style,
    ],
    { writingDirection: 'ltr' },
  );
  // A `button` in a form submits it unless its `type` says otherwise, so the type is set below.
  // The `disabled` attribute goes to a real button only; a `div` has `aria-disabled` and leaves
  // the tab order.
  const isButton = role === 'button';
  const Element = isButton ? 'button' : 'div';
  return (
    <Element
      {...handlers}
      aria-busy={props['aria-busy']}
      aria-disabled={disabled || undefined}
      disabled={(isButton && disabled) || undefined}
      aria-label={props.accessibilityLabel}
      aria-pressed={props['aria-pressed']}
      role={role}
      tabIndex={disabled ? -1 : 0}
      className={className}
      style={inlineStyle ?? undefined}
      data-testid={props.testID}
      type={isButton ? 'button' : undefined}
    >
      {typeof children === 'function' ? children({ pressed }) : children}
    </Element>
  );
});

export default Pressable;
