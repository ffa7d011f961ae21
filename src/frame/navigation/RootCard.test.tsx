/*
 * Mounts a card in a real stack drawn by drawRootCard and checks two things it settles for its
 * content: whether a swipe may close it, and whether the content keeps clear of the status bar.
 * `open` builds the stack, scrollTo reports a scroll position, and takesSwipes reads the resulting
 * state from the gesture handler.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';

import { FitScrollView } from '@/kit/screens/FitScrollView';
import { Screen } from '@/kit/screens/Screen';
import '@/registerServices';
import { PHONE } from '../../../testing/InScreen';
import { MODAL_CARD, SWIPE_TO_CLOSE } from './cardOptions';
import { drawRootCard } from './RootCard';

// RootCard gives up the top edge only on iOS, so the modal case at the end depends on this.
jest.mock('@/foundation/config/constants', () => ({
  ...jest.requireActual<object>('@/foundation/config/constants'),
  IS_IOS: true,
}));

const Stack = createStackNavigator();
const Steps = createNativeStackNavigator();

/**
 * Starts with the card already above another screen, so there is something for a swipe to go back
 * to. The options are laid over those of MODAL_CARD.
 */
function open(content: ReactElement, options: StackNavigationOptions) {
  const navigation = createNavigationContainerRef<ParamListBase>();
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer
        ref={navigation}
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
  return navigation;
}

/**
 * The last handler in the tree belongs to the topmost card.
 */
const takesSwipes = () =>
  screen.UNSAFE_getAllByType(PanGestureHandler).at(-1)!.props.enabled as boolean;

const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByTestId('content'), { nativeEvent: { contentOffset: { y } } });

// Scrolling to 200 sets gestureEnabled to false in the card's own options. RootCard keeps the
// first value in state, so the way back to 0 is still reported and swipes return. A card that
// began without them gets no callback, and reaching the top must not switch them on.
test.each([
  ['closes by a swipe only while it is not scrolled down', SWIPE_TO_CLOSE, [true, false, true]],
  ['that no swipe closes stays so', {}, [false, false, false]],
])('a card %s', (_, options, expected) => {
  open(<FitScrollView testID="content" />, options);
  const found = [0, 200, 0].map((y) => {
    scrollTo(y);
    return takesSwipes();
  });
  expect(found).toEqual(expected);
});

// Each step has its own scroll position: the second is at its top and allows the swipe, while the
// first is still at 200 when it comes back into view.
test('a card with several steps closes by a swipe where the one in view is not scrolled down', () => {
  const navigation = open(
    <Steps.Navigator>
      <Steps.Screen name="First">{() => <FitScrollView testID="content" />}</Steps.Screen>
      <Steps.Screen name="Second">{() => <FitScrollView />}</Steps.Screen>
    </Steps.Navigator>,
    SWIPE_TO_CLOSE,
  );
  scrollTo(200);
  act(() => navigation.navigate('Second'));
  expect(takesSwipes()).toBe(true);
  // This goes back within the inner steps; the card itself stays open.
  act(() => navigation.goBack());
  expect(takesSwipes()).toBe(false);
});

// A modal card on iOS already begins below the status bar, so the top edge is taken from the safe
// area inside it. Keeping it would add the inset a second time.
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
