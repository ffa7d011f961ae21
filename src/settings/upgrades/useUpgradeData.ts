import { useMemo } from 'react';

import { useUpgradePageQuery } from '@/network/cms/generated';
import { parseData } from './parseData';

/** The offers of the network by their card; none until they are there. */
export function useUpgradeData() {
  const { data, isLoading, error, refetch } = useUpgradePageQuery();
  const options = useMemo(() => {
    const rows = data?.upgradePages?.data.flatMap(({ attributes }) => attributes ?? []);
    return parseData(rows ?? []);
  }, [data]);
  return { options, isLoading, error, refetch };
}
