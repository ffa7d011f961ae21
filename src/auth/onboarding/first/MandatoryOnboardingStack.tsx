import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { useIgnoredBackButton } from '../../useIgnoredBackButton';
import { HashTagsScreen } from './HashTagsScreen';

const Stack = createNativeStackNavigator();

/** What a new member goes through before the app opens. */
export default function MandatoryOnboardingStack() {
  useIgnoredBackButton();
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen component={HashTagsScreen} name="OnboardingHashtag" />
    </Stack.Navigator>
  );
}
