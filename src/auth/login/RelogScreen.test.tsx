/*
 * Lets a session expire, opens the screen that asks for the login again and checks the ways it can
 * end. Signing in, by the form or elsewhere, must close it and call onLogin; closing it by hand
 * must call onCancel. Both callbacks are shared by the tests, so their calls are cleared before
 * each rendering.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import RelogScreen from './RelogScreen';

const sandbox = sandboxFor('ada');
const onLogin = jest.fn();
const onCancel = jest.fn();

async function openExpired() {
  sandbox.faults.endSessions();
  // The app learns that its session has ended from a request that is refused. The refusal itself
  // is expected and dropped.
  await serviceLocator.api.get('api/v1/settings').catch(() => {});
  expect(serviceLocator.session.sessionExpired).toBe(true);
  jest.clearAllMocks();
  return renderOnStack(RelogScreen, { onLogin, onCancel });
}

test.each<[string, () => unknown]>([
  [
    'the password is given',
    () => {
      fireEvent.changeText(screen.getByTestId('userPasswordInput'), SAMPLE_PASSWORD);
      fireEvent.press(screen.getByTestId('loginButton'));
    },
  ],
  [
    'a new password has signed in',
    () => serviceLocator.resolve('auth').login('ada', SAMPLE_PASSWORD),
  ],
])('it closes and goes on once %s', async (_, signInAgain) => {
  const { session } = serviceLocator;
  const { getScreen } = await openExpired();
  // Set beforehand to show that the screen deals with it after the login, as the last check reads
  // it as false.
  session.setRecoveryCodeUsed(true);
  await act(async () => void (await signInAgain()));
  await waitFor(() => expect(getScreen()).toBe('Second'));
  expect(onLogin).toHaveBeenCalledTimes(1);
  expect(onCancel).not.toHaveBeenCalled();
  // They are told now, and not who uses the app next.
  expect(session.recoveryCodeUsed).toBe(false);
});

test('closing it gives the account up', async () => {
  const { getScreen } = await openExpired();
  // Checked inside the callback, because the order matters: the screen has to be gone by the time
  // onCancel runs.
  onCancel.mockImplementation(() => expect(getScreen()).toBe('Second'));
  fireEvent.press(screen.getByLabelText('Close'));
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(onLogin).not.toHaveBeenCalled();
});
