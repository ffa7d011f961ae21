/*
 * Describes how the cards of a stack move, by turning the progress of a card and of the one above
 * it into shifts and a scale.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { Animated } from 'react-native';

/**
 * Clamping stops a card at its place instead of letting it swing past.
 */
const SPRING = {
  animation: 'spring',
  config: {
    stiffness: 1000,
    damping: 500,
    mass: 3,
    overshootClamping: true,
    restDisplacementThreshold: 10,
    restSpeedThreshold: 10,
  },
} as const;

/** Each card comes from the side and grows; the one below is out of the way long before. */
export const authStackScreenOptions: StackNavigationOptions = {
  headerShown: false,
  gestureDirection: 'horizontal',
  cardStyle: { backgroundColor: 'transparent' },
  transitionSpec: { open: SPRING, close: SPRING },
  cardStyleInterpolator: ({ current, next, inverted, layouts: { screen } }) => {
    // With a width of 400, progress 0.25 puts the card 300 to the side.
    const arrival = current.progress.interpolate({
      inputRange: [0, 1],
      outputRange: [screen.width, 0],
      extrapolate: 'clamp',
    });
    // Only a card with another above it has a next. At 0.2 of that one's progress it is at -200,
    // from 0.4 on at -400.
    const departure = next?.progress.interpolate({
      inputRange: [0, 0.4],
      outputRange: [0, -screen.width],
      extrapolate: 'clamp',
    });
    const scale = current.progress.interpolate({ inputRange: [0, 1], outputRange: [0.8, 1] });
    return {
      cardStyle: {
        transform: [
          { perspective: 1000 },
          { translateX: Animated.multiply(arrival, inverted) },
          { translateX: departure ? Animated.multiply(departure, inverted) : 0 },
          { scale },
        ],
      },
    };
  },
};
