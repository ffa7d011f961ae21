import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteParams } from '@/frame/navigation/routes';
import { GroupModel } from '@/models/entities/GroupModel';

/** The group that a route names. One that was handed over shows at once, and is brought up to date. */
export function useGroup({ guid, group }: RouteParams['GroupView']) {
  // All that a link can hand over is a text.
  const given = useMemo(
    () => (typeof group === 'object' ? GroupModel.checkOrCreate(group) : undefined),
    [group],
  );
  const id = guid || given?.guid || '';
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['group', id],
    queryFn: async () => {
      if (!given) return GroupModel.create(await serviceLocator.resolve('groups').loadEntity(id));
      await given.reload();
      return given;
    },
  });
  return { group: given ?? data ?? null, error, isFetching, refetch };
}
