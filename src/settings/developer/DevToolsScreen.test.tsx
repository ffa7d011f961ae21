/*
 * Covers the hidden switch of the developer mode, the input for another API address, and the push
 * buttons when there is no token. The real devMode service is used and shared by the tests, while
 * toasts are mocked so that their text can be checked.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { B1 } from '@/kit/typography/texts';
import '@/registerServices';
import { renderOnStack } from '../../../testing/renderOnStack';
import DevToolsScreen from './DevToolsScreen';
import { HiddenTap } from './HiddenTap';

jest.mock('@/foundation/toasts/showNotification');
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const devMode = serviceLocator.resolve('devMode');

test('the press after the given number switches the developer mode', () => {
  render(
    <HiddenTap count={3}>
      <B1>Settings</B1>
    </HiddenTap>,
  );
  // With a count of 3, presses 1 to 3 do nothing and press 4 switches the mode on. Counting then
  // starts again, so press 8 switches it off, which also leaves the shared service as it was.
  const states = Array.from({ length: 8 }, () => {
    fireEvent.press(screen.getByText('Settings'));
    return devMode.isActive;
  });
  expect(states).toEqual([false, false, false, true, true, true, true, false]);
});

test('another server is kept only if it is an address', async () => {
  renderOnStack(DevToolsScreen);
  expect(screen.getByText('Default')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Change'));
  // Several elements can carry this label; the last one is taken as the field.
  const input = (await screen.findAllByLabelText('API URL')).at(-1)!;
  fireEvent.changeText(input, 'ftp://test.example');
  fireEvent(input, 'submitEditing');
  expect(showNotification).toHaveBeenLastCalledWith('Invalid URL', 'danger', 3000);
  // The refused address left the field open, so it can be corrected and sent again.
  fireEvent.changeText(input, 'https://test.example');
  fireEvent(input, 'submitEditing');
  expect(screen.getByText('https://test.example/')).toBeOnTheScreen();
  // The address is kept in its normalised form, with a slash at the end.
  expect(devMode.getApiURL()).toBe('https://test.example/');
});

test('without an address of the device nothing can be sent to it', () => {
  renderOnStack(DevToolsScreen);
  expect(screen.getByRole('button', { name: 'Copy Token' })).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Send Note' })).toBeDisabled();
});
