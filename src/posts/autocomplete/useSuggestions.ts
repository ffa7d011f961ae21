import { useEffect, useState } from 'react';

import type { ApiFetchOptions } from '@/network/rest/ApiFetchStore';
import { useApiFetch } from '@/network/rest/useApiFetch';

/** A pause in the typing, in milliseconds, after which the server is asked. */
const TYPING_PAUSE = 300;

/** What the server suggests for a text that is being typed. */
export function useSuggestions<Reply>(
  path: string,
  query: string,
  limit: number,
  options: Pick<ApiFetchOptions<Reply>, 'dataField' | 'map'>,
) {
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled(query), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [query]);
  return useApiFetch<Reply>(path, {
    ...options,
    params: { q: settled, limit, hydrate: 1 },
    persist: true,
    skip: settled === undefined,
  });
}
