import { StyleSheet } from 'react-native';
import Animated, { FadeInDown, type SharedValue } from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { Icon, type IconProps } from '@/kit/icons/Icon';

import { useSeeLatestStyle } from './useSeeLatestStyle';

const APPEAR = FadeInDown.duration(500);

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 0,
    pointerEvents: 'box-none',
  },
});

const renderArrow = (color: IconProps['color']) => (
  <Icon color={color} name="arrow-up" right="XS" size="small" />
);

export interface SeeLatestPillProps {
  /** Nothing shows without any. */
  count: number;
  /** How far below the top of the list it first stands, in points. */
  top?: number;
  /** The height of what the list begins with: below it, if that is further down. */
  listHeader?: SharedValue<number>;
  onPress: () => unknown;
}

/** Floats over a list, and tells how much is new. */
export const SeeLatestPill = (props: SeeLatestPillProps) =>
  props.count > 0 && <FloatingPill {...props} />;

function FloatingPill({ count, top, listHeader, onPress }: SeeLatestPillProps) {
  const position = useSeeLatestStyle(count, top, listHeader);
  return (
    <Animated.View entering={APPEAR} style={[styles.container, position]}>
      <Button
        align="center"
        icon={renderArrow}
        mode="solid"
        onPress={onPress}
        shouldAnimateChanges={false}
        size="small"
        type="action"
      >
        {serviceLocator.i18n.t('newsfeed.seeLatestTitle', { count })}
      </Button>
    </Animated.View>
  );
}
