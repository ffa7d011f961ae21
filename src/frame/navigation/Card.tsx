import { type NavigationState, type Route, useNavigationState } from '@react-navigation/native';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useCovered } from '@/platform/coveredScreens';

const styles = StyleSheet.create({ fill: { flex: 1 } });

export interface CardProps {
  route: Route<string>;
  children: ReactNode;
}

/** Passed over by the keyboard once another card covers it. A sheet holds the focus by itself. */
export function Card({ route, children }: CardProps) {
  const view = useRef<View>(null);
  const isCovered = useNavigationState(
    ({ routes }: NavigationState) =>
      routes.findLastIndex(({ name }) => name !== 'BottomSheet') >
      routes.findIndex(({ key }) => key === route.key),
  );
  useCovered(view, isCovered);
  return (
    <View ref={view} style={styles.fill}>
      {children}
    </View>
  );
}
