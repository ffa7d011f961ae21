import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { UserModel } from '@/models/entities/UserModel';

import {
  type Recommended,
  RecommendationList,
  type RecommendationType,
} from './RecommendationList';

interface FeedRecommendationProps {
  type: RecommendationType;
  location: string;
  entities?: readonly Recommended[];
  /** How many show at first. Two more do once the member has taken to one of them. */
  size?: number;
}

/** The recommendations that a feed brings with it. */
export const FeedRecommendation = observer(function FeedRecommendation({
  type,
  location,
  entities = [],
  size = 4,
}: FeedRecommendationProps) {
  const [isGrown, setGrown] = useState(false);
  if (entities.length === 0) return null;

  const count = isGrown ? size + 2 : size;
  const shown = entities.length > count ? entities.slice(0, count).filter(isNew) : entities;
  return (
    <RecommendationList
      dismissalKey={`recommendation:${type}:${location}`}
      entities={shown}
      location={location}
      onTaken={() => setGrown(true)}
      // Feeds announce channels also where they bring groups alone, and more of those is what is wanted.
      type={entities.some((entity) => entity instanceof UserModel) ? type : 'group'}
    />
  );
});

const isNew = (entity: Recommended) =>
  !(entity instanceof UserModel ? entity.isSubscribed() : entity.isMember);
