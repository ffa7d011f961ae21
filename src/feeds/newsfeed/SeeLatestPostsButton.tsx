import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';

import { NEWSFEED_NEW_POST_POLL_INTERVAL } from '@/foundation/config/constants';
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

interface SeeLatestPostsButtonProps {
  /** Older posts are in the list already, in milliseconds since 1970. */
  lastFetch: number;
  /** Tells how many posts there are since then. */
  countEndpoint: string;
  onPress: () => void;
}

/** Floats over a feed as soon as there are newer posts. */
export function SeeLatestPostsButton({
  lastFetch,
  countEndpoint,
  onPress,
}: SeeLatestPostsButtonProps) {
  const { data: count = 0 } = useQuery({
    queryKey: ['newsfeed', lastFetch],
    queryFn: async ({ signal }) => {
      const params = { from_timestamp: lastFetch };
      const reply = await serviceLocator.api.get<{ count?: number }>(countEndpoint, params, signal);
      return reply.count ?? 0;
    },
    refetchInterval: NEWSFEED_NEW_POST_POLL_INTERVAL,
    refetchOnWindowFocus: true,
  });
  const position = useSeeLatestStyle(count);
  if (count === 0) return null;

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
