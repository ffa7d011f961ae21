/*
 * Drives the phone screen from number to code and checks when onConfirm runs: once after a
 * confirmation, and not at all if the member has already left.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import PhoneValidationScreen from './PhoneValidationScreen';

const sandbox = sandboxFor();

/**
 * Returns right after the press on Confirm, without waiting for the answer, so a test can still
 * act in between.
 */
async function enterCode() {
  fireEvent.changeText(screen.getByLabelText('Phone Number'), '2015550123');
  fireEvent.press(screen.getByLabelText('Send Verification Code'));
  await screen.findByText('Verification code sent to +12015550123');
  fireEvent.changeText(screen.getByLabelText('Confirmation Code'), '123456');
  fireEvent.press(screen.getByLabelText('Confirm'));
}

test('a confirmed number closes the screen once, for whoever asked for it', async () => {
  // Returns the screen that is current at the time of the call. 'Second' therefore proves that
  // this screen had closed before onConfirm ran.
  const onConfirm = jest.fn(() => getScreen());
  const { getScreen } = renderOnStack(PhoneValidationScreen, { onConfirm });
  await enterCode();
  await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(1));
  expect(onConfirm).toHaveReturnedWith('Second');
  expect(getScreen()).toBe('Second');
  expect(serviceLocator.session.getUser().rewards).toBe(true);
});

test('whoever leaves before the answer goes on where they are', async () => {
  const onConfirm = jest.fn();
  const { getScreen } = renderOnStack(PhoneValidationScreen, { onConfirm });
  await enterCode();
  // Taken before closing, so the wait below ends only when a further request has arrived.
  const count = sandbox.requests.length;
  fireEvent.press(screen.getByLabelText('Close'));
  await waitFor(() => expect(sandbox.requests.length).toBeGreaterThan(count));
  // Leaves time for the answer to be handled; checked at once, the missing call would prove
  // little.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(onConfirm).not.toHaveBeenCalled();
  expect(getScreen()).toBe('Second');
});
