/*
 * Runs the device list against a sandbox server. It checks that a row goes away once its session
 * has ended there, even if the answer was lost, and that a refusal is told exactly once.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';

import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import DeviceScreen from './DeviceScreen';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

test('a device is signed out, and stays in the list only if the server has refused', async () => {
  const { guid } = sandbox.state.members.lookUp('ada')!;
  // Read before two more sessions are issued, so this is the member's own one, which has to be the
  // last left.
  const [own] = sandbox.tokens.sessionsOf(guid);
  sandbox.tokens.issue(guid);
  sandbox.tokens.issue(guid);
  const path = 'api/v3/sessions/common-sessions/session';
  render(<DeviceScreen />, { wrapper: InScreen });

  const getButtons = () => screen.getAllByRole('button', { name: /^Revoke/ });
  const revokeLast = () => fireEvent.press(getButtons().at(-1)!);
  await waitFor(getButtons);
  sandbox.faults.add({ path, status: 500, times: 1 });
  revokeLast();
  await waitFor(() => expect(toasts).toHaveLength(1));
  expect(getButtons()).toHaveLength(3);
  // Waits until the next press no longer counts as part of a double tap.
  await act(() => delay(DOUBLE_TAP));

  // The deletion happens but its answer is lost, so the screen has to find out from the list, and
  // no second toast may appear.
  sandbox.faults.add({ path, loseAnswer: true, times: 1 });
  for (const left of [2, 1]) {
    revokeLast();
    // A matcher would write out all the buttons at each try, which takes seconds.
    await waitFor(() => expect(getButtons().length === left).toBe(true));
  }
  expect(toasts).toHaveLength(1);
  expect(sandbox.tokens.sessionsOf(guid)).toEqual([expect.objectContaining({ id: own!.id })]);
});

test('who has to confirm their address first is told nothing else besides', async () => {
  const path = 'api/v3/sessions/common-sessions/session';
  sandbox.faults.add({ path, status: 403, body: { must_verify: true }, times: 1 });
  render(<DeviceScreen />, { wrapper: InScreen });
  const button = await screen.findByRole('button', { name: /^Revoke/ });
  fireEvent.press(button);
  // Waiting for busy first matters, since a check for "not busy" alone could pass before the
  // request has begun.
  await waitFor(() => expect(button).toBeBusy());
  await waitFor(() => expect(button).not.toBeBusy());
  expect(toasts).toEqual(['Please confirm your email address.']);
});
