import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';

const GroupRow = withErrorBoundary(GroupListItem);

/** The groups that the member is in, for an `OffsetList`. */
export const OWN_GROUPS = {
  fetchEndpoint: 'api/v1/groups/member',
  endpointData: 'groups',
  map: (records: EntityRecord[]) => GroupModel.createMany(records),
  renderItem: ({ item }: { item: GroupModel }) => <GroupRow group={item} />,
};

/** With these parameters it is the list of those that they own or moderate. */
export const MANAGED_GROUPS = { membership_level: 2, membership_level_gte: true };
