import { useMemo } from 'react';
import { ScrollView } from 'react-native';

import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { GroupModel } from '@/models/entities/GroupModel';
import type { EntityRecord } from '@/models/entities/records';
import { useApiQuery } from '@/network/rest/useApiQuery';
import { ContinueButton } from './ContinueButton';
import { finishOnboarding } from './finishOnboarding';
import { OnboardingHeader } from './OnboardingHeader';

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
    <Screen safe>
      <OnboardingHeader
        description="Find the people who share your interests."
        onSkip={finishOnboarding}
        title="Join a group"
      />
      <ScrollView>
        {isLoading && <CenteredLoading />}
        {groups.map((group) => (
          <GroupRow key={group.guid} group={group} noNavigate />
        ))}
      </ScrollView>
      <ContinueButton onPress={finishOnboarding} />
    </Screen>
  );
}
