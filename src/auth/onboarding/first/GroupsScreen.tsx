import { useMemo } from 'react';

import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';
import { useApiQuery } from '@/network/rest/useApiQuery';
import { finishOnboarding } from './finishOnboarding';
import { OptionalStep } from './OptionalStep';

const GroupRow = withErrorBoundary(GroupListItem);

/** Offers a new member groups to join. */
export function GroupsScreen() {
  const { data, isLoading } = useApiQuery<{ suggestions: { entity: EntityRecord }[] }>(
    ['suggestedgroups'],
    'api/v2/suggestions/group',
    { limit: 12, offset: 0 },
  );
  const groups = useMemo(
    () => GroupModel.createMany(data?.suggestions.map(({ entity }) => entity)),
    [data],
  );
  return (
    <OptionalStep
      description="Find the people who share your interests."
      isLoading={isLoading}
      onContinue={finishOnboarding}
      title="Join a group"
    >
      {groups.map((group) => (
        <GroupRow key={group.guid} group={group} noNavigate />
      ))}
    </OptionalStep>
  );
}
