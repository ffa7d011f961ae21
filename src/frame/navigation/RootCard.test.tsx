import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { FitScrollView } from '@/kit/screens/FitScrollView';
import { PHONE } from '../../../testing/InScreen';
import { MODAL_CARD, SWIPE_TO_CLOSE } from './cardOptions';
import { drawRootCard } from './RootCard';

const Stack = createStackNavigator();

test.each([
  ['closes by a swipe only while it is not scrolled down', SWIPE_TO_CLOSE, [true, false, true]],
  ['that no swipe closes stays so', {}, [false, false, false]],
])('a card %s', (_, options, expected) => {
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer
        initialState={{ index: 1, routes: [{ name: 'Below' }, { name: 'Card' }] }}
      >
        <Stack.Navigator screenLayout={drawRootCard} screenOptions={MODAL_CARD}>
          <Stack.Screen name="Below">{() => null}</Stack.Screen>
          <Stack.Screen name="Card" options={options}>
            {() => <FitScrollView testID="content" />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  const takesSwipes = [0, 200, 0].map((y) => {
    fireEvent.scroll(screen.getByTestId('content'), { nativeEvent: { contentOffset: { y } } });
    return screen.UNSAFE_getAllByType(PanGestureHandler).at(-1)!.props.enabled as boolean;
  });
  expect(takesSwipes).toEqual(expected);
});
