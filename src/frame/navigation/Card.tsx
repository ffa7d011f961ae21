import { type NavigationState, type Route, useNavigationState } from '@react-navigation/native';
import { Header, type StackHeaderProps } from '@react-navigation/stack';
import { type ComponentProps, type ReactNode, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { useCovered } from '@/platform/coveredScreens';

const styles = StyleSheet.create({
  fill: { flex: 1 },
  overlay: { flex: 1, backgroundColor: 'black', opacity: 0.5 },
});

interface CardProps {
  route: Route<string>;
  children: ReactNode;
}

/** The `screenLayout` of a stack: the keyboard passes over what is covered, and comes back to where it was. */
export const drawCard = (props: CardProps) => <Card {...props} />;

/** The `header` of a stack whose covered cards stay drawn: it lies beside what the layout holds. */
export const drawHeader = (props: StackHeaderProps) => (
  <Card isHeader route={props.route}>
    <Header {...props} />
  </Card>
);

/** The `cardOverlay`: dims what lies below a card, also where cards do not move and fade nothing in. */
export const drawOverlay = ({ style }: Pick<ComponentProps<typeof Animated.View>, 'style'>) => (
  <Animated.View pointerEvents="none" style={[styles.overlay, style]} />
);

/** Covered by another card. A sheet holds the focus by itself. */
function Card({ route, isHeader, children }: CardProps & { isHeader?: boolean }) {
  const view = useRef<View>(null);
  const isCovered = useNavigationState(
    ({ routes }: NavigationState) =>
      routes.findLastIndex(({ name }) => name !== 'BottomSheet') >
      routes.findIndex(({ key }) => key === route.key),
  );
  useCovered(view, isCovered);
  return (
    <View ref={view} style={!isHeader && styles.fill}>
      {children}
    </View>
  );
}
