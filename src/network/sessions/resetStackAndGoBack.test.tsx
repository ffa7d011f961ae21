/*
 * Runs the reset in a real stack navigator with fake timers and reads the result from the root
 * routes. The helper opens a screen, resets behind it and returns the key of the old app; the
 * tests then move the clock and compare names and keys. Names alone would not tell a rebuilt app
 * from the old one.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';

import { NavigationService } from '@/foundation/navigation/NavigationService';
import { resetStackAndGoBack } from './resetStackAndGoBack';

jest.useFakeTimers();

const Stack = createStackNavigator();
const Screen = () => null;

/** Moves to another account, from the list of accounts by default. */
function moveAccount(from: 'App' | 'MultiUserScreen' = 'MultiUserScreen') {
  const navigation = new NavigationService({ onNavigatorStateChange: jest.fn() });
  // Nothing is rendered yet, so there is no current screen and the call must simply return.
  expect(() => resetStackAndGoBack(navigation)).not.toThrow();
  render(
    <NavigationContainer ref={navigation.navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="App" component={Screen} />
        <Stack.Screen name="MultiUserScreen" component={Screen} />
        <Stack.Screen name="TosScreen" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const oldApp = navigation.getCurrentState()?.key;
  act(() => navigation.navigate(from));
  act(() => resetStackAndGoBack(navigation));
  // The screen is still on top right after the reset, since it is only popped 300 ms later.
  expect(navigation.getCurrentState()?.name).toBe(from);
  return { navigation, oldApp };
}

const getRoutes = ({ navigationRef }: NavigationService) =>
  navigationRef.getRootState()?.routes.map(({ name }) => name);

test('leads from the screen on top to an app that was built anew', () => {
  const { navigation, oldApp } = moveAccount();
  act(() => jest.advanceTimersByTime(1000));
  expect(getRoutes(navigation)).toEqual(['App']);
  expect(navigation.getCurrentState()?.key).not.toBe(oldApp);
});

test('where the app itself is in view, the new one takes its place at once', () => {
  const { navigation, oldApp } = moveAccount('App');
  expect(getRoutes(navigation)).toEqual(['App']);
  expect(navigation.getCurrentState()?.key).not.toBe(oldApp);
  // The pending step looks for the key of the old app, which the reset has replaced, so it finds
  // nothing to pop and the only screen stays.
  act(() => jest.advanceTimersByTime(1000));
  expect(getRoutes(navigation)).toEqual(['App']);
});

test('what has opened meanwhile stays, and what has closed is not closed again', () => {
  const { navigation } = moveAccount();
  act(() => navigation.navigate('TosScreen'));
  act(() => jest.advanceTimersByTime(1000));
  // The list of accounts was taken out from beneath the screen on top, because the pop names it by
  // key.
  expect(getRoutes(navigation)).toEqual(['App', 'TosScreen']);

  const { navigation: other } = moveAccount();
  // Closes the list before the 300 ms are over. The later step must not pop the screen opened in
  // its place.
  act(() => other.goBack());
  act(() => other.navigate('TosScreen'));
  act(() => jest.advanceTimersByTime(1000));
  expect(getRoutes(other)).toEqual(['App', 'TosScreen']);
});
