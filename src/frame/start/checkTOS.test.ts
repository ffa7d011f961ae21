/*
 * Checks when checkTOS opens the terms, with separate values for what the device knows and what
 * the server holds.
 */
import { renderHook } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { setNavigatorReady, useAppIsOpen } from '../navigation/readiness';
import { checkTOS } from './checkTOS';

const sandbox = sandboxFor('elif');

// The numbers are the acceptance known to the device, the one on the server, and the last change
// of the terms. In the third row 5 < 9 passes the first check, then reloading the member brings 9,
// and 9 < 9 asks nothing.
test.each([
  ['of terms that have changed since', 5, 5, 9, true],
  ['of terms that have not', 9, 9, 9, false],
  ['that the device has not heard of', 5, 9, 9, false],
  ['that was never recorded', 0, 0, 9, false],
  ['in a network without terms', 5, 5, 0, false],
])('an acceptance %s', async (_, known, accepted, changed, isAsked) => {
  const { config, session } = serviceLocator;
  Object.assign(session.getUser(), { last_accepted_tos: known });
  Object.assign(sandbox.state.members.lookUp('elif')!, { last_accepted_tos: accepted });
  sandbox.network.last_accepted_tos = changed;
  await config.update();

  screens.navigate.mockClear();
  // Not awaited yet, as it may be waiting for the app to open, which happens below.
  const asked = checkTOS();
  // The configuration may be there before the screens are.
  expect(screens.navigate).not.toHaveBeenCalled();
  setNavigatorReady();
  renderHook(useAppIsOpen);
  await asked;
  expect(screens.navigate.mock.calls).toEqual(isAsked ? [['TosScreen']] : []);
});
