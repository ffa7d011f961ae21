import { type ReactNode, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, type View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Overlay } from '@/kit/sheets/Overlay';
import { MText } from '@/kit/typography/MText';

const DISTANCE = 6;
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
  const badge = useRef<View>(null);
  const [anchor, setAnchor] = useState<Anchor>();
  const show = () =>
    badge.current?.measureInWindow((x, y, width, height) =>
      setAnchor({ x: x + width / 2, top: y, bottom: y + height }),
    );
  return (
    <>
      <Pressable
        ref={badge}
        accessibilityLabel={label}
        accessibilityRole="button"
        hitSlop={6}
        onPress={show}
      >
        {children}
      </Pressable>
      {anchor && (
        <Label
          anchor={anchor}
          color={color}
          label={label}
          onClose={() => setAnchor(undefined)}
          position={position}
        />
      )}
    </>
  );
}

interface LabelProps extends Omit<Required<BadgeTooltipProps>, 'children'> {
  anchor: Anchor;
  onClose: () => void;
}

function Label({ anchor, label, color, position, onClose }: LabelProps) {
  const window = useWindowDimensions();
  const { i18n, styles: theme } = serviceLocator;
  const beyond = Math.min(anchor.x, window.width - anchor.x) - OVERLAP;
  const side = { [anchor.x < window.width / 2 ? 'left' : 'right']: Math.max(MARGIN, beyond) };
  const edge =
    position === 'top'
      ? { bottom: window.height - anchor.top + DISTANCE }
      : { top: anchor.bottom + DISTANCE };
  return (
    <Overlay onClose={onClose}>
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
