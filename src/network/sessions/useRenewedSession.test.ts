/*
 * Ends ada's session twice with the hook mounted: her own sign-in calls back, hana's does not. One
 * mock counts across both rounds, so the second must leave it at one.
 */
import { act, renderHook } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { useRenewedSession } from './useRenewedSession';

const sandbox = sandboxFor('ada');

test('calls back when the same member signs in again, and for nobody else', async () => {
  const { api, session } = serviceLocator;
  const onRenewed = jest.fn();
  const expire = async () => {
    sandbox.faults.endSessions();
    await expect(api.get('api/v1/settings')).rejects.toThrow();
    expect(session.sessionExpired).toBe(true);
  };
  renderHook(() => useRenewedSession(onRenewed));

  await expire();
  expect(onRenewed).not.toHaveBeenCalled();
  await act(() => serviceLocator.resolve('auth').login('ada', 'Sandbox1!'));
  expect(onRenewed).toHaveBeenCalledTimes(1);

  await expire();
  await act(() => signIn('hana'));
  // The active session is valid again, but it is hana's; the hook still watches ada's guid.
  expect(session.sessionExpired).toBe(false);
  expect(onRenewed).toHaveBeenCalledTimes(1);
});
