/*
 * Sends links and notifications through the real router and navigators, with empty screens, and
 * checks which routes come into view. renderApp mounts the tree, follow hands over a link inside
 * act, and getView reads the nested navigation state back as a path. The tests run on from each
 * other: the first begins signed out and signs in ada, and the later ones expect a signed-in
 * member from the start.
 */
import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerScreens';
import '@/registerServices';
import { askBeforeLeaving } from '@/network/sessions/unsavedWork';
import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import { openSandbox } from '../../../testing/openSandbox';
import { openAboveCard } from '../navigation/openAboveCard';
import { setNavigatorReady } from '../navigation/readiness';
import { RootStack } from '../navigation/RootStack';
import { registerScreens } from '../navigation/screens';
import { openNotification } from '../notifications/openNotification';

jest.mock('../navigation/parts', () => ({ registerParts() {}, Part: () => null }));

const PHONE = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const Stack = createNativeStackNavigator();
const Leaf = () => null;
const leaf = async () => ({ default: Leaf });
/**
 * Gives a section a navigator of its own, so that a path can go one level deeper, as in
 * "App/More/Wallet". The result has the shape of a dynamic import, like that of leaf.
 */
const stackOf =
  (...names: string[]) =>
  async () => ({
    default: () => (
      <Stack.Navigator>
        {names.map((name) => (
          <Stack.Screen key={name} component={Leaf} name={name} />
        ))}
      </Stack.Navigator>
    ),
  });

// The names have to match the screens in VELMS_DEEPLINK, because the tests compare routes by name.
registerScreens({
  Welcome: leaf,
  ResetPassword: leaf,
  RelogScreen: leaf,
  MultiUserScreen: leaf,
  MainFeed: leaf,
  Activity: leaf,
  Channel: leaf,
  GroupView: leaf,
  BlogView: leaf,
  Supervelm: leaf,
  BoostConsole: leaf,
  DiscoverySearch: leaf,
  WebView: leaf,
  Compose: leaf,
  Notifications: leaf,
  NotificationsScreen: leaf,
  ChatListStack: stackOf('ChatsList'),
  ChatStack: stackOf('Chat'),
  Groups: stackOf('GroupsList'),
  Discovery: stackOf('Discovery'),
  More: stackOf('Drawer', 'Wallet', 'Analytics', 'ZuroDiscoveryScreen', 'SupervelmConsole'),
});

const sandbox = openSandbox();

const deepLinks = serviceLocator.resolve('deepLinks');

async function renderApp() {
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer
        ref={serviceLocator.navigation.navigationRef}
        onReady={setNavigatorReady}
        onUnhandledAction={openAboveCard}
      >
        <RootStack />
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  // Lets the promises of the lazily loaded screens settle before a test looks at the view.
  await act(async () => {});
}

/** The routes in view, from the outermost inwards, and the parameters of the last. */
function getView(): [path: string, params: object] {
  const names: string[] = [];
  let params: object | undefined;
  let state: NavigationState | undefined = serviceLocator.navigation.navigationRef.getRootState();
  // Goes down through the focused route of each navigator and stops at one without a state of its
  // own. App, Tabs, Newsfeed and Activity become "App/Tabs/Newsfeed/Activity", with the parameters
  // of Activity alone.
  while (state) {
    const route: NavigationState['routes'][number] = state.routes[state.index]!;
    names.push(route.name);
    params = route.params;
    state = route.state as NavigationState | undefined;
  }
  return [names.join('/'), params ?? {}];
}

async function follow(link: string) {
  let result: boolean | undefined;
  // The router answers at once but opens a member's screen only after a promise. The asynchronous
  // act gives that promise time to run before the view is read.
  await act(async () => {
    result = deepLinks.navigate(link);
  });
  return result;
}

const signIn = (username: string) =>
  act(() => serviceLocator.resolve('auth').login(username, SAMPLE_PASSWORD));

test('signed out, a mail leads to the new password at once, and the last of other links waits', async () => {
  await renderApp();
  expect(getView()[0]).toBe('Auth/Welcome');
  // In the form that has asked for the mail.
  act(() => serviceLocator.navigation.navigate('ResetPassword'));
  expect(await follow(`${APP_URI}forgot-password;username=ada;code=x1`)).toBe(true);
  expect(getView()).toEqual(['ResetPassword', { username: 'ada', code: 'x1' }]);
  // Auth and one ResetPassword: the form that was open took the code, and no second one was laid
  // over it.
  expect(serviceLocator.navigation.navigationRef.getRootState()?.routes).toHaveLength(2);

  // Both links wait for a member, and the second replaces the first as the pending one. After the
  // sign-in only guid 2 opens.
  await follow(`${APP_URI}newsfeed/1`);
  await follow(`${APP_URI}media/2`);
  expect(getView()[0]).toBe('ResetPassword');
  await signIn('ada');
  await waitFor(() =>
    expect(getView()).toMatchObject(['App/Tabs/Newsfeed/Activity', { guid: '2' }]),
  );
});

// Some paths fit several rows of the table, so these cases also guard its order:
// "discovery/search" would fit "discovery/:tab" as well, but its own row stands first. The tab
// "outbound" comes from the fixed parameters of the row for "supervelm/outbox", not from the link.
test.each<[path: string, view: string, params?: object]>([
  ['chat/rooms', 'App/Tabs/ChatListStack/ChatsList'],
  ['chat/rooms/77', 'App/ChatStack/Chat', { roomGuid: '77' }],
  ['groups/memberships', 'App/Tabs/Groups/GroupsList'],
  ['groups/profile/55', 'App/GroupView', { guid: '55' }],
  ['notifications', 'App/Notifications'],
  ['newsfeed/9', 'App/Activity', { guid: '9' }],
  ['someone', 'App/Channel', { username: 'someone' }],
  ['ada/blog/engines-12', 'App/BlogView', { user: 'ada', slug: 'engines-12' }],
  ['composer?text=Hi', 'Compose', { text: 'Hi' }],
  ['wallet/tokens/overview', 'App/More/Wallet', { currency: 'tokens', section: 'overview' }],
  ['discovery/search?q=a', 'App/DiscoverySearch', { q: 'a' }],
  ['discovery/top', 'App/Tabs/Discovery/Discovery', { tab: 'top' }],
  ['supervelm/outbox', 'App/More/SupervelmConsole', { tab: 'outbound' }],
  ['supervelm/12', 'App/Supervelm', { guid: '12' }],
  ['boost/boost-console', 'App/BoostConsole'],
])(
  '%p leads to its screen, also when a screen or a card covers the sections',
  async (path, view, params = {}) => {
    await renderApp();
    // Puts a card over the sections first, so that the link under test does not start from a bare
    // section.
    await follow(`${APP_URI}supervelm/1`);
    await follow(APP_URI + path);
    expect(getView()).toEqual([view, params]);

    // Now a screen outside App covers everything, and the same link has to find its way back in.
    act(() => serviceLocator.navigation.navigate('MultiUserScreen'));
    await follow(APP_URI + path);
    // Groups have a card of their own.
    expect(getView()).toEqual([view.replace('App/GroupView', 'GroupView'), params]);
  },
);

test('a section opens where it is, also from a screen on top of the app', async () => {
  await renderApp();
  for (const path of ['newsfeed/9', 'wallet/tokens/overview', 'discovery/top']) {
    await follow(APP_URI + path);
  }
  expect(getView()[0]).toBe('App/Tabs/Discovery/Discovery');
  // A single root route shows that the sections were reached inside the App that was there, not in
  // another one on top.
  expect(serviceLocator.navigation.navigationRef.getRootState()?.routes).toHaveLength(1);
});

test('what the member is writing stays where it is until they give it up', async () => {
  await renderApp();
  act(() => serviceLocator.navigation.navigate('Compose'));
  const { guid } = serviceLocator.session;
  // Stands in for the question to the member. It first refuses, then agrees.
  const answer = jest.fn().mockResolvedValue(false);
  const stopAsking = askBeforeLeaving(answer);
  await follow(`${APP_URI}discovery/top`);
  await act(() => openNotification({ uri: `${APP_URI}newsfeed/9`, user_guid: 'another' }));
  // After a refusal neither the screen nor the account may have changed, although the notification
  // names another user.
  expect([getView()[0], serviceLocator.session.guid]).toEqual(['Compose', guid]);

  answer.mockResolvedValue(true);
  await follow(`${APP_URI}discovery/top`);
  expect(getView()[0]).toBe('App/Tabs/Discovery/Discovery');
  // One question for each attempt: the refused link, the refused notification and the link that
  // was let through.
  expect(answer).toHaveBeenCalledTimes(3);
  stopAsking();
});

test('a notification for another account switches to it and opens its screen', async () => {
  await renderApp();
  const { session } = serviceLocator;
  // Taken before linus signs in, so that the notification is for the account that is no longer
  // active.
  const { guid } = session.getUser();
  await signIn('linus');
  expect(session.getUser().username).toBe('linus');
  await act(() => openNotification({ uri: `${APP_URI}newsfeed/9`, user_guid: guid }));
  expect(session.getUser().username).toBe('ada');
  expect(getView()).toEqual(['App/Activity', { guid: '9' }]);
});

test('a link waits for whoever has to sign in again', async () => {
  await renderApp();
  const { api, session } = serviceLocator;
  const { username } = session.getUser();
  sandbox.faults.endSessions();
  // The app learns that its session has ended only from a request that fails. The rejection is
  // expected and dropped.
  await act(() => api.get('api/v1/settings').catch(() => {}));
  await follow(`${APP_URI}newsfeed/9`);
  expect(getView()[0]).toBe('RelogScreen');
  await signIn(username);
  await waitFor(() => expect(getView()).toEqual(['App/Activity', { guid: '9' }]));
});

test('a notification is not for who takes over from a member that does not sign in again', async () => {
  await renderApp();
  const { resolve, session } = serviceLocator;
  const { username } = session.getUser();
  // Needs a second account among the sessions, which this test does not sign in itself.
  const receiver = session.getSessions().find(({ user }) => user.username !== username)!.user;
  session.expire(receiver.username);
  // Not awaited yet, because the log-out below has to happen while the notification is still being
  // opened.
  const opening = openNotification({ uri: `${APP_URI}newsfeed/7`, user_guid: receiver.guid });
  await waitFor(() => expect(session.guid).toBe(receiver.guid));
  await act(() => delay(1000));
  await act(() => resolve('auth').logoutFrom(session.activeIndex));
  await act(() => opening);
  expect(session.getUser().username).toBe(username);
  // Leaves a late opening time to show itself, since an absence checked at once would prove
  // little.
  await act(() => delay(500));
  expect(getView()[0]).not.toContain('Activity');
});
