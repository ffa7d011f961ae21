import type { EntityRecord } from '@/models/entities/records';
import { useApiFetch } from '@/network/rest/useApiFetch';

import { MANAGED_GROUPS, OWN_GROUPS } from './ownGroups';

const SHOWN = 3;

const params = { limit: SHOWN, offset: 0, ...MANAGED_GROUPS };

/** A few of the groups that the member manages, for a component that is an observer. */
export function useGroupMemberships() {
  const store = useApiFetch<{ groups?: EntityRecord[] }>(OWN_GROUPS.fetchEndpoint, {
    params,
    // Otherwise one failure would hide them until the app is started again.
    loadOnFocus: true,
  });
  return { memberships: store.result?.groups?.slice(0, SHOWN), store };
}
