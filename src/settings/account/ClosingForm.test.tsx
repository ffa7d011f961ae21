/*
 * Takes both ways of closing an account through the same steps: the warning, the password, the
 * last question and the call on the auth service. Navigation, the alert and the service method are
 * spies, so the test itself acts as the password screen and as the buttons of the alert.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Alert } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { NetworkConfig } from '@/network/config/NetworkConfig';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import DeactivateChannelScreen from './DeactivateChannelScreen';
import DeleteChannelScreen from './DeleteChannelScreen';

const DISCLAIMER = 'Your books go back to the library.';

sandboxFor();
beforeEach(() => signIn('ada'));

// A row holds the verb on the button, the screen, the auth method it must call, its built-in
// warning, and the exact arguments of that call.
test.each([
  ['Deactivate', DeactivateChannelScreen, 'disable', /reserved in case you return to Velms/, []],
  ['Delete', DeleteChannelScreen, 'delete', /not reversible/, ['typed']],
] as const)(
  '%s: warns, and goes on only after a yes',
  async (verb, Screen, call, warning, told) => {
    const close = jest.spyOn(serviceLocator.resolve('auth'), call).mockResolvedValue();
    const alert = jest.spyOn(Alert, 'alert').mockImplementation();
    const config = jest.spyOn(serviceLocator.config, 'getSettings');
    const navigate = jest.fn();
    const Tested = Screen as ComponentType<{ navigation: object }>;
    const show = (disclaimer: string) => {
      const tenant = {
        delete_account_disclaimer: disclaimer,
        disable_account_disclaimer: disclaimer,
      };
      config.mockReturnValue({ tenant } as NetworkConfig);
      render(<Tested navigation={{ navigate }} />, { wrapper: InScreen });
    };
    show(DISCLAIMER);
    screen.getByText(DISCLAIMER);
    expect(screen.queryByText(warning)).toBeNull();
    screen.unmount();

    // An empty disclaimer counts as none, so the built-in warning has to appear.
    show('');
    screen.getByText(warning);
    await act(async () => fireEvent.press(screen.getByText(`${verb} my account`)));
    // Plays a confirmed password by calling the callback that was handed to the password screen.
    navigate.mock.lastCall![1].onConfirm('typed');
    const [yes, no] = alert.mock.lastCall![2]!;
    expect([yes!.text, no!.text]).toEqual(['Yes', 'No']);
    no!.onPress?.();
    expect(close).not.toHaveBeenCalled();
    yes!.onPress?.();
    expect(close.mock.calls).toEqual([told]);

    // A notification may let another account take over while the question is open.
    await act(() => signIn('hana'));
    // This is the same "yes" as before, now pressed under another member, so the count has to stay
    // at one.
    yes!.onPress?.();
    expect(close).toHaveBeenCalledTimes(1);
  },
);
