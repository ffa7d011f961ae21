/*
 * Reads through the API service under a key the caller picks, which has to vary with the path and
 * parameters.
 */
import { useQuery, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** A REST read that lives in the query cache. */
export function useApiQuery<Reply>(
  queryKey: QueryKey,
  path: string,
  params: object,
  method: 'get' | 'post' | 'put' = 'get',
  options?: Partial<UseQueryOptions<Reply>>,
) {
  // Spread last, `options` can replace even the key.
  return useQuery<Reply>({
    queryKey,
    queryFn: () => serviceLocator.api[method]<Reply>(path, params),
    ...options,
  });
}
