import { useQuery } from '@tanstack/react-query';

import { fetchRecording } from './fetchPlayback';

/** What was recorded of a stream that is over. */
export function useRecordedVideo(id: string, enabled = true) {
  return useQuery({
    queryKey: ['recordedVideo', id],
    queryFn: () => fetchRecording(id),
    enabled,
  });
}
