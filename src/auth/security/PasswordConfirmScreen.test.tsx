/*
 * Drives the password gate through its rendered screen against a sandboxed server, and watches the
 * caller's callback, the requests sent and the screen in view. One test goes from a refused
 * password to an accepted one; the other leaves while the check is still running.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import PasswordConfirmScreen from './PasswordConfirmScreen';

const sandbox = sandboxFor();

const typePassword = (password: string) =>
  fireEvent.changeText(screen.getByTestId('confirmPasswordInput'), password);
const proceed = () => fireEvent.press(screen.getByText('Continue'));

test('a wrong password keeps the gate closed, and can be corrected', async () => {
  const onConfirm = jest.fn();
  const { getScreen } = renderOnStack(PasswordConfirmScreen, { onConfirm });
  typePassword('Wrong');
  proceed();
  await screen.findByText('Incorrect password');
  expect(screen.getByDisplayValue('Wrong')).toBeTruthy();

  // Confirmed twice, it opens once, for the caller's own screen.
  onConfirm.mockImplementation(() => expect(getScreen()).toBe('Second'));
  typePassword(SAMPLE_PASSWORD);
  proceed();
  proceed();
  await waitFor(() => expect(onConfirm).toHaveBeenCalledWith(SAMPLE_PASSWORD));
  // One check for the wrong password and one for the right one: the second press finds the store
  // busy and sends nothing.
  const checks = sandbox.requests.filter(({ path }) => path.endsWith('password/validate'));
  expect(checks).toHaveLength(2);
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(getScreen()).toBe('Second');
});

test('nothing is confirmed once the member has left', async () => {
  const onConfirm = jest.fn();
  const { navigation, getScreen } = renderOnStack(PasswordConfirmScreen, { onConfirm });
  typePassword(SAMPLE_PASSWORD);
  // Counted before the press, so that the wait below proves that the check did go out.
  const count = sandbox.requests.length;
  proceed();
  fireEvent.press(screen.getByLabelText('Go back'));
  await waitFor(() => expect(sandbox.requests).toHaveLength(count + 1));
  // Leaves time for the answer to arrive, since a callback that must not come cannot be waited
  // for.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(onConfirm).not.toHaveBeenCalled();
  expect(getScreen()).toBe('Second');
  // Still two routes: the late answer has not closed a further screen.
  expect(navigation.getRootState()?.routes).toHaveLength(2);
});
