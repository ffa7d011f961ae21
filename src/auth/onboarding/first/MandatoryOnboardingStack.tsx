/*
 * Holds the onboarding steps in a native stack of their own, with no headers and each step inside
 * its own error boundary. With no initial route named, the stack starts at the first screen
 * listed, the hashtags. The steps themselves navigate onwards or call `finishOnboarding`.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ErrorBoundaryScreen } from '@/kit/errors/ErrorBoundaryScreen';
import { useIgnoredBackButton } from '../../useIgnoredBackButton';
import { ChannelsScreen } from './ChannelsScreen';
import { GroupsScreen } from './GroupsScreen';
import { HashTagsScreen } from './HashTagsScreen';
import { SurveyScreen } from './SurveyScreen';

/**
 * No step takes parameters, so `navigate` needs only the name. A new step needs its name here as
 * well as a `Stack.Screen` below.
 */
export type StepParams = Record<
  'OnboardingHashtag' | 'OnboardingSurvey' | 'OnboardingChannels' | 'OnboardingGroups',
  undefined
>;

const Stack = createNativeStackNavigator<StepParams>();

/** What a new member goes through before the app opens. It is over as soon as one of the steps says so. */
export default function MandatoryOnboardingStack() {
  useIgnoredBackButton();
  return (
    <Stack.Navigator
      screenLayout={({ children, navigation, route }) => (
        <ErrorBoundaryScreen navigation={navigation} screenName={route.name}>
          {children}
        </ErrorBoundaryScreen>
      )}
      screenOptions={{ headerShown: false }}
    >
      <Stack.Screen component={HashTagsScreen} name="OnboardingHashtag" />
      <Stack.Screen component={SurveyScreen} name="OnboardingSurvey" />
      <Stack.Screen component={ChannelsScreen} name="OnboardingChannels" />
      <Stack.Screen component={GroupsScreen} name="OnboardingGroups" />
    </Stack.Navigator>
  );
}
