/*
 * Runs the service against real navigators: a stack inside the first of two tabs, so that moves
 * have to find their way through nested navigators. The container calls `onStateChange` on the
 * service, which looks up the innermost route and hands it to a fake analytics; that one collects
 * name and params in `screens`.
 */
import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act, render } from '@testing-library/react-native';
import '@/registerServices';
import { NavigationService } from './NavigationService';

const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();
const Screen = () => null;

const Feed = () => (
  <Stack.Navigator>
    <Stack.Screen name="Newsfeed" component={Screen} />
    <Stack.Screen name="Channel" component={Screen} />
  </Stack.Navigator>
);

/**
 * Returns the app without rendering it, so that a test can call the service while its ref is still
 * empty.
 */
function renderApp() {
  const screens: unknown[] = [];
  const navigation = new NavigationService({
    onNavigatorStateChange: (name, params) => screens.push([name, params]),
  });
  // `onReady` reports the first screen; `onStateChange` reports the moves after it.
  const app = (
    <NavigationContainer
      ref={navigation.navigationRef}
      onReady={() => navigation.onStateChange()}
      onStateChange={() => navigation.onStateChange()}
    >
      <Tabs.Navigator>
        <Tabs.Screen name="Feed" component={Feed} />
        <Tabs.Screen name="More" component={Screen} />
      </Tabs.Navigator>
    </NavigationContainer>
  );
  return { navigation, screens, app };
}

// `navigate` and `push` go through `dispatch`, which throws until the container is ready. `goBack`
// and `getCurrentState` read the ref with `?.` and simply find nothing.
test('nothing moves before there is a screen', () => {
  const { navigation, screens, app } = renderApp();
  const notReady = '[NavigationService] Navigation is not ready';
  expect(() => navigation.navigate('More')).toThrow(notReady);
  expect(() => navigation.push('Channel', {})).toThrow(notReady);
  expect(() => navigation.dispatch(CommonActions.goBack())).toThrow(notReady);
  expect(() => navigation.goBack()).not.toThrow();
  expect(navigation.getCurrentState()).toBeUndefined();

  render(app);
  expect(screens).toEqual([['Newsfeed', undefined]]);
});

test('moves reach the innermost screen and the analytics', () => {
  const { navigation, screens, app } = renderApp();
  render(app);
  // Emptied in place, because the callback keeps pushing to this same array.
  screens.length = 0;

  act(() => navigation.push('Channel', { guid: '1' }));
  act(() => navigation.push('Channel', { guid: '2' }));
  expect(navigation.getCurrentState()).toMatchObject({ name: 'Channel', params: { guid: '2' } });
  act(() => navigation.goBack());
  act(() =>
    navigation.dispatch(({ routes }) => CommonActions.navigate('More', { depth: routes.length })),
  );
  expect(screens).toEqual([
    ['Channel', { guid: '1' }],
    ['Channel', { guid: '2' }],
    ['Channel', { guid: '1' }],
    ['More', { depth: 2 }],
  ]);
});

test('a screen that is open below is gone back to', () => {
  const { navigation, app } = renderApp();
  render(app);
  act(() => navigation.push('Channel', { guid: '1' }));
  // The cast only satisfies the type of route names; "Newsfeed" is what is passed.
  act(() => navigation.navigate('Newsfeed' as 'MainFeed'));
  expect(navigation.getCurrentState()?.name).toBe('Newsfeed');
  // Going to Newsfeed popped Channel instead of adding a second Newsfeed, so nothing is left to go
  // back to.
  act(() => navigation.goBack());
  expect(navigation.getCurrentState()?.name).toBe('Newsfeed');
});
