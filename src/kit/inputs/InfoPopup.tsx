import { useRef, useState } from 'react';
import { Pressable, useWindowDimensions, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Glyph } from '../icons/Glyph';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { Overlay } from '../sheets/Overlay';
import { MText } from '../typography/MText';

const WIDTH = 350;
const HEIGHT = 100;
const POINTER = 10;
/** From the edges of the window. */
const MARGIN = 8;
const COLOR = '#4A90E2';

const styles = themedStyleSheet({
  layer: ['flexContainer'],
  bubble: [
    {
      position: 'absolute',
      minHeight: HEIGHT,
      justifyContent: 'center',
      padding: 12,
      borderRadius: 10,
      backgroundColor: COLOR,
    },
  ],
  pointer: [
    {
      position: 'absolute',
      width: POINTER * Math.SQRT2,
      height: POINTER * Math.SQRT2,
      transform: [{ rotate: '45deg' }],
      backgroundColor: COLOR,
    },
  ],
  text: [{ color: '#FFF', fontSize: 14, lineHeight: 20 }],
});

interface Anchor {
  x: number;
  top: number;
  bottom: number;
}

/** An icon that shows and hides an explanation. */
export function InfoPopup({ info }: { info: string }) {
  const icon = useRef<View>(null);
  const [anchor, setAnchor] = useState<Anchor>();
  const show = () =>
    icon.current?.measureInWindow((x, y, width, height) =>
      setAnchor({ x: x + width / 2, top: y, bottom: y + height }),
    );
  return (
    <>
      <Pressable
        ref={icon}
        accessibilityLabel={info}
        accessibilityRole="button"
        aria-expanded={!!anchor}
        hitSlop={14}
        onPress={show}
      >
        <Glyph color={serviceLocator.styles.getColor('Icon')} name="info" size={16} />
      </Pressable>
      {anchor && <Bubble anchor={anchor} onClose={() => setAnchor(undefined)} text={info} />}
    </>
  );
}

interface BubbleProps {
  anchor: Anchor;
  text: string;
  onClose: () => void;
}

function Bubble({ anchor, text, onClose }: BubbleProps) {
  const window = useWindowDimensions();
  const width = Math.min(WIDTH, window.width - 2 * MARGIN);
  const left = Math.min(Math.max(MARGIN, anchor.x - width / 2), window.width - width - MARGIN);
  const isAbove = anchor.bottom + HEIGHT + POINTER + MARGIN > window.height;
  const edge = isAbove
    ? { bottom: window.height - anchor.top + POINTER }
    : { top: anchor.bottom + POINTER };
  return (
    <Overlay onClose={onClose}>
      <Pressable
        accessibilityLabel={serviceLocator.i18n.t('close')}
        accessibilityRole="button"
        onPress={onClose}
        style={styles.layer}
      >
        <View
          style={[
            styles.pointer,
            { left: anchor.x - POINTER / Math.SQRT2 },
            isAbove ? { bottom: edge.bottom! - 4 } : { top: edge.top! - 4 },
          ]}
        />
        <View style={[styles.bubble, edge, { left, width }]}>
          <MText style={styles.text}>{text}</MText>
        </View>
      </Pressable>
    </Overlay>
  );
}
