/*
 * Walks one member through changing the email, turning two-factor codes on and off, asking for
 * deletion and changing the password, all against the sandbox. Each of these is made to fail once,
 * so that the error paths write their reports too. Meanwhile navigation states, analytics calls,
 * console output and exception reports are collected. At the end they are joined with the path and
 * query of each request into one text, in which none of the secrets may occur.
 */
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
import { collectToasts } from '../../../testing/collectToasts';
import { PHONE } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { settingsScreens } from '../screens';

/**
 * The name has to begin with "mock": Jest lifts `jest.mock` above the imports and lets its factory
 * use only such outer variables. It is touched only when an event is sent, by which time it has
 * its value.
 */
const mockTold: unknown[] = [];

// Before anything is taken out of the events.
jest.mock('@/platform/productAnalytics', () => ({
  startAnalytics: () => async (act: (client: object) => unknown) =>
    act(
      new Proxy(
        {},
        {
          // Whatever method is called on the client, its name and arguments are kept:
          // `client.foo('a', 1)` adds `['foo', ['a', 1]]`. No list of the methods is needed that
          // way.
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
const toasts = collectToasts();
const { register, resolveLazy } = serviceLocator;
register('navigation', () => new NavigationService(resolveLazy('analytics')));

/**
 * Keeps the console quiet and records its calls, which are searched at the end.
 */
const printed = (['debug', 'error', 'info', 'log', 'warn'] as const).map((level) =>
  jest.spyOn(console, level).mockImplementation(),
);

/** Whatever can leave the phone, or show what was done on it. */
const traces: string[] = [];

function openSettings() {
  const { navigation } = serviceLocator;
  // `JSON.stringify` gives undefined for undefined, and the empty string keeps `traces` a list of
  // strings.
  const write = (what: unknown) => traces.push(JSON.stringify(what) ?? '');
  registerScreens({ ...settingsScreens, ...authScreens });
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer
        ref={navigation.navigationRef}
        onStateChange={(state) => {
          // The state holds the params of the routes on the stack, so a password handed to a
          // screen as a param would show up here.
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

/**
 * Takes the last match, since a screen further down the stack may hold the same text. The wait
 * lets `DOUBLE_TAP` pass, so that the next press counts as one of its own.
 */
const press = async (text: string) => {
  fireEvent.press((await screen.findAllByText(text)).at(-1)!);
  await act(() => delay(DOUBLE_TAP));
};
const type = async (field: string, text: string) =>
  fireEvent.changeText(await screen.findByTestId(field), text);
/**
 * Ends only when the input is gone, so that the next step does not act on a screen that is still
 * closing.
 */
const confirmPassword = async () => {
  await type('confirmPasswordInput', SAMPLE_PASSWORD);
  await press('Continue');
  await waitFor(() => expect(screen.queryByTestId('confirmPasswordInput')).toBeNull());
};
const submitCode = async (button: string) => {
  fireEvent.changeText(
    await screen.findByLabelText('Enter the six-digit code from the application'),
    CODE,
  );
  await press(button);
};
/** Does what fails in a way that is worth a report, until the member has been told. */
const failAt = async (method: string, path: string, change: () => Promise<void>) => {
  // One request fails and the fault is used up, so the same change goes through when it is
  // repeated.
  sandbox.faults.add({ method, path, status: 500, times: 1 });
  // Emptied first, so that the one toast awaited below can only come from this failure.
  toasts.length = 0;
  await change();
  await waitFor(() => expect(toasts).toHaveLength(1));
};

test('no password, code or secret shows in a route, an event, a log or a report', async () => {
  const { navigation } = serviceLocator;
  const ada = sandbox.state.members.lookUp('ada')!;
  // Titles of alerts count as toasts, so `failAt` notices a failure whichever way it is told. The
  // mock also keeps the buttons, which are pressed further down.
  const alert = jest.spyOn(Alert, 'alert').mockImplementation((title) => toasts.push(title));
  openSettings();

  await act(async () => navigation.push('SettingsEmail'));
  const changeEmail = async (email: string) => {
    await type('emailScreenInput', email);
    await press('Save');
    await confirmPassword();
  };
  await failAt('POST', 'api/v1/settings', () => changeEmail('first@example.com'));
  await changeEmail('second@example.com');
  fireEvent.changeText(await screen.findByLabelText('Verification Code'), CODE);
  await waitFor(() =>
    expect(ada).toMatchObject({ email: 'second@example.com', email_confirmed: true }),
  );

  await act(async () => navigation.push('TwoFactorAuthSettingsScreen'));
  await press('App');
  await confirmPassword();
  // After the failure the code is simply submitted again: the password was confirmed before and is
  // not asked for a second time.
  await failAt('POST', 'api/v3/security/totp/new', () => submitCode('Continue'));
  await submitCode('Continue');
  await screen.findByText('2. Recovery codes');
  // Read now, because `totp` is null once the codes are turned off, and the search at the end
  // still needs it.
  const recoveryCode = ada.totp!.recovery_code;
  await press('Continue');
  await press('Disable 2FA');
  await confirmPassword();
  await failAt('DELETE', 'api/v3/security/totp', () => submitCode('Yes, Disable 2FA'));
  await submitCode('Yes, Disable 2FA');
  await waitFor(() => expect(ada.totp).toBeNull());

  await act(async () => navigation.push('DeleteChannel'));
  await press('Delete my account');
  await confirmPassword();
  // The third argument of `Alert.alert` is its buttons, and the first of them is pressed. The
  // deletion is not repeated after its failure, as this account still has to change its password.
  await failAt('POST', 'api/v2/settings/delete', async () =>
    act(async () => alert.mock.lastCall?.[2]?.[0]?.onPress?.()),
  );

  await act(async () => navigation.push('SettingsPassword'));
  const changePassword = async () => {
    await type('currentPasswordInput', SAMPLE_PASSWORD);
    await type('newPasswordInput', NEW_PASSWORD);
    await type('confirmationPasswordPasswordInput', NEW_PASSWORD);
    await press('Save');
  };
  await failAt('POST', 'api/v1/settings', changePassword);
  await changePassword();
  await waitFor(() => expect(ada.password).toBe(NEW_PASSWORD));

  const reports = jest.mocked(reportException).mock.calls;
  // Without these lower bounds the search would also pass if nothing had been collected.
  expect(reports.length).toBeGreaterThan(2);
  expect(mockTold.length).toBeGreaterThan(8);
  const told = [
    ...traces,
    JSON.stringify(mockTold),
    ...sandbox.requests.map(({ path, query }) => `${path} ${JSON.stringify(query)}`),
    ...[...reports, ...printed.flatMap(({ mock }) => mock.calls)].flat().map(describeAll),
  ].join('\n');
  for (const secret of [SAMPLE_PASSWORD, NEW_PASSWORD, CODE, recoveryCode, 'JBSWY3DPEHPK3PXP']) {
    // Compares a boolean, so a failure does not print the whole collected text.
    expect(told.includes(secret)).toBe(false);
  }
}, 120_000);

function describeAll(told: unknown): string {
  // The message and stack of an error are not enumerable, and `JSON.stringify` would leave them
  // out. The entries add whatever fields were put on the error besides.
  return told instanceof Error
    ? `${told.message} ${told.stack} ${JSON.stringify(Object.entries(told))}`
    : (JSON.stringify(told) ?? '');
}
