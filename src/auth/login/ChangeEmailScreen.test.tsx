/*
 * Renders the screen for a signed-in member and has the server refuse the change of address.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import ChangeEmailScreen from './ChangeEmailScreen';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

test('whoever has to confirm their address first is told only that', async () => {
  renderOnStack(ChangeEmailScreen);
  const refusal = { status: 403, body: { must_verify: true } };
  // Only the first POST is refused. The GET that fills in the present address has the same path
  // and must still succeed.
  sandbox.faults.add({ path: 'api/v1/settings', method: 'POST', times: 1, ...refusal });
  fireEvent.changeText(screen.getByLabelText('New email address'), 'new@example.com');
  fireEvent.press(screen.getByText('Confirm'));
  // A second toast, from the screen's own error handling, would break this.
  await waitFor(() => expect(toasts).toHaveLength(1));
});
