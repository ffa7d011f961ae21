import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Empty } from '@/kit/status/Empty';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import type { EntityRecord } from '@/models/entities/records';
import { fetchFeedPage } from '@/network/queries/fetchFeedPage';

interface Suggested<Model> {
  models: Model[];
  /** Stands in their place while there are none: still to come, none at all, or a failure to try again. */
  status?: ReactElement;
}

/** Channels or groups that the network suggests to a new member. */
export function useSuggested<Model>(
  name: string,
  fetchModels: () => Promise<Model[]>,
  placeholder = <CenteredLoading />,
): Suggested<Model> {
  const query = useQuery({ queryKey: [name], queryFn: fetchModels });
  const { data: models = [], isFetching, isError, refetch } = query;
  if (models.length > 0) return { models };
  if (isFetching) return { models, status: placeholder };
  if (!isError) return { models, status: <Empty /> };
  const message = serviceLocator.i18n.t('cantLoad');
  return { models, status: <ErrorLoading message={message} tryAgain={() => void refetch()} /> };
}

/** The records in a list of suggestions, each of which also says why it is there. */
export async function fetchSuggested(
  path: string,
  field: 'entities' | 'suggestions',
  params: object,
): Promise<EntityRecord[]> {
  const { rows } = await fetchFeedPage<{ entity?: EntityRecord }>(path, field, params);
  return rows.flatMap(({ entity }) => entity ?? []);
}
