/*
 * These tests drive sheets through a real stack navigator with two plain screens and the
 * BottomSheet route, and judge them by the names of the routes left and by what the promises have
 * come to. Work goes in through confirm or pushBottomSheet, which reach the rendered container by
 * the shared navigation service. Time is fake, so a sheet opens, falls and leaves its route only
 * as far as a test advances the clock. The exact steps in milliseconds are therefore part of what
 * is tested.
 */
import { CommonActions, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';

import { AppShield } from '../buttons/AppShield';
import { BottomSheetMenuItem } from './BottomSheetMenuItem';
import { BottomSheetScreen } from './BottomSheetScreen';
import { confirm } from './Confirm';
import { pushBottomSheet, type RouteSheetControls } from './pushBottomSheet';

const Stack = createStackNavigator<ParamListBase>();
const { navigation } = serviceLocator;

/**
 * The async act also lets settled promises run their continuations, so even pass(0) moves a chain
 * of awaits forward.
 */
const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));
const getRoutes = () => navigation.navigationRef.getRootState()?.routes.map(({ name }) => name);
const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

// An open sheet hides its backdrop from screen readers.
const pressBackdrop = () =>
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));

/** Starts something, and tells what it has come to by now. */
function start<Value>(work: () => Promise<Value>) {
  // One mock takes both outcomes, so a rejection shows up as an unexpected argument. No calls
  // means that the work is still pending.
  const settled = jest.fn();
  // The void keeps the promise from act, which would otherwise turn asynchronous and have to be
  // awaited.
  act(() => void work().then(settled, settled));
  return settled;
}

beforeEach(async () => {
  // The fake clock has to be in place before rendering, or timers set while mounting would run on
  // the real one.
  jest.useFakeTimers();
  // React Navigation warns of the functions among the parameters: no link leads to a sheet.
  jest.spyOn(console, 'warn').mockImplementation();
  render(
    <NavigationContainer ref={navigation.navigationRef}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Newsfeed">{() => <Text>Newsfeed</Text>}</Stack.Screen>
        <Stack.Screen name="Groups">{() => <Text>Groups</Text>}</Stack.Screen>
        <Stack.Screen component={BottomSheetScreen} name="BottomSheet" />
      </Stack.Navigator>
      <AppShield />
    </NavigationContainer>,
  );
  await pass(100);
});
afterEach(() => jest.useRealTimers());

// Each row gives a way to end the sheet and the answer expected from it. Only the action gives
// true. The logout resets the whole stack, so the sheet loses its route without being asked to
// close.
test.each([
  ['the action', () => fireEvent.press(screen.getByText('Confirm')), true],
  ['Cancel', () => fireEvent.press(screen.getByText('Cancel')), false],
  ['a tap beside the sheet', pressBackdrop, false],
  ['the back button', pressBack, false],
  [
    'a logout',
    () =>
      act(() =>
        navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'Groups' }] })),
      ),
    false,
  ],
])('confirm is answered by %s, and its route is gone', async (_, answer, expected) => {
  const settled = start(() => confirm({ title: 'Delete this post?' }));
  await pass(500);
  expect(getRoutes()).toEqual(['Newsfeed', 'BottomSheet']);

  answer();
  await pass(500);
  // Comparing all the calls proves both the value and that the promise settled just once.
  expect(settled.mock.calls).toEqual([[expected]]);
  // The length is checked, not the name: the logout leaves Groups, the other rows leave Newsfeed.
  expect(getRoutes()).toHaveLength(1);
});

test('what opens as soon as a sheet is answered stays open', async () => {
  start(async () => {
    await confirm({ title: 'First' });
    // This runs as soon as the first answer arrives. If the first sheet then removed whatever is
    // on top instead of its own route, Groups or the second sheet would vanish.
    navigation.push('Groups');
    await confirm({ title: 'Second' });
  });
  await pass(500);
  fireEvent.press(screen.getByText('Confirm'));
  // Lets the awaiting code push its screens before the clock moves on. The following second then
  // gives any late closing work of the first sheet time to do harm.
  await pass(0);
  await pass(1000);
  expect(getRoutes()).toEqual(['Newsfeed', 'Groups', 'BottomSheet']);
  expect(screen.getByText('Second')).toBeVisible();
});

test('a sheet is out of reach for the second of two quick taps, each time it opens', async () => {
  const isShielded = () => screen.queryByTestId('doubleTapShield') !== null;
  // The second round shows that the shield comes back for a new sheet and isn't used up by the
  // first. In each round it is up at 200 ms and gone at 600 ms.
  for (const title of ['First', 'Second']) {
    start(() => confirm({ title }));
    await pass(200);
    expect(isShielded()).toBe(true);
    await pass(400);
    expect(isShielded()).toBe(false);
    pressBack();
    await pass(500);
  }
});

test('what a sheet has covered is out of reach for the second of two quick taps on its button', async () => {
  const isShielded = () => screen.queryByTestId('doubleTapShield') !== null;
  start(() => confirm({ title: 'Delete this post?' }));
  await pass(500);
  fireEvent.press(screen.getByText('Cancel'));
  await pass(150);
  // The sheet's route is gone by now, so the shield found next must be one that outlives the
  // sheet. It is up 150 ms after the press and gone at 350 ms.
  expect(getRoutes()).toEqual(['Newsfeed']);
  expect(isShielded()).toBe(true);
  await pass(200);
  expect(isShielded()).toBe(false);
});

test('close resolves when the route is gone', async () => {
  let sheet: RouteSheetControls | undefined;
  const onClose = jest.fn();
  const choose = jest.fn();
  act(() =>
    pushBottomSheet({
      component: (controls) => {
        // The controls exist only once the content has been rendered, which is why the test waits
        // before using them.
        sheet = controls;
        return <BottomSheetMenuItem onPress={choose} title="Edit" />;
      },
      onClose,
    }),
  );
  await pass(500);

  const closed = start(() => sheet!.close());
  fireEvent.press(screen.getByText('Edit'));
  // The row is still mounted while the sheet closes, but a press on it no longer counts.
  expect(choose).not.toHaveBeenCalled();
  await pass(100);
  expect(getRoutes()).toEqual(['Newsfeed']);
  // The route goes first and the promise resolves later: at 100 ms the stack is already clear
  // while close is pending, and by 200 ms it has resolved to true.
  expect(closed).not.toHaveBeenCalled();
  await pass(100);
  expect(closed).toHaveBeenCalledWith(true);
  await pass(500);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('the back button belongs to the screen above a sheet, and to the one below a closed sheet', async () => {
  act(() => navigation.push('Groups'));
  let sheet: RouteSheetControls | undefined;
  act(() =>
    pushBottomSheet({
      snapPoints: [200, 400],
      component: (controls) => {
        sheet = controls;
        return null;
      },
    }),
  );
  await pass(500);
  // Moves the sheet to its second snap point, 400, so that the back button is tested after a
  // change of height too.
  act(() => sheet!.snapToIndex(1));
  await pass(500);

  // The stack is now Newsfeed, Groups, BottomSheet, Groups. Each press of the back button below
  // must take away exactly one route, from the top down.
  act(() => navigation.push('Groups'));
  await pass(500);
  pressBack();
  await pass(500);
  expect(getRoutes()).toEqual(['Newsfeed', 'Groups', 'BottomSheet']);

  pressBack();
  await pass(500);
  expect(getRoutes()).toEqual(['Newsfeed', 'Groups']);
  pressBack();
  await pass(500);
  expect(getRoutes()).toEqual(['Newsfeed']);
});

test('nothing can be asked before there is a screen', async () => {
  // The setup has already rendered a container, so it must go before the service is without one.
  screen.unmount();
  // The failure has to come as a rejected promise: an error thrown directly by confirm would never
  // reach this expectation.
  await expect(confirm({ title: 'Sure?' })).rejects.toThrow('Navigation is not ready');
});
