import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { UserModel } from '@/models/entities/UserModel';

import {
  type Recommended,
  RecommendationList,
  type RecommendationListProps,
} from './RecommendationList';
import { useRecommendations } from './useRecommendations';

interface RecommendationProps extends Omit<RecommendationListProps, 'entities' | 'onTaken'> {
  /** Whose page the member is looking at. */
  channel?: UserModel;
  /** How many show at first. Two more do once the member has taken to one of them. */
  size?: number;
  /** It loads even while it does not show. */
  visible?: boolean;
}

/** Recommendations that load by themselves. Whoever the member takes to makes room for others. */
export const Recommendation = observer(function Recommendation({
  channel,
  size = 4,
  visible = true,
  ...listProps
}: RecommendationProps) {
  const entities = useRecommendations(listProps.type, listProps.location, channel);
  const [taken, setTaken] = useState<readonly Recommended[]>([]);
  const left = entities.filter((entity) => !taken.includes(entity));
  if (!visible || left.length === 0) return null;

  const take = (entity: Recommended) => {
    // Among channels a group stays, and shows whether it has let the member in.
    const makesRoom = listProps.type === 'group' || entity instanceof UserModel;
    if (makesRoom && left.length > size) setTaken([...taken, entity]);
  };
  return (
    <RecommendationList
      {...listProps}
      entities={left.slice(0, taken.length > 0 ? size + 2 : size)}
      onTaken={take}
    />
  );
});
