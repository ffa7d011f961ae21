import { type ReactNode, type RefObject, useId, useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Overlay } from '../sheets/Overlay';

const POINTER = 10;
/** From the edges of the window. */
const MARGIN = 8;

const styles = StyleSheet.create({
  layer: { flex: 1 },
  bubble: { position: 'absolute', borderRadius: 10 },
  pointer: {
    position: 'absolute',
    width: POINTER * Math.SQRT2,
    height: POINTER * Math.SQRT2,
    transform: [{ rotate: '45deg' }],
  },
});

interface Anchor {
  x: number;
  top: number;
  bottom: number;
}

export interface PopoverControls {
  /** Of the view that the bubble points at. */
  anchor: RefObject<View | null>;
  isOpen: boolean;
  open(): void;
  /** Draws nothing while it is closed. */
  render(bubble: PopoverProps): ReactNode;
}

export interface PopoverProps {
  /** The most it takes; less in a narrow window. */
  width: number;
  /** The least, and what it is taken for when there may be no room below. */
  height: number;
  /** A colour value. */
  backgroundColor: string;
  /** A colour value, for the rest of the window. */
  overlayColor?: string;
  /** A press on the bubble closes it, too. */
  closesOnPress?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A bubble that points at a view, until something beside it is pressed. */
export function usePopover(): PopoverControls {
  const anchor = useRef<View>(null);
  const [place, setPlace] = useState<Anchor>();
  return {
    anchor,
    isOpen: place !== undefined,
    open: () =>
      anchor.current?.measureInWindow((x, y, width, height) =>
        setPlace({ x: x + width / 2, top: y, bottom: y + height }),
      ),
    render: (bubble) =>
      place && <Popover {...bubble} anchor={place} onClose={() => setPlace(undefined)} />,
  };
}

function Popover({
  anchor,
  onClose,
  width: widest,
  height,
  backgroundColor,
  overlayColor,
  closesOnPress,
  style,
  children,
}: PopoverProps & { anchor: Anchor; onClose: () => void }) {
  const content = useId();
  const window = useWindowDimensions();
  const width = Math.min(widest, window.width - 2 * MARGIN);
  const left = Math.min(Math.max(MARGIN, anchor.x - width / 2), window.width - width - MARGIN);
  const isAbove = anchor.bottom + height + POINTER + MARGIN > window.height;
  const distance = POINTER + (isAbove ? window.height - anchor.top : anchor.bottom);
  const side = isAbove ? 'bottom' : 'top';
  return (
    <Overlay aria-labelledby={content} onClose={onClose}>
      <View style={styles.layer}>
        <Pressable
          accessibilityLabel={serviceLocator.i18n.t('close')}
          accessibilityRole="button"
          onPress={onClose}
          style={[StyleSheet.absoluteFill, { backgroundColor: overlayColor }]}
        />
        <View
          style={[
            styles.pointer,
            { backgroundColor, left: anchor.x - POINTER / Math.SQRT2, [side]: distance - 4 },
          ]}
        />
        <View
          id={content}
          pointerEvents={closesOnPress ? 'none' : 'auto'}
          style={[
            styles.bubble,
            { backgroundColor, left, width, minHeight: height, [side]: distance },
            style,
          ]}
        >
          {children}
        </View>
      </View>
    </Overlay>
  );
}
