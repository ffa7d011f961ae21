import { useQuery } from '@tanstack/react-query';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { fetchPlayback, type Playback } from './fetchPlayback';

/** How often to look whether a stream has begun, in milliseconds. */
const POLL_INTERVAL = 20_000;

/** How a stream can be played: looked up again and again while `enabled`. For observers. */
export function usePlayback(id: string, enabled: boolean): Playback | undefined {
  const apiKey = serviceLocator.config.getSettings()?.livepeer_api_key;
  const { data } = useQuery({
    queryKey: ['playback', id, apiKey],
    queryFn: () => fetchPlayback(id, apiKey!),
    enabled: enabled && Boolean(apiKey),
    refetchInterval: POLL_INTERVAL,
  });
  return data;
}
