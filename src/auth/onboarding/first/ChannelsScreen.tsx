import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMemo } from 'react';
import { ScrollView } from 'react-native';

import { ChannelRecommendationItem } from '@/kit/channels/ChannelRecommendationItem';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import type { EntityRecord } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { useApiQuery } from '@/network/rest/useApiQuery';
import { ContinueButton } from './ContinueButton';
import type { StepParams } from './MandatoryOnboardingStack';
import { OnboardingHeader } from './OnboardingHeader';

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
  const proceed = () => navigation.navigate('OnboardingGroups');
  return (
    <Screen safe>
      <OnboardingHeader
        description="You’ll see posts from people you subscribe to on your newsfeed."
        onSkip={proceed}
        title="Subscribe"
      />
      <ScrollView>
        {isLoading && <CenteredLoading />}
        {channels.map((channel) => (
          <ChannelRecommendationItem key={channel.guid} channel={channel} disableNavigation />
        ))}
      </ScrollView>
      <ContinueButton onPress={proceed} />
    </Screen>
  );
}
