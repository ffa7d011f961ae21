/*
 * Walks through BankInfoScreen in a real navigator against the sandbox server, first with a lookup
 * that fails, then from an empty form to a stored bank. The second test is one long story: each
 * save depends on what the steps before it have typed or created. Toasts, the screen and the
 * wallet store are what it checks.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  act,
  fireEvent,
  render,
  screen,
  waitFor,
  waitForElementToBeRemoved,
} from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import type { RouteParams } from '@/frame/navigation/routes';
import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { createStores } from '@/models/stores/createStores';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { collectToasts } from '../../../../testing/collectToasts';
import { PHONE } from '../../../../testing/InScreen';
import { sandboxFor } from '../../../../testing/sandboxFor';
import { createWalletStore } from '../../createWalletStore';
import BankInfoScreen from './BankInfoScreen';

const Stack = createNativeStackNavigator<RouteParams>();
const sandbox = sandboxFor('ada');
const toasts = collectToasts();

beforeEach(() => {
  // React and the navigator speak up about what is fine in a test.
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

const type = (testID: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(testID), text);
async function save() {
  // Save ignores a press that follows another too soon, so this waits out the double-tap interval;
  // without it the second save in a row could be swallowed.
  await act(() => new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP)));
  fireEvent.press(screen.getByText('Save'));
}

function show() {
  const { wallet } = createStores({ wallet: createWalletStore }).stores;
  // A screen lies below the one under test, so that it has somewhere to go back to when it closes
  // after the bank is saved.
  const routes = [
    { name: 'AppInfo' },
    { name: 'BankInfoScreen', params: { walletStore: wallet } },
  ] as const;
  render(
    <StoresProvider>
      <SafeAreaProvider initialMetrics={PHONE}>
        <NavigationContainer initialState={{ routes: [...routes] }}>
          <Stack.Navigator>
            <Stack.Screen name="AppInfo">{() => null}</Stack.Screen>
            <Stack.Screen component={BankInfoScreen} name="BankInfoScreen" />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaProvider>
    </StoresProvider>,
  );
  return wallet;
}

test('nobody is asked to open an account before it is known that there is none', async () => {
  // Fails just once: the first lookup shows the error and the retry gets through.
  sandbox.faults.add({ path: 'api/v2/payments/stripe/connect', status: 500, times: 1 });
  show();
  const again = await screen.findByText('Try again');
  // A failed lookup says nothing about an account, so the form for a new one must not be there
  // yet.
  expect(screen.queryByTestId('firstNameInput')).toBeNull();
  fireEvent.press(again);
  await screen.findByTestId('firstNameInput');
});

test('a member opens an account and adds a bank, and no secret stays behind', async () => {
  const wallet = show();
  await screen.findByTestId('firstNameInput');
  type('firstNameInput', 'Ada');
  type('lastNameInput', 'Lovelace');
  await save();
  // Names are filled in but no date, so the save stops at validation and names the first field
  // that fails.
  expect(toasts).toEqual(['Validation fail for Date of birth']);
  fireEvent.press(screen.getByTestId('dob'));
  fireEvent.press((await screen.findAllByTestId(/^day-/))[0]!);
  fireEvent.changeText(screen.getByLabelText('Phone Number'), '2015550123');
  type('personalIdInput', '6789');
  type('addressInput', '12 St James Square');
  type('cityInput', 'Columbus');
  type('stateInput', 'Ohio');
  type('postCodeInput', '43004');
  fireEvent.press(screen.getByRole('checkbox'));
  // Refuses the account once, to see what is left of the form after a failed save.
  sandbox.faults.add({ path: 'api/v2/wallet/usd/account', status: 400, times: 1 });
  await save();
  // The first toast came from validation, the second from the refused request.
  await waitFor(() => expect(toasts).toHaveLength(2));
  // The input still holds its text, so the member can simply save again, as the next line does.
  expect(screen.getByTestId('personalIdInput').props.value).toBe('6789');
  await save();

  // The bank form takes the place of the first one on the same screen, once the wallet knows of
  // the account.
  await screen.findByTestId('accountNumberInput');
  type('accountNumberInput', '000123450000');
  type('routingNumberInput', '110000000');
  await save();
  // The input goes away because the screen closes after the bank is added.
  await waitForElementToBeRemoved(() => screen.queryByTestId('accountNumberInput'));
  expect(wallet.stripeDetails).toMatchObject({ hasBank: true, firstName: 'Ada' });
  // Looks for the personal ID, the start of the account number and the routing number anywhere in
  // the serialized wallet, which outlives the form.
  expect(JSON.stringify(wallet)).not.toMatch(/6789|000123|110000000/);
});
