import { type NavigationState, type Route, useNavigationState } from '@react-navigation/native';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { IS_IOS } from '@/foundation/config/constants';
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
  // What lay below a card that closes has other buttons in the same place, and is shielded anew. An iPhone takes
  // no tap while the card leaves, and a swipe back is over by now: there, a shield would only cost a scroll.
  const isBelow = isCovered && !IS_IOS;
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
