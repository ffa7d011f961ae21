import { range } from 'es-toolkit/math/range';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { CarouselFocusContext, CarouselHeldContext } from './CarouselFocusContext';
import { type CarouselTurn, useCarouselTurn } from './useCarouselTurn';
import { usePortraitAnimation } from './usePortraitAnimation';

const styles = StyleSheet.create({
  carousel: { flex: 1, overflow: 'hidden', backgroundColor: 'black' },
  turning: { pointerEvents: 'none' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#000000dd', pointerEvents: 'none' },
});

interface PortraitCarouselProps {
  count: number;
  /** The page to show. It turns there when this changes. */
  index: number;
  /** It has come to rest at a page, which a finger may have chosen. */
  onSettle: (page: number) => void;
  renderPage: (page: number) => ReactNode;
}

/** Pages on the faces of a cube. Those that are far from the one in view do not exist. */
export function PortraitCarousel({ count, index, onSettle, renderPage }: PortraitCarouselProps) {
  // Browsers tell the frame only once, and their windows change.
  const [{ width, height }, setSize] = useState(useSafeAreaFrame());
  const { turn, gesture, settled, isHeld } = useCarouselTurn({ count, width, index, onSettle });
  // The next neighbours are built when nothing moves.
  const pages = range(count).filter((page) => Math.abs(page - settled) <= 1 || page === index);
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={styles.carousel}>
        <CarouselHeldContext value={isHeld}>
          {pages.map((page) => (
            <CarouselFocusContext key={page} value={page === index}>
              <Face
                isFocused={page === index}
                isStill={page === index && page === settled && !isHeld}
                page={page}
                size={{ width, height }}
                turn={turn}
              >
                {renderPage(page)}
              </Face>
            </CarouselFocusContext>
          ))}
        </CarouselHeldContext>
      </View>
    </GestureDetector>
  );
}

interface FaceProps {
  page: number;
  isFocused: boolean;
  /** What is under a finger on a page that turns, the member has not aimed at. */
  isStill: boolean;
  size: { width: number; height: number };
  turn: CarouselTurn;
  children: ReactNode;
}

function Face({ page, isFocused, isStill, size, turn, children }: FaceProps) {
  const { face, shade } = usePortraitAnimation(page, turn, size.width);
  return (
    <Animated.View
      aria-hidden={!isFocused}
      style={[StyleSheet.absoluteFill, size, !isStill && styles.turning, face]}
    >
      {children}
      <Animated.View style={[styles.shade, shade]} />
    </Animated.View>
  );
}
