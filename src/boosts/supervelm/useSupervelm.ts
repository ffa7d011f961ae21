import { path } from '@/network/rest/path';
import { useApiFetch } from '@/network/rest/useApiFetch';
import { SupervelmRequestModel } from './SupervelmRequestModel';

const NOT_FOUND = new Error('Supervelm not found');

/** The offer of that guid. Anybody can write one into a link, so only a number is asked for. */
export function useSupervelm(guid = '') {
  const isGuid = /^\d+$/.test(guid);
  const store = useApiFetch<SupervelmRequestModel[]>(isGuid ? path`api/v3/supervelm/${guid}` : '', {
    skip: !isGuid,
    dataField: undefined,
    map: (records) => SupervelmRequestModel.createMany(records),
  });
  const { result: [supervelm] = [], loading, loaded } = store;
  const isMissing = !supervelm && (loaded || !isGuid);
  return {
    supervelm,
    loading,
    error: store.error ?? (isMissing ? NOT_FOUND : null),
    retry: () => void store.fetch().catch(() => {}),
  };
}
