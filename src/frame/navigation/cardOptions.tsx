import {
  Header,
  type StackHeaderProps,
  type StackNavigationOptions,
} from '@react-navigation/stack';
import type { ComponentProps } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Card } from './Card';
import { ROOM_FOR_BUTTONS } from './stackOptions';

const styles = StyleSheet.create({
  overlay: { flex: 1, backgroundColor: 'black', opacity: 0.5 },
});

/** In a browser a card is otherwise as tall as what it holds, and the end of a list is out of reach. */
const fill = { flex: 1 };

/** A card over the screen below, which stays drawn. */
export const MODAL_CARD: StackNavigationOptions = {
  headerShown: false,
  // The way back to it would otherwise have the name of its route, such as "App".
  title: '',
  cardStyle: { ...fill, backgroundColor: 'transparent' },
  gestureEnabled: false,
  keyboardHandlingEnabled: false,
  presentation: 'transparentModal',
  cardOverlayEnabled: true,
  cardOverlay: drawOverlay,
  header: drawHeader,
};

export const SWIPE_TO_CLOSE: StackNavigationOptions = {
  gestureEnabled: true,
  gestureResponseDistance: 240,
};

/** A screen like those of the app's native stacks, among the cards. */
export function getHeaderCard(): StackNavigationOptions {
  const backgroundColor = serviceLocator.styles.getColor('PrimaryBackground');
  return {
    headerShown: true,
    animation: 'slide_from_right',
    cardStyle: { ...fill, backgroundColor },
    headerStyle: { backgroundColor },
    ...ROOM_FOR_BUTTONS,
  };
}

/** It lies beside what the layout of a card holds, and is covered with it. */
function drawHeader(props: StackHeaderProps) {
  return (
    <Card isHeader route={props.route}>
      <Header {...props} />
    </Card>
  );
}

/** Dims what lies below a card, also where cards do not move and fade nothing in. */
function drawOverlay({ style }: Pick<ComponentProps<typeof Animated.View>, 'style'>) {
  return <Animated.View pointerEvents="none" style={[styles.overlay, style]} />;
}
