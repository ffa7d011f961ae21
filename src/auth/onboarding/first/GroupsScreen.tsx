/*
 * Draws an optional step with a row for each suggested group, fetched through `useSuggested`. No
 * step follows this one: Continue and Skip both call `finishOnboarding`.
 */
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { GroupModel } from '@/models/entities/GroupModel';
import { fetchSuggested, useSuggested } from '../useSuggested';
import { finishOnboarding } from './finishOnboarding';
import { OptionalStep } from './OptionalStep';

/**
 * Wrapped once, outside the component: wrapping during a render would make a new component type
 * each time and remount all the rows.
 */
const GroupRow = withErrorBoundary(GroupListItem);

/** Offers a new member groups to join. */
export function GroupsScreen() {
  const { models: groups, status } = useSuggested('suggestedgroups', fetchGroups);
  return (
    <OptionalStep
      description="Find the people who share your interests."
      onContinue={finishOnboarding}
      title="Join a group"
    >
      {status}
      {groups.map((group) => (
        <GroupRow key={group.guid} group={group} noNavigate />
      ))}
    </OptionalStep>
  );
}

async function fetchGroups(): Promise<GroupModel[]> {
  const params = { limit: 12, offset: 0 };
  return GroupModel.createMany(
    await fetchSuggested('api/v2/suggestions/group', 'suggestions', params),
  );
}
