import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';
import { Alert } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { authScreens } from '@/auth/screens';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { NavigationService } from '@/foundation/navigation/NavigationService';
import { registerScreens } from '@/frame/navigation/screens';
import { ScreenStack } from '@/frame/navigation/ScreenStack';
import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { reportException } from '@/platform/crashReporter';
import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import { PHONE } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { settingsScreens } from '../screens';

const mockTold: unknown[] = [];

// Before anything is taken out of the events.
jest.mock('@/platform/productAnalytics', () => ({
  startAnalytics: () => async (act: (client: object) => unknown) =>
    act(
      new Proxy(
        {},
        {
          get:
            (_, name) =>
            (...told: unknown[]) =>
              mockTold.push([name, told]),
        },
      ),
    ),
}));

const NEW_PASSWORD = 'Changed1!';
const CODE = '123456';

const sandbox = sandboxFor('ada');
const { register, resolveLazy } = serviceLocator;
register('navigation', () => new NavigationService(resolveLazy('analytics')));

const printed = (['debug', 'error', 'info', 'log', 'warn'] as const).map((level) =>
  jest.spyOn(console, level).mockImplementation(),
);

/** Whatever can leave the phone, or show what was done on it. */
const traces: string[] = [];

function openSettings() {
  const { navigation } = serviceLocator;
  const write = (what: unknown) => traces.push(JSON.stringify(what) ?? '');
  registerScreens({ ...settingsScreens, ...authScreens });
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer
        ref={navigation.navigationRef}
        onStateChange={(state) => {
          write(state);
          navigation.onStateChange();
        }}
      >
        <ScreenStack
          headerShown
          routes={{
            Resources: {},
            SettingsEmail: {},
            SettingsPassword: {},
            TwoFactorAuthSettingsScreen: {},
            VerifyAuthAppScreen: {},
            RecoveryCodesScreen: {},
            DisableTFA: {},
            DeleteChannel: {},
            PasswordConfirmation: {},
            TwoFactorConfirmation: {},
            MultiUserScreen: {},
          }}
        />
      </NavigationContainer>
    </SafeAreaProvider>,
  );
}

const press = async (text: string) => {
  fireEvent.press((await screen.findAllByText(text)).at(-1)!);
  await act(() => delay(DOUBLE_TAP));
};
const type = async (field: string, text: string) =>
  fireEvent.changeText(await screen.findByTestId(field), text);
const confirmPassword = async () => {
  await type('confirmPasswordInput', SAMPLE_PASSWORD);
  await press('Continue');
};
/** Each request of the kind fails once, in a way that is worth a report. */
const fail = (method: string, path: string) =>
  sandbox.faults.add({ method, path, status: 500, times: 1 });

test('no password, code or secret shows in a route, an event, a log or a report', async () => {
  const { navigation } = serviceLocator;
  const ada = sandbox.state.members.lookUp('ada')!;
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  openSettings();

  await act(async () => navigation.push('SettingsEmail'));
  for (const email of ['first@example.com', 'second@example.com']) {
    if (email.startsWith('first')) fail('POST', 'api/v1/settings');
    await type('emailScreenInput', email);
    await press('Save');
    await confirmPassword();
  }
  expect(alert).toHaveBeenCalledTimes(1);
  fireEvent.changeText(await screen.findByLabelText('Verification Code'), CODE);
  await waitFor(() =>
    expect(ada).toMatchObject({ email: 'second@example.com', email_confirmed: true }),
  );

  await act(async () => navigation.push('TwoFactorAuthSettingsScreen'));
  await press('App');
  await confirmPassword();
  const codeLabel = 'Enter the six-digit code from the application';
  fail('POST', 'api/v3/security/totp/new');
  for (const attempts of [1, 2]) {
    fireEvent.changeText(await screen.findByLabelText(codeLabel), CODE);
    await press('Continue');
    expect(attempts === 2).toBe(Boolean(ada.totp));
  }
  const recoveryCode = ada.totp!.recovery_code;
  await screen.findByText(recoveryCode);
  await press('Continue');
  await press('Disable 2FA');
  await confirmPassword();
  fail('DELETE', 'api/v3/security/totp');
  for (const attempts of [1, 2]) {
    fireEvent.changeText(await screen.findByLabelText(codeLabel), CODE);
    await press('Yes, Disable 2FA');
    expect(attempts === 1).toBe(Boolean(ada.totp));
  }

  await act(async () => navigation.push('DeleteChannel'));
  await press('Delete my account');
  await confirmPassword();
  fail('POST', 'api/v2/settings/delete');
  await act(async () => alert.mock.lastCall?.[2]?.[0]?.onPress?.());

  await act(async () => navigation.push('SettingsPassword'));
  fail('POST', 'api/v1/settings');
  for (let attempts = 0; attempts < 2; attempts++) {
    await type('currentPasswordInput', SAMPLE_PASSWORD);
    await type('newPasswordInput', NEW_PASSWORD);
    await type('confirmationPasswordPasswordInput', NEW_PASSWORD);
    await press('Save');
  }
  await waitFor(() => expect(ada.password).toBe(NEW_PASSWORD));

  const reports = jest.mocked(reportException).mock.calls;
  expect(reports.length).toBeGreaterThan(2);
  expect(mockTold.length).toBeGreaterThan(8);
  const told = [
    ...traces,
    JSON.stringify(mockTold),
    ...[...reports, ...printed.flatMap(({ mock }) => mock.calls)].flat().map(describeAll),
  ].join('\n');
  for (const secret of [SAMPLE_PASSWORD, NEW_PASSWORD, CODE, recoveryCode, 'JBSWY3DPEHPK3PXP']) {
    expect(told.includes(secret)).toBe(false);
  }
});

function describeAll(told: unknown): string {
  return told instanceof Error
    ? `${told.message} ${told.stack} ${JSON.stringify(Object.entries(told))}`
    : (JSON.stringify(told) ?? '');
}
