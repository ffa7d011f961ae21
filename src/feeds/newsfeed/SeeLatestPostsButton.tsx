import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';

import { NEWSFEED_NEW_POST_POLL_INTERVAL } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';

import { SeeLatestPill, type SeeLatestPillProps } from '../lists/SeeLatestPill';

interface SeeLatestPostsButtonProps extends Pick<SeeLatestPillProps, 'listHeader'> {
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
  listHeader,
  onPress,
}: SeeLatestPostsButtonProps) {
  const { data: count = 0 } = useQuery({
    queryKey: ['newsfeed', lastFetch],
    queryFn: async ({ signal }) => {
      const params = { from_timestamp: lastFetch };
      const reply = await serviceLocator.api.get<{ count?: number }>(countEndpoint, params, signal);
      return reply.count ?? 0;
    },
    enabled: useIsFocused(),
    staleTime: NEWSFEED_NEW_POST_POLL_INTERVAL,
    refetchInterval: NEWSFEED_NEW_POST_POLL_INTERVAL,
    refetchOnWindowFocus: 'always',
  });
  return <SeeLatestPill count={count} listHeader={listHeader} onPress={onPress} />;
}
