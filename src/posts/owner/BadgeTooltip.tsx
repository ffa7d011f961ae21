import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Overlay } from '@/kit/sheets/Overlay';
import { MText } from '@/kit/typography/MText';

const DISTANCE = 6;
/** What a label takes above its badge: at the top of a screen it goes below. */
const ROOM_ABOVE = 40;
/** How far the label reaches beyond the middle of the badge, on the side where the window ends. */
const OVERLAP = 24;
const MARGIN = 8;

const styles = themedStyleSheet({
  layer: [StyleSheet.absoluteFill],
  bubble: [{ position: 'absolute', borderRadius: 6, paddingHorizontal: 10, paddingVertical: 6 }],
  label: ['fontS', 'textCenter'],
});

interface Anchor {
  x: number;
  top: number;
  bottom: number;
}

export interface BadgeTooltipProps {
  label: string;
  /** The colour value behind the label. */
  color: string;
  /** Where the label shows. */
  position?: 'top' | 'bottom';
  /** The badge. */
  children: ReactNode;
}

/** A badge that tells what it stands for when it is pressed. */
export function BadgeTooltip({ label, color, position = 'top', children }: BadgeTooltipProps) {
  const [isPressed, setPressed] = useState(false);
  const [anchor, setAnchor] = useState<Anchor>();
  const close = () => {
    setPressed(false);
    setAnchor(undefined);
  };
  return (
    <>
      <Pressable
        accessibilityLabel={label}
        accessibilityRole="button"
        hitSlop={6}
        onPress={() => setPressed(true)}
      >
        {children}
        {isPressed && <Measure onMeasured={setAnchor} />}
      </Pressable>
      {anchor && <Label {...{ anchor, color, label, position }} onClose={close} />}
    </>
  );
}

/** Finds out where a badge is. Posts have many badges, and hardly one is ever pressed. */
function Measure({ onMeasured }: { onMeasured: (anchor: Anchor) => void }) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    view.current?.measureInWindow((x, y, width, height) =>
      onMeasured({ x: x + width / 2, top: y, bottom: y + height }),
    );
  }, [onMeasured]);
  return <View ref={view} style={styles.layer} />;
}

interface LabelProps extends Omit<Required<BadgeTooltipProps>, 'children'> {
  anchor: Anchor;
  onClose: () => void;
}

function Label({ anchor, label, color, position, onClose }: LabelProps) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const { i18n, styles: theme } = serviceLocator;
  const beyond = Math.min(anchor.x, window.width - anchor.x) - OVERLAP;
  const side = { [anchor.x < window.width / 2 ? 'left' : 'right']: Math.max(MARGIN, beyond) };
  const hasRoomAbove = anchor.top > insets.top + ROOM_ABOVE;
  const edge =
    position === 'top' && hasRoomAbove
      ? { bottom: window.height - anchor.top + DISTANCE }
      : { top: anchor.bottom + DISTANCE };
  return (
    <Overlay accessibilityLabel={label} onClose={onClose}>
      <Pressable
        accessibilityLabel={i18n.t('close')}
        accessibilityRole="button"
        onPress={onClose}
        style={styles.layer}
      />
      <Animated.View
        entering={ZoomIn.springify()}
        style={[styles.bubble, edge, side, { backgroundColor: color }]}
      >
        <MText style={[styles.label, { color: theme.theme === 1 ? '#000' : '#FFF' }]}>
          {label}
        </MText>
      </Animated.View>
    </Overlay>
  );
}
