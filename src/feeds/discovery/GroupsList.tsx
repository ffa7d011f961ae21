/*
 * Lists groups suggested to the member, with a message in place of an empty list. The rows are
 * turned into group models before they reach the row renderer.
 */
import type { ReactElement, Ref } from 'react';

import { IS_TENANT } from '@/foundation/config/constants';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { OffsetList, type OffsetListHandle } from '@/kit/lists/OffsetList';
import { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';

import { EmptyMessage } from './EmptyMessage';

/**
 * Chosen once, when the module loads. The endpoint and its `endpointData` belong together, so
 * change them as a pair.
 */
const source = IS_TENANT
  ? { fetchEndpoint: 'api/v3/multi-tenant/lists/group', endpointData: 'data' }
  : { fetchEndpoint: 'api/v2/suggestions/group', endpointData: 'suggestions' };

/**
 * Each row wraps its group in `entity`. `renderGroup` relies on getting the unwrapped model.
 */
const readGroups = (rows: { entity: EntityRecord }[]) =>
  rows.map(({ entity }) => GroupModel.checkOrCreate(entity));

interface GroupsListProps {
  /** Slides away while the list is scrolled down. */
  header?: ReactElement;
  ref?: Ref<OffsetListHandle>;
}

/** Groups that the member might want to join. */
export const GroupsList = ({ header, ref }: GroupsListProps) => (
  <OffsetList
    {...source}
    ref={ref}
    ListEmptyComponent={
      <EmptyMessage
        icon="group"
        subtitle="There are no groups to recommend for you yet. Check back later for personalized recommendations."
        title="Be a pioneer in group exploration"
      />
    }
    header={header}
    map={readGroups}
    offsetPagination
    renderItem={renderGroup}
    sticky={header !== undefined}
  />
);

/**
 * Kept outside the component so that it stays the same function from one render to the next.
 */
const renderGroup = ({ item }: { item: GroupModel }) => <GroupListItem group={item} />;
