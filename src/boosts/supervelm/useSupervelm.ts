import type { EntityRecord } from '@/models/entities/records';
import { path } from '@/network/rest/path';
import { useApiFetch } from '@/network/rest/useApiFetch';
import { SupervelmRequestModel } from './SupervelmRequestModel';

const NOT_FOUND = new Error('Supervelm not found');

interface Answer {
  guid: string;
  supervelm?: SupervelmRequestModel;
}

/** The offer of that guid. Anybody can write one into a link, so only a number is asked for. */
export function useSupervelm(guid = '') {
  const isGuid = /^\d+$/.test(guid);
  const { result, loading, error, fetch } = useApiFetch<Answer, EntityRecord[]>(
    isGuid ? path`api/v3/supervelm/${guid}` : '',
    {
      skip: !isGuid,
      dataField: undefined,
      updateState: (records) => ({
        guid,
        supervelm: SupervelmRequestModel.createMany(records)[0],
      }),
    },
  );
  // A notification may lead from one offer to the next, on the same screen.
  const answer = result?.guid === guid ? result : undefined;
  const isMissing = !isGuid || (answer && !answer.supervelm);
  return {
    supervelm: answer?.supervelm,
    loading,
    error: error ?? (isMissing ? NOT_FOUND : null),
    retry: () => void fetch().catch(() => {}),
  };
}
