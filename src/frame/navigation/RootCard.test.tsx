import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';

import { FitScrollView } from '@/kit/screens/FitScrollView';
import { Screen } from '@/kit/screens/Screen';
import '@/registerServices';
import { PHONE } from '../../../testing/InScreen';
import { MODAL_CARD, SWIPE_TO_CLOSE } from './cardOptions';
import { drawRootCard } from './RootCard';

jest.mock('@/foundation/config/constants', () => ({
  ...jest.requireActual<object>('@/foundation/config/constants'),
  IS_IOS: true,
}));

const Stack = createStackNavigator();

function open(content: ReactElement, options: StackNavigationOptions) {
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer
        initialState={{ index: 1, routes: [{ name: 'Below' }, { name: 'Card' }] }}
      >
        <Stack.Navigator screenLayout={drawRootCard} screenOptions={MODAL_CARD}>
          <Stack.Screen name="Below">{() => null}</Stack.Screen>
          <Stack.Screen name="Card" options={options}>
            {() => content}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
}

test.each([
  ['closes by a swipe only while it is not scrolled down', SWIPE_TO_CLOSE, [true, false, true]],
  ['that no swipe closes stays so', {}, [false, false, false]],
])('a card %s', (_, options, expected) => {
  open(<FitScrollView testID="content" />, options);
  const takesSwipes = [0, 200, 0].map((y) => {
    fireEvent.scroll(screen.getByTestId('content'), { nativeEvent: { contentOffset: { y } } });
    return screen.UNSAFE_getAllByType(PanGestureHandler).at(-1)!.props.enabled as boolean;
  });
  expect(takesSwipes).toEqual(expected);
});

test.each([
  ['that covers the screen keeps clear of the status bar', {}, true],
  [
    'that begins below the status bar leaves no second gap for it',
    { presentation: 'modal' },
    false,
  ],
] as const)('a card %s', (_, options, expected) => {
  open(<Screen safe />, options);
  const edges = screen.UNSAFE_getByType(SafeAreaView).props.edges as string[];
  expect(edges.includes('top')).toBe(expected);
});
