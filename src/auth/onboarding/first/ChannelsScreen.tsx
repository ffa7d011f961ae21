import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMemo } from 'react';

import { ChannelRecommendationItem } from '@/kit/channels/ChannelRecommendationItem';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { useApiQuery } from '@/network/rest/useApiQuery';
import type { StepParams } from './MandatoryOnboardingStack';
import { OptionalStep } from './OptionalStep';

/** Offers a new member channels to follow. */
export function ChannelsScreen({
  navigation,
}: NativeStackScreenProps<StepParams, 'OnboardingChannels'>) {
  const { data, isLoading } = useApiQuery<{ entities: { entity: EntityRecord }[] }>(
    ['suggestedchannels'],
    'api/v3/recommendations',
    { limit: 12, location: 'newsfeed' },
  );
  const channels = useMemo(
    () => UserModel.createMany(data?.entities.map(({ entity }) => entity)),
    [data],
  );
  return (
    <OptionalStep
      description="You’ll see posts from people you subscribe to on your newsfeed."
      isLoading={isLoading}
      onContinue={() => navigation.navigate('OnboardingGroups')}
      title="Subscribe"
    >
      {channels.map((channel) => (
        <ChannelRecommendationItem key={channel.guid} channel={channel} disableNavigation />
      ))}
    </OptionalStep>
  );
}
