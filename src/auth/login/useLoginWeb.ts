import { IS_TENANT } from '@/foundation/config/constants';
import { useFetchOidcProvidersQuery } from '@/network/graphql/generated';

/** The web page where members of a tenant's network sign in, if the network has one. */
export function useLoginWeb() {
  const { data, isFetching, error, refetch } = useFetchOidcProvidersQuery(undefined, {
    enabled: IS_TENANT,
    retry: 15,
    retryDelay: 2000,
  });
  const provider = data?.oidcProviders[0];
  return {
    name: provider?.name,
    loginUrl: provider?.loginUrl,
    // Another try after a failure counts too, and takes its time.
    isLoading: isFetching && !data,
    error,
    refetch,
  };
}
