import { type NavigationState, type Route, useNavigationState } from '@react-navigation/native';
import { type ReactNode, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { DoubleTapShield } from '@/kit/buttons/DoubleTapShield';
import { useCovered } from '@/platform/coveredScreens';

const styles = StyleSheet.create({ fill: { flex: 1 } });

interface CardProps {
  route: Route<string>;
  isHeader?: boolean;
  children: ReactNode;
}

/** The `screenLayout` of a stack: the keyboard passes over what is covered, and comes back to where it was. */
export const drawCard = (props: CardProps) => <Card {...props} />;

/** Covered by another card. A sheet holds the focus by itself. */
export function Card({ route, isHeader, children }: CardProps) {
  const view = useRef<View>(null);
  const isCovered = useNavigationState(
    ({ routes }: NavigationState) =>
      routes.findLastIndex(({ name }) => name !== 'BottomSheet') >
      routes.findIndex(({ key }) => key === route.key),
  );
  const isPushed = useNavigationState(({ routes }) => routes[0]?.key !== route.key);
  // Phones take no tap while a card leaves. In a browser it is gone at once, and what lay below it has other
  // buttons in the same place: that is shielded anew.
  const isBelow = isCovered && Platform.OS === 'web';
  const wasBelow = useRef(false);
  wasBelow.current ||= isBelow;
  useCovered(view, isCovered);
  return (
    <View ref={view} style={!isHeader && styles.fill}>
      {children}
      {(isPushed || wasBelow.current) && !isHeader && <DoubleTapShield key={String(isBelow)} />}
    </View>
  );
}
