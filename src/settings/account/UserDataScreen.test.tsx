/*
 * Checks the two actions on the member's data against a sandbox server. Opting out must show at
 * once and end up as the server holds it, and each outcome of the deletion must lead to its own
 * single toast.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import UserDataScreen from './UserDataScreen';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const { config } = serviceLocator;

// Keeps the failures provoked here out of the real log.
beforeEach(() => jest.spyOn(serviceLocator.log, 'exception').mockReturnValue());

const getBox = () => screen.getByRole('checkbox', { name: /^Opt-out/ });

test.each([
  { refused: [1], isOut: false, told: ['Sorry, it looks like there was an error.'] },
  { refused: [], isOut: true, told: ['Setting saved'] },
])('opting out is shown as the server holds it, with $refused refused', async (given) => {
  // The box reads its state from the configuration, which therefore has to be loaded first.
  await config.update();
  render(<UserDataScreen />, { wrapper: InScreen });
  expect(getBox()).not.toBeChecked();
  if (given.refused.length) {
    sandbox.faults.add({ path: 'api/v1/settings', status: 500, times: 1 });
  }
  fireEvent.press(getBox());
  // Checked before any answer has come, also in the row where the server will refuse.
  expect(getBox()).toBeChecked();
  await waitFor(() => expect(toasts).toEqual(given.told));
  expect(config.getSettings()?.posthog?.opt_out).toBe(given.isOut);
  // A fresh configuration from the server must agree with what the screen has settled on.
  await act(() => config.update());
  expect(getBox().props.accessibilityState?.checked).toBe(given.isOut);
});

// "Nothing to delete" comes with status 200 and the error in its body, so the status alone does
// not tell it from a success.
test.each([
  ['done', {}, 'Your data is queued for deletion. This may take up to 7 days.'],
  [
    'nothing to delete',
    { status: 200, body: { errors: [{ message: 'Not found' }] } },
    'We did not find any data for your user to delete.',
  ],
  ['broken', { status: 500 }, 'Sorry, it looks like there was an error.'],
  [
    'address not confirmed',
    { status: 403, body: { must_verify: true } },
    'Please confirm your email address.',
  ],
])('the deletion of the data says what came of it: %s', async (_, fault, told) => {
  render(<UserDataScreen />, { wrapper: InScreen });
  // The rule names the operation too, as the path does not say which one is meant.
  const rule = { path: 'api/graphql', operation: 'DeletePostHogPerson', times: 1 };
  if ('status' in fault) sandbox.faults.add({ ...rule, ...fault });
  fireEvent.press(screen.getByTestId('delete-data-btn'));
  await waitFor(() => expect(toasts).toEqual([told]));
});
