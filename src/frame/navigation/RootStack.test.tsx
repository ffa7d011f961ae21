/*
 * Renders the root navigator with small screens that show their own names, and checks which routes
 * lie open after a sign-in, a push, a swipe or a way back. openApp mounts the tree with the ref of
 * the navigation service; the tests then act through that service and read the outcome from
 * rootState. Session, auth and user are observables shared by all tests, so beforeEach returns
 * them to signed out before each one. A test that needs a member calls signIn before openApp, or
 * after it to watch the branch change.
 */
import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Screen } from '@/kit/screens/Screen';
import { MText } from '@/kit/typography/MText';
import '@/registerScreens';
import '@/registerServices';
import { PHONE } from '../../../testing/InScreen';
import { openAboveCard } from './openAboveCard';
import { RootStack } from './RootStack';
import { registerScreens, type ScreenName } from './screens';
import { useCloseOnce } from './useCloseOnce';

// Jest lifts this call above the imports, so whatever they load already gets the empty parts.
jest.mock('./parts', () => ({ registerParts() {}, Part: () => null }));

/**
 * Each of these is registered below with a screen that draws its route's name, so a lookup by text
 * tells which one is shown.
 */
const SCREENS: ScreenName[] = [
  'BottomSheet',
  'Welcome',
  'MultiUserLogin',
  'TwoFactorConfirmation',
  'InitialEmailVerificationScreen',
  'MandatoryOnboardingStack',
  'Channel',
  'MultiUserScreen',
  'VerifyUniqueness',
  'YoutubePlayer',
];

/**
 * Set whenever MockBlog renders, so it belongs to the blog drawn last and is undefined before the
 * first one.
 */
let closeBlog: () => void;

registerScreens({
  MainFeed: async () => ({
    default: () => (
      <Screen safe>
        <MText>MainFeed</MText>
      </Screen>
    ),
  }),
  BlogView: async () => ({
    default: function MockBlog() {
      closeBlog = useCloseOnce();
      return null;
    },
  }),
});
registerScreens(
  Object.fromEntries(
    SCREENS.map((name) => [name, () => Promise.resolve({ default: () => <MText>{name}</MText> })]),
  ),
);

/**
 * RootStack is an observer and reads email_confirmed through getUser, so a change here is enough
 * to switch the branch.
 */
const user = observable({ email_confirmed: true });
const session = observable({
  showAuthNav: true,
  userLoggedIn: false,
  switchingAccount: false,
  getUser: () => user,
});
const auth = observable({ justRegistered: false, onboardCompleted: false });
serviceLocator.register('session', () => session as never);
serviceLocator.register('auth', () => auth as never);
serviceLocator.register('config', () => ({ getSettings: () => null }) as never);
serviceLocator.register('analytics', () => ({ onNavigatorStateChange() {} }) as never);

const { navigation } = serviceLocator;

/**
 * Both flags change in one action, so no observer sees a session that is neither signed out nor
 * signed in.
 */
const signIn = (isSignedIn = true) =>
  runInAction(() => Object.assign(session, { showAuthNav: !isSignedIn, userLoggedIn: isSignedIn }));

async function openApp() {
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer ref={navigation.navigationRef} onUnhandledAction={openAboveCard}>
        <RootStack />
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  // The screens are loaded through promises. This empty act lets them settle, so their texts can
  // be looked up as soon as openApp returns.
  await act(async () => {});
}

const rootState = () => navigation.navigationRef.getRootState() as NavigationState;
const openRoutes = () => rootState().routes.map(({ name }) => name);

type State = Pick<NavigationState, 'routes'>;

/**
 * Lists a route before those nested in it, at any depth. A route without a state of its own, such
 * as a plain card, adds only itself.
 */
const allRoutes = ({ routes }: State): State['routes'] =>
  routes.flatMap((route) => [route, ...(route.state ? allRoutes(route.state as State) : [])]);

beforeEach(() => {
  signIn(false);
  runInAction(() => {
    Object.assign(auth, { justRegistered: false, onboardCompleted: false });
    session.switchingAccount = false;
    user.email_confirmed = true;
  });
});

test('a new member proves the address and takes the first steps before the app opens', async () => {
  // A busy machine would otherwise take so long for the last step that the shield is gone.
  jest.useFakeTimers();
  await openApp();
  screen.getByText('Welcome');

  // Each change builds on the state the step before has left. In the second, justRegistered is
  // still true, so a confirmed address leads to onboarding and not yet to the feed.
  const steps: [Partial<typeof auth & typeof user>, string][] = [
    [{ justRegistered: true, email_confirmed: false }, 'InitialEmailVerificationScreen'],
    [{ email_confirmed: true }, 'MandatoryOnboardingStack'],
    [{ onboardCompleted: true }, 'MainFeed'],
  ];
  // email_confirmed lives on the user and the rest on auth, hence the split. A step that does not
  // name it keeps the present value: the third one leaves it true.
  for (const [{ email_confirmed = user.email_confirmed, ...change }, shown] of steps) {
    await act(async () => {
      runInAction(() => {
        Object.assign(auth, change);
        user.email_confirmed = email_confirmed;
      });
      signIn();
    });
    screen.getByText(shown);
    // The branches all call their first route App, so the names cannot tell the steps apart; the
    // text above does. Here it matters that Auth is gone and nothing was stacked.
    expect(openRoutes()).toEqual(['App']);
  }
  // The tabs lie where the last step has its button, which may be tapped twice.
  screen.getByTestId('doubleTapShield');
  jest.useRealTimers();
});

test('a form in which somebody has signed in does not stay on top of the app', async () => {
  await openApp();
  await act(async () => navigation.push('MultiUserLogin'));
  // The code is asked for on top of the form, which is there again after a cancel.
  await act(async () =>
    navigation.navigate('TwoFactorConfirmation', {
      mfaType: 'email',
      onCancel() {},
      onConfirm: async () => {},
    }),
  );
  screen.getByText('TwoFactorConfirmation');
  await act(async () => navigation.goBack());
  expect(openRoutes()).toEqual(['Auth', 'MultiUserLogin']);

  // MultiUserLogin exists in both branches and would survive by name alone. Its navigationKey
  // turns from "auth" to "inApp", which removes the open route.
  await act(async () => signIn());
  expect(openRoutes()).toEqual(['App']);
});

test('the second of two quick taps on a close button is not for what lies below', async () => {
  jest.useFakeTimers();
  signIn();
  await openApp();
  const isShielded = () => screen.queryByTestId('doubleTapShield') !== null;
  await act(async () => navigation.push('MultiUserScreen'));
  // Lets a shield raised by the start or the push run out, so that the one found after goBack can
  // only come from goBack.
  await act(async () => jest.advanceTimersByTime(1000));
  expect(isShielded()).toBe(false);
  await act(async () => navigation.goBack());
  expect(isShielded()).toBe(true);
  await act(async () => jest.advanceTimersByTime(1000));
  expect(isShielded()).toBe(false);
  jest.useRealTimers();
});

test('nothing of either account shows while one takes over from the other', async () => {
  signIn();
  await openApp();
  await act(async () => {
    // showAuthNav stays false, so the branch is still the app's and the App route remains while
    // its content has to vanish.
    runInAction(() => Object.assign(session, { switchingAccount: true, userLoggedIn: false }));
  });
  expect(openRoutes()).toEqual(['App']);
  // The pattern matches any text of at least one character.
  expect(screen.queryByText(/./)).toBeNull();
});

test('a channel that is open is gone back to, whatever it was opened by', async () => {
  signIn();
  await openApp();
  // Takes the first parameter of each open channel, be it a username or a guid, from the nested
  // stacks too.
  const channels = () =>
    allRoutes(rootState())
      .filter(({ name }) => name === 'Channel')
      .map(({ params }) => Object.values(params ?? {})[0]);
  const open = (params: object) => act(async () => navigation.push('Channel', params));
  await open({ username: 'ada' });
  await open({ username: 'Grace' });
  await open({ guid: '7' });
  expect(channels()).toEqual(['ada', 'Grace', '7']);
  // Ids ignore case: "Grace" and "grace" both give "Channel@grace". The open route moves to the
  // top with the new parameters instead of a fourth being added, so the order becomes ada, 7,
  // grace.
  await open({ username: 'grace' });
  expect(channels()).toEqual(['ada', '7', 'grace']);
});

test('a screen of the app opens above the card that leads to it, and leads back to the card', async () => {
  signIn();
  await openApp();
  await act(async () => navigation.push('MultiUserScreen'));
  await act(async () => navigation.navigate('Channel', { guid: '7' }));
  expect(navigation.getCurrentState()).toMatchObject({ name: 'Channel', params: { guid: '7' } });
  await act(async () => navigation.goBack());
  // Only what was opened above the card is gone; the App route below it and the card itself are
  // untouched.
  expect(openRoutes()).toEqual(['App', 'MultiUserScreen']);
});

test('the posts reach down to the tabs, without a gap as high as the bar of the phone', async () => {
  signIn();
  await openApp();
  // The exact list matters: "bottom" must be absent. The lookup also demands that a single
  // SafeAreaView is drawn.
  expect(screen.UNSAFE_getByType(SafeAreaView).props.edges).toEqual(['top', 'right', 'left']);
});

test('a swipe closes a card, but not what a sheet lies on: the sheet falls by itself', async () => {
  signIn();
  await openApp();
  // The last handler in the tree is that of the topmost card.
  const closesBySwipe = () =>
    screen.UNSAFE_getAllByType(PanGestureHandler).at(-1)!.props.enabled as boolean;
  await act(async () => navigation.push('VerifyUniqueness'));
  expect(closesBySwipe()).toBe(true);
  await act(async () => navigation.push('BottomSheet', { component: () => null }));
  // BottomSheet does not set gestureEnabled, so the false of MODAL_CARD holds for it.
  expect(closesBySwipe()).toBe(false);
});

test('the header of a screen that opens above a card has a way back', async () => {
  signIn();
  await openApp();
  await act(async () => navigation.push('MultiUserScreen'));
  await act(async () => navigation.push('YoutubePlayer', { videoId: 'x' }));
  // The player lies in a second App route above the card, not in the root stack under its own
  // name.
  expect(openRoutes()).toEqual(['App', 'MultiUserScreen', 'App']);
  await act(async () => {
    fireEvent.press(screen.getByLabelText('Go back'));
    // It answers with the next frame.
    await new Promise(requestAnimationFrame);
  });
  expect(openRoutes()).toEqual(['App', 'MultiUserScreen']);
});

// Each row holds the words for the title, the screens pushed after the blog, and the root routes
// left once it closes. With nothing later, the upper App goes with the blog; with a Channel on
// top, that App stays to hold it.
test.each([
  ['the only one there', [], ['App', 'MultiUserScreen']],
  ['what opened another', ['Channel'], ['App', 'MultiUserScreen', 'App']],
] as const)(
  'a screen above a card that closes itself does so when it is %s',
  async (_, later, left) => {
    signIn();
    await openApp();
    await act(async () => navigation.push('MultiUserScreen'));
    await act(async () => navigation.navigate('BlogView', { guid: '7' }));
    for (const name of later) await act(async () => navigation.push(name, { guid: '8' }));
    await act(async () => closeBlog());
    expect(openRoutes()).toEqual(left);
    // The root names alone would not reveal a blog still lying beneath the Channel, so the nested
    // routes are searched as well.
    expect(allRoutes(rootState()).some(({ name }) => name === 'BlogView')).toBe(false);
  },
);
