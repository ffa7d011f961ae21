/*
 * Checks that saving the edit form keeps a text that was changed on the server while the form was
 * open. One field is typed in, another is changed on the sandbox's side, and the refreshed store
 * has to feed the untouched field into what is saved.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { RouteParams } from '@/frame/navigation/routes';
import { PHONE } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createChannelStore } from '../profile/createChannelStore';
import ChannelEditScreen from './ChannelEditScreen';

const Stack = createNativeStackNavigator<RouteParams>();
const sandbox = sandboxFor('ada');

// No link leads here, and there is no screen to go back to.
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test('what the member has written elsewhere is not undone', async () => {
  const ada = sandbox.state.members.lookUp('ada')!;
  const store = createChannelStore();
  // The screen renders nothing until the store has a channel, so the load comes before the render.
  await store.initialLoad({ username: 'ada' });
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            component={ChannelEditScreen}
            initialParams={{ store }}
            name="ChannelEdit"
          />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  fireEvent.changeText(screen.getByLabelText('Location'), 'Oslo');

  // Set straight on the sandbox's record, so the form still has the old text until the update
  // below.
  ada.briefdescription = 'Written in the browser';
  await act(() => store.updateFromRemote('me'));
  expect(screen.getByLabelText('Location')).toHaveDisplayValue('Oslo');
  fireEvent.press(screen.getByText('Save'));
  expect(screen.getByRole('button', { name: 'Save' })).toBeBusy();
  await waitFor(() => expect(ada.city).toBe('Oslo'));
  // The save sends the whole draft, so an old text in it would show up here.
  expect(ada.briefdescription).toBe('Written in the browser');
});
