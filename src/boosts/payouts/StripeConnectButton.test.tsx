/*
 * Renders the button on a navigation stack against a sandbox server and checks which requests go
 * out and what the member reads as a payout account is created, finished, refused or restricted.
 * The second screen draws nothing: it keeps its props in the shared variable page, through which a
 * test reads the route's params and plays the part of the web view. The sandbox and its accounts
 * serve all tests here, so requests, faults, the page and ada's account are reset before each one.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { APP_URI } from '@/foundation/config/constants';
import type { RouteParams, RouteScreenProps } from '@/frame/navigation/routes';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { StripeConnectButton } from './StripeConnectButton';

/**
 * Both paths repeat constants that useStripeConnect keeps to itself. If one changes there, the
 * faults and counts here have to follow.
 */
const ACCOUNT = 'api/v3/payments/stripe/connect/account';
const ONBOARDING = 'api/v3/payments/stripe/connect/onboarding';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const accounts = () => sandbox.state.payoutAccounts;
const ada = () => sandbox.state.members.lookUp('ada')!.guid;
/**
 * The look-up uses the same path with GET, so the method has to be compared too.
 */
const countCreations = () =>
  sandbox.requests.filter(({ method, path }) => method === 'POST' && path === ACCOUNT).length;

/** The page of the processor, if one is open. */
let page: RouteScreenProps<'WebView'> | undefined;
function Page(props: RouteScreenProps<'WebView'>) {
  page = props;
  return null;
}
const Stack = createNativeStackNavigator<RouteParams>();
const show = () =>
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Wallet">{() => <StripeConnectButton />}</Stack.Screen>
        <Stack.Screen component={Page} name="WebView" />
      </Stack.Navigator>
    </NavigationContainer>,
  );

/**
 * The redirect is told before the screen goes, as on a real visit. With isSent false the member
 * closes the page by hand, and only the refresh on focus can bring news of the account.
 */
const comeBack = (isSent: boolean) =>
  act(() => {
    // The web view does so at the address that ends the visit.
    if (isSent) page!.route.params.onRedirect?.({ url: APP_URI });
    page!.navigation.goBack();
  });

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  page = undefined;
  sandbox.requests.length = 0;
  sandbox.faults.clear();
  // An account left by the last test would make the button offer an update instead of a creation.
  if (accounts().find(ada())) accounts().close(ada());
});

afterEach(() => jest.restoreAllMocks());

// The success toast comes from onRedirect alone. So the third row, finished but closed by hand,
// gets the new text without a toast, and the second gets none because its account is still
// restricted.
test.each([
  ['finishes', true, 'Update Your Details', ['Cash account set up successfully']],
  ['puts it off', true, 'Complete step', []],
  ['finishes', false, 'Update Your Details', []],
])('who %s (and is sent back: %s) finds "%s"', async (ending, isSent, text, news) => {
  show();
  const button = await screen.findByText(/Create Cash Account/);
  // Two presses with no wait between them are a double tap, which must lead to one creation.
  fireEvent.press(button);
  fireEvent.press(button);
  await waitFor(() => expect(page).toBeDefined());
  expect(page!.route.params).toMatchObject({
    url: expect.stringContaining(sandbox.url),
    redirectUrl: `${APP_URI}wallet/cash/settings`,
  });
  expect(countCreations()).toBe(1);
  if (ending === 'finishes') accounts().complete(ada());
  comeBack(isSent);
  await screen.findByText(new RegExp(text));
  await waitFor(() => expect(toasts).toEqual(news));
});

// None of these failures says that there is no account. 429 is the case to watch: it lies below
// 500 like a refusal, yet counts as no answer.
test.each([{ status: 500 }, { status: 429 }, { drop: true }])(
  'while nobody knows whether there is an account, none is offered: %j',
  async (fault) => {
    sandbox.faults.add({ path: ACCOUNT, ...fault });
    show();
    const again = await screen.findByText(/Try again/);
    expect(screen.queryByText(/Create/)).toBeNull();
    sandbox.faults.clear();
    fireEvent.press(again);
    await screen.findByText(/Create Cash Account/);
  },
);

test('an account whose creation was not confirmed is not created again', async () => {
  sandbox.faults.add({ method: 'POST', path: ACCOUNT, loseAnswer: true });
  show();
  fireEvent.press(await screen.findByText(/Create Cash Account/));
  await waitFor(() => expect(page).toBeDefined());
  expect(countCreations()).toBe(1);
});

// In the first row creation stops before the page is asked for, so no toast is shown. In the
// second the account exists already and only its link is refused, so the button moves on to the
// next step.
test.each([
  ['POST', ACCOUNT, /Create Cash Account/, []],
  ['GET', ONBOARDING, /Complete step/, ['Something went wrong while connecting to stripe']],
])('a refused %s %s leaves the member where they are', async (method, path, text, news) => {
  sandbox.faults.add({ method, path, status: 400 });
  show();
  fireEvent.press(await screen.findByText(/Create Cash Account/));
  const refused = expect.objectContaining({ method, path, status: 400 });
  // The text of the first row is on screen before the press as well, so the test has to see the
  // refusal before it looks for it.
  await waitFor(() => expect(sandbox.requests).toContainEqual(refused));
  await screen.findByText(text);
  await waitFor(() => expect(toasts).toEqual(news));
  expect(page).toBeUndefined();
});

// Every plain object inherits a member called constructor, so this reason tells whether the
// component looks at own keys only. It must end up with the text for other reasons.
test.each([
  ['requirements.past_due', 'Additional verification information is required'],
  ['constructor', 'Contact support for more details'],
])('the reason %s is explained', async (reason, text) => {
  accounts().open(ada()).requirements.disabled_reason = reason;
  show();
  await screen.findByText(new RegExp(text));
  screen.getByText(/Complete step/);
});
