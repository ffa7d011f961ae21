import { useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useRemade } from '@/kit/layout/useRemade';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord } from '@/models/entities/records';

import { withActivityContext } from '../contexts/ActivityContext';
import { withAnalyticsContext } from '../contexts/AnalyticsContext';
import { useFeedStore } from '../contexts/FeedStoreContext';
import { Post, type PostProps } from './Post';

export type { ActivityHandle } from './Post';

export interface ActivityProps extends Omit<PostProps, 'entity'> {
  entity: ActivityModel | EntityRecord;
}

const BEHAVIOUR = { quietDownvote: true };

/** What is clicked in a post counts for the post, and for the list that shows it. */
function usePostContexts({ entity }: PostProps) {
  const metadataService = useFeedStore()?.metadataService;
  return useMemo(() => {
    const analytics = serviceLocator.resolve('analytics');
    const context = analytics.buildEntityContext(entity);
    if (!metadataService) return context;
    const metadata = metadataService.getClientMetadata(entity);
    return [context, analytics.buildClientMetaContext(metadata)];
  }, [entity, metadataService]);
}

const PostInContexts = withAnalyticsContext<PostProps>(usePostContexts)(
  withActivityContext<PostProps>(() => BEHAVIOUR)(Post),
);

/** A post, as every list and screen shows it. */
export function Activity({ entity, ...postProps }: ActivityProps) {
  // One model for each record: a new one would forget the votes and what was revealed.
  const post = useRemade(() => ActivityModel.checkOrCreate(entity), [entity]);
  return <PostInContexts {...postProps} entity={post} />;
}
