/*
 * Runs one search request of at most three results, for channels or for groups, and turns the
 * publishers in the reply into models. React Query applies `readPublishers` to the reply, so the
 * caller of the hook gets models instead of raw edges.
 */
import type { GroupModel } from '@/models/entities/GroupModel';
import type { UserModel } from '@/models/entities/UserModel';
import {
  type FetchSearchQuery,
  SearchFilterEnum,
  SearchMediaTypeEnum,
  useFetchSearchQuery,
} from '@/network/graphql/generated';

import { createPublisher, readRecords, type RecordNode } from '../lists/mapModels';

const FRESH_TIME = 3000;
/**
 * One shared array keeps the identity of the result from render to render while there is no data.
 */
const NONE: never[] = [];

/** The first few channels or groups that a text finds; none while they load. */
export function useSearchQuery(
  type: 'channel' | 'group',
  query: string,
): readonly (UserModel | GroupModel)[] {
  const filter = type === 'channel' ? SearchFilterEnum.User : SearchFilterEnum.Group;
  const { data = NONE } = useFetchSearchQuery(
    { query, filter, mediaType: SearchMediaTypeEnum.All, limit: 3 },
    { staleTime: FRESH_TIME, select: readPublishers },
  );
  return data;
}

/**
 * Stands outside the hook to stay the same function: React Query runs an inline `select` again at
 * each render.
 */
const readPublishers = ({ search }: FetchSearchQuery) =>
  readRecords(
    search.edges.map(({ node }): RecordNode => node),
    'publisher',
    createPublisher,
  );
