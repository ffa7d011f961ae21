import { useRemade } from '@/kit/layout/useRemade';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord } from '@/models/entities/records';

import { withPostContexts } from '../contexts/withPostContexts';
import { Post, type PostProps } from './Post';

export type { ActivityHandle } from './Post';

export interface ActivityProps extends Omit<PostProps, 'entity'> {
  entity: ActivityModel | EntityRecord;
}

const PostInContexts = withPostContexts(Post);

/** A post, as every list and screen shows it. */
export function Activity({ entity, ...postProps }: ActivityProps) {
  // One model for each record: a new one would forget the votes and what was revealed.
  const post = useRemade(() => ActivityModel.checkOrCreate(entity), [entity]);
  return <PostInContexts {...postProps} entity={post} />;
}
