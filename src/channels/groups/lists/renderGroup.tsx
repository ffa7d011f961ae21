/*
 * Draws one record of a list as a group row, with an error boundary around each row.
 */
import type { ListRenderItem } from '@shopify/flash-list';

import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import type { EntityRecord } from '@/models/entities/records';

/**
 * Wrapped once for the module: a component made during a render would be a new type and mount its
 * rows anew.
 */
const GroupRow = withErrorBoundary(GroupListItem);

export const renderGroup: ListRenderItem<EntityRecord> = ({ item }) => <GroupRow group={item} />;
