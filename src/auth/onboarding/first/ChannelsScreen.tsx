/*
 * Draws an optional step with a row for each recommended channel. `useSuggested` is given
 * `fetchChannels` and returns the models along with a `status`, which is drawn above the rows.
 * Continue and Skip share one handler and both lead to the groups step, whatever was done with the
 * rows.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';

import { ChannelRecommendationItem } from '@/kit/channels/ChannelRecommendationItem';
import { UserModel } from '@/models/entities/UserModel';
import { fetchSuggested, useSuggested } from '../useSuggested';
import type { StepParams } from './MandatoryOnboardingStack';
import { OptionalStep } from './OptionalStep';

/** Offers a new member channels to follow. */
export function ChannelsScreen({
  navigation,
}: NativeStackScreenProps<StepParams, 'OnboardingChannels'>) {
  // `fetchChannels` stands outside the component, so the hook gets the same function on every
  // render.
  const { models: channels, status } = useSuggested('suggestedchannels', fetchChannels);
  return (
    <OptionalStep
      description="You’ll see posts from people you subscribe to on your newsfeed."
      onContinue={() => navigation.navigate('OnboardingGroups')}
      title="Subscribe"
    >
      {status}
      {channels.map((channel) => (
        <ChannelRecommendationItem key={channel.guid} channel={channel} disableNavigation />
      ))}
    </OptionalStep>
  );
}

async function fetchChannels(): Promise<UserModel[]> {
  const params = { limit: 12, location: 'newsfeed' };
  return UserModel.createMany(await fetchSuggested('api/v3/recommendations', 'entities', params));
}
