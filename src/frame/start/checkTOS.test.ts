import { renderHook } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { setNavigatorReady, useAppIsOpen } from '../navigation/readiness';
import { checkTOS } from './checkTOS';

const navigate = jest.fn();
const user = { last_accepted_tos: 0 };
const config = { last_accepted_tos: 0 };
const session = { userLoggedIn: true, switchingAccount: false, getUser: () => user };
serviceLocator.register('navigation', () => ({ navigate }) as never);
serviceLocator.register('session', () => session as never);
serviceLocator.register('config', () => ({ getSettings: () => config }) as never);

test.each([
  ['older than the terms', 5, 9, true],
  ['as new as the terms', 9, 9, false],
  ['never recorded', 0, 9, false],
  ['of a network without terms', 5, 0, false],
])('an acceptance %s', async (_, accepted, changed, isAsked) => {
  user.last_accepted_tos = accepted;
  config.last_accepted_tos = changed;
  navigate.mockClear();
  const asked = checkTOS();
  // The configuration may be there before the screens are.
  expect(navigate).not.toHaveBeenCalled();
  setNavigatorReady();
  renderHook(useAppIsOpen);
  await asked;
  expect(navigate.mock.calls).toEqual(isAsked ? [['TosScreen']] : []);
});
