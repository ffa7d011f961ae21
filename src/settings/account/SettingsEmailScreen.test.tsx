/*
 * Saves a new address against a server that refuses once, and checks that the member hears of it
 * in one way only: a toast for an unconfirmed address, an alert for other failures.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Alert } from 'react-native';

import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import SettingsEmailScreen from './SettingsEmailScreen';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

test.each([
  ['an address to confirm first', { status: 403, body: { must_verify: true } }, 1, 0],
  ['a failure', { status: 500 }, 0, 1],
])('%s is told once', async (_, fault, toastCount, alertCount) => {
  // The spy outlives a row, so its calls are cleared before they are counted again.
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  // Whoever is asked for the password knows it.
  const navigate = jest.fn((_screen: string, { onConfirm }: { onConfirm(): void }) => onConfirm());
  const setOptions = jest.fn();
  const props = { navigation: { navigate, setOptions } } as unknown;
  render(<SettingsEmailScreen {...(props as ComponentProps<typeof SettingsEmailScreen>)} />, {
    wrapper: InScreen,
  });
  fireEvent.changeText(await screen.findByTestId('emailScreenInput'), 'new@example.com');
  sandbox.faults.add({ path: 'api/v1/settings', method: 'POST', times: 1, ...fault });
  // The save button exists only in the header options, and the last ones set belong to the render
  // that knows the typed text.
  await act(async () => void setOptions.mock.lastCall[0].headerRight().props.onPress());
  // Waits for either kind of message, as the exact counts follow below.
  await waitFor(() => expect(toasts.length + alert.mock.calls.length).toBeGreaterThan(0));
  // It is there again once the change is over.
  await screen.findByTestId('emailScreenInput');
  expect(toasts).toHaveLength(toastCount);
  expect(alert).toHaveBeenCalledTimes(alertCount);
});
