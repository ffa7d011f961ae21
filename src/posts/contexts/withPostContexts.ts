import { type ComponentType, useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { withActivityContext } from './ActivityContext';
import { withAnalyticsContext } from './AnalyticsContext';
import { useFeedStore } from './FeedStoreContext';

interface PostProps {
  entity: ActivityModel;
}

const BEHAVIOUR = { quietDownvote: true };

/** What is clicked in a post counts for the post, and for the list that shows it. */
function useOwnContexts({ entity }: PostProps) {
  const metadataService = useFeedStore()?.metadataService;
  return useMemo(() => {
    const analytics = serviceLocator.resolve('analytics');
    const context = analytics.buildEntityContext(entity);
    if (!metadataService) return context;
    const metadata = metadataService.getClientMetadata(entity);
    return [context, analytics.buildClientMetaContext(metadata)];
  }, [entity, metadataService]);
}

/** Gives a post, or what stands for it, the contexts that its buttons go by. */
export function withPostContexts<Props extends PostProps>(
  Component: ComponentType<Props>,
): ComponentType<Props> {
  return withAnalyticsContext<Props>(useOwnContexts)(
    withActivityContext<Props>(() => BEHAVIOUR)(Component),
  );
}
