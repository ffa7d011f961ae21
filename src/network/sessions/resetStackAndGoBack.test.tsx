import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';

import { NavigationService } from '@/foundation/navigation/NavigationService';
import { resetStackAndGoBack } from './resetStackAndGoBack';

test('leads from the screen on top to an app that was built anew', () => {
  jest.useFakeTimers();
  const navigation = new NavigationService({ onNavigatorStateChange: jest.fn() });
  expect(() => resetStackAndGoBack(navigation)).not.toThrow();

  const Stack = createStackNavigator();
  const Screen = () => null;
  render(
    <NavigationContainer ref={navigation.navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="App" component={Screen} />
        <Stack.Screen name="MultiUserScreen" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const oldApp = navigation.getCurrentState()?.key;
  act(() => navigation.navigate('MultiUserScreen'));

  act(() => resetStackAndGoBack(navigation));
  expect(navigation.getCurrentState()?.name).toBe('MultiUserScreen');
  act(() => jest.advanceTimersByTime(1000));
  const newApp = navigation.getCurrentState();
  expect(newApp?.name).toBe('App');
  expect(newApp?.key).not.toBe(oldApp);
});
