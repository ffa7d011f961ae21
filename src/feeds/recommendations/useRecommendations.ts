/*
 * Asks one of two endpoints, depending on the type, and turns the reply into models. The
 * parameters are fixed on the first render, so a later change of channel, location or recent
 * subscriptions does not alter them. The list is empty until there is a result.
 */
import { useState } from 'react';

import { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { getStores } from '@/models/stores/getStores';
import { ParamsArray } from '@/network/rest/buildUrl';
import { useApiFetch } from '@/network/rest/useApiFetch';

import type { Recommended, RecommendationType } from './RecommendationList';

const COUNT = 12;

interface Entry {
  entity_type?: string;
  entity?: EntityRecord | null;
}

/** Channels with groups among them, or groups alone. */
type Reply = { entities?: Entry[]; suggestions?: Entry[] };

/** What the network recommends to the member. For observers. */
export function useRecommendations(
  type: RecommendationType,
  location: string,
  channel?: UserModel,
): readonly Recommended[] {
  // A subscription to one of them must not put others in their place.
  const [params] = useState(() =>
    type === 'channel'
      ? {
          location,
          mostRecentSubscriptions: ParamsArray.from(getStores().recentSubscriptions.list()),
          currentChannelUserGuid: channel?.guid,
          limit: COUNT,
        }
      : { limit: COUNT, period: '1y', nsfw: [] },
  );
  const { result = [] } = useApiFetch<Recommended[], Reply>(
    type === 'channel' ? 'api/v3/recommendations' : 'api/v2/suggestions/group',
    { params, updateState },
  );
  return result;
}

/**
 * An empty `entities` still counts as an answer; `suggestions` is used only when `entities` is
 * null or absent.
 */
const updateState = ({ entities, suggestions }: Reply) =>
  (entities ?? suggestions ?? []).flatMap(createRecommended);

/**
 * Answers an array so that `flatMap` can drop an entry: one without an entity, or of a type other
 * than "user" and "group", adds nothing. An entry without a type is taken for a group.
 */
function createRecommended({ entity_type = 'group', entity }: Entry): Recommended[] {
  if (!entity) return [];
  if (entity_type === 'user') return [UserModel.create(entity)];
  return entity_type === 'group' ? [GroupModel.create(entity)] : [];
}
