import type { EntityRecord } from '@/models/entities/records';
import { path } from '@/network/rest/path';
import { useApiFetch } from '@/network/rest/useApiFetch';
import { BoostModel } from './BoostModel';

/** The boost of that guid. Anybody can write one into a link, so only a number is asked for. */
export function useSingleBoost(guid = '') {
  const isGuid = /^\d+$/.test(guid);
  const { result, loading, error, fetch } = useApiFetch<
    BoostModel | null,
    { boost?: EntityRecord }
  >(isGuid ? path`api/v3/boosts/${guid}` : '', {
    skip: !isGuid,
    updateState: ({ boost }) => (boost ? BoostModel.create(boost) : null),
  });
  return {
    isGuid,
    boost: result?.guid === guid ? result : undefined,
    loading,
    error,
    retry: () => void fetch().catch(() => {}),
  };
}
