/*
 * Drives the composer in a real stack navigator and checks what becomes of the text and the route
 * when screens open, close or are built anew. open() renders the app, leads the app's own pushes
 * into this navigator, goes to the composer, and returns helpers to move about. Timers are fake
 * and stand still until pass() moves them, so a step that opens or closes something is followed by
 * a wait. Questions are answered with choose(), by the text on the sheet's button.
 */
import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import '@/registerScreens';
import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BottomSheetScreen } from '@/kit/sheets/BottomSheetScreen';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { mayLeave } from '@/network/sessions/unsavedWork';
import { PHONE } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { createComposeStore } from '../store/createComposeStore';
import ComposerStack from './ComposerStack';

sandboxFor('ada');
/**
 * Just the part of React Native that watchFocus needs.
 */
type Toolkit = { TextInput: { prototype: { focus: () => void } } };
const Stack = createStackNavigator<ParamListBase>();
const Empty = () => null;

/** The composer over the newsfeed, under another screen or not. */
const App = ({ theme, navigation }: { theme: number; navigation: object }) => (
  <SafeAreaProvider initialMetrics={PHONE}>
    <NavigationContainer ref={navigation as never}>
      <Stack.Navigator key={theme} screenOptions={{ animation: 'none' }}>
        <Stack.Screen component={Empty} name="App" />
        <Stack.Screen component={ComposerStack as ComponentType<object>} name="Compose" />
        <Stack.Screen component={Empty} name="Activity" />
        <Stack.Screen component={Empty} name="Channel" />
        <Stack.Screen component={BottomSheetScreen} name="BottomSheet" />
        <Stack.Screen component={Empty} name="SupervelmCompose" />
      </Stack.Navigator>
    </NavigationContainer>
  </SafeAreaProvider>
);

/**
 * The async act also lets promises settle that the timers have set off; pass(0) is used for that
 * alone.
 */
const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));

async function open(params?: object) {
  const navigation = createNavigationContainerRef<ParamListBase>();
  const app = render(<App navigation={navigation} theme={0} />);
  const go = async (name: string, routeParams?: object) => {
    // With pop, going to a screen that is already in the stack returns to it and takes away those
    // above, instead of adding a second one.
    act(() => navigation.dispatch(CommonActions.navigate(name, routeParams, { pop: true })));
    await pass(500);
  };
  // Sheets thus become routes of this stack. It has to be in place before the composer opens,
  // which may push a screen at once, as with openSupervelmModal.
  screens.push.mockImplementation((name: string, sheet: object) =>
    navigation.dispatch(StackActions.push(name, sheet)),
  );
  await go('Compose', params);
  return {
    go,
    // The innermost route, hence 'Composer' from the nested stack and not 'Compose'.
    getScreen: () => navigation.getCurrentRoute()?.name,
    pressBack: async () => {
      act(() => navigation.goBack());
      await pass(500);
    },
    /** As the composer does with a published post. */
    closeCards: async () => {
      act(() => navigation.dispatch(StackActions.popToTop()));
      await pass(500);
    },
    changeTheme: async () => {
      // The number is the navigator's key, so another one makes React drop all screens and mount
      // them again.
      app.rerender(<App navigation={navigation} theme={1} />);
      await pass(500);
    },
  };
}

const getText = () => {
  // The text is the child of an element inside the input, not its value. Hidden elements are
  // included because another screen may cover the composer.
  const { children } = screen.getByTestId('PostInput', { includeHiddenElements: true }).props;
  return children.props.children;
};
const write = (text: string) =>
  fireEvent.changeText(screen.getByTestId('PostInput', { includeHiddenElements: true }), text);
/**
 * Sends the event of the hardware button, to which the app listens itself. The pressBack from
 * open() tells the navigator to go back instead.
 */
const pressBack = () => act(async () => void DeviceEventEmitter.emit('hardwareBackPress'));

async function choose(answer: string): Promise<void> {
  // The sheet is there, and then it opens.
  await pass(500);
  await pass(500);
  fireEvent.press(screen.getByText(answer));
  await pass(500);
}

/**
 * The entity is the post that is being quoted.
 */
const quote = () => ({ isRevelm: true, entity: ActivityModel.create({ guid: '3' }) });

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.useRealTimers());

test('all screens are built anew, and the post is still there', async () => {
  const { changeTheme, getScreen } = await open(quote());
  write('Half a post');
  await changeTheme();
  expect([getScreen(), getText()]).toEqual(['Composer', 'Half a post']);
});

test('who closes the composer is only asked about more than a text', async () => {
  const { getScreen, go } = await open();
  write('A text');
  await pressBack();
  expect(getScreen()).toBe('App');

  await go('Compose');
  // What was closed unasked is really gone and does not come back with the next post.
  expect(getText()).toBe('');
  write('A link: https://a.example/');
  // Gives the composer time to take up the link, which then counts as more than a text.
  await pass(1000);
  await pressBack();
  await choose('Keep Editing');
  expect(getScreen()).toBe('Composer');
  await pressBack();
  await choose('Yes, Discard');
  expect(getScreen()).toBe('App');
});

test('who closes the edit of a picture is only asked once they have changed something', async () => {
  const edit = () => {
    const custom_data = [{ guid: '8', src: 'https://a.example/8.jpg', width: '4', height: '3' }];
    // The entity in the message must not count as a change: an untouched edit closes without a
    // question.
    const post = { guid: '7', message: 'Me &amp; you', custom_type: 'batch', custom_data };
    return { isEdit: true, entity: ActivityModel.create(post) };
  };
  const { getScreen, go } = await open(edit());
  await pressBack();
  expect(getScreen()).toBe('App');

  await go('Compose', edit());
  write('You & me');
  await pressBack();
  await choose('Keep Editing');
  expect([getScreen(), getText()]).toEqual(['Composer', 'You & me']);
});

test('nothing else takes what was written away unasked', async () => {
  const { getScreen, go } = await open();
  write('A text');
  await go('Activity');
  // This would take away both Activity and the composer beneath it, so the question comes here.
  // Keeping on leaves the stack as it was, with Activity on top.
  await go('App');
  await choose('Keep Editing');
  expect([getScreen(), getText()]).toEqual(['Activity', 'A text']);

  let asked: Promise<boolean> | undefined;
  // The promise is kept and not awaited, since it settles only after the question has been
  // answered below.
  act(() => void (asked = mayLeave()));
  await choose('Keep Editing');
  await expect(asked).resolves.toBe(false);

  await go('App');
  await choose('Yes, Discard');
  expect(getScreen()).toBe('App');
  // After the discard nothing is left to ask about, so it settles without an answer from a sheet.
  await expect(mayLeave()).resolves.toBe(true);
});

test('a post that is published above another one leads back to that, unasked', async () => {
  const { getScreen, go, closeCards } = await open();
  write('A text');
  await go('Activity');
  // Going to the top would take the composer too, yet it has to stop there, with the text intact.
  await closeCards();
  expect([getScreen(), getText()]).toEqual(['Composer', 'A text']);
});

test('a post that is out closes its screen, and not what a link has opened above it', async () => {
  let answer: ((reply: object) => void) | undefined;
  // The request stays open until answer() is called, so other screens can be opened while the post
  // is on its way.
  jest.spyOn(serviceLocator.api, 'put').mockReturnValue(new Promise((done) => (answer = done)));
  const { getScreen, go, pressBack: leave } = await open();
  write('A text');
  fireEvent.press(screen.getByTestId('PostButton'));
  await pass(500);
  for (const name of ['Activity', 'Channel']) await go(name);
  answer!({ guid: '5', message: 'A text' });
  await pass(500);
  // Going back step by step shows that the composer was taken out from beneath the two: it appears
  // nowhere between Activity and App.
  for (const name of ['Channel', 'Activity', 'App']) {
    expect(getScreen()).toBe(name);
    await leave();
  }
});

test('a screen reader does not leave the open options for the post behind them', async () => {
  await open();
  screen.getByTestId('PostInput');
  fireEvent.press(screen.getByLabelText('Post Options'));
  await pass(500);
  await pass(500);
  // Queries skip hidden elements unless told otherwise, so null means hidden from the reader, not
  // removed.
  expect(screen.queryByTestId('PostInput')).toBeNull();
  await pressBack();
  await pass(500);
  screen.getByTestId('PostInput');
});

test('the back button closes the options before the post, also after a look at another screen', async () => {
  const { getScreen, go } = await open();
  write('A text');
  fireEvent.press(screen.getByLabelText('Post Options'));
  await pass(500);
  await pass(500);
  await go('Activity');
  await go('Compose');
  // The first press is used up by the options, and the second closes the composer, which does not
  // ask about a plain text.
  await pressBack();
  expect([getScreen(), getText()]).toEqual(['Composer', 'A text']);
  await pass(500);
  await pressBack();
  expect(getScreen()).toBe('App');
});

test('a post does not go out without what is yet to come from the gallery', async () => {
  await open();
  write('Look!');
  // The gallery is answered by hand, so the button can be looked at while the choice is still
  // open. A null ends it without a picture.
  let choose!: (picked: null) => void;
  jest
    .spyOn(serviceLocator.resolve('attachment'), 'gallery')
    .mockReturnValue(new Promise((resolve) => void (choose = resolve)));
  fireEvent.press(screen.getByLabelText('Photo & Video Library'));
  await pass(0);
  expect(screen.getByTestId('PostButton')).toBeDisabled();
  choose(null);
  await pass(0);
  expect(screen.getByTestId('PostButton')).toBeEnabled();
  await pressBack();
});

test('the answer to an offer cannot be sold as well', async () => {
  await open({ ...quote(), supervelmObject: { guid: '4' } });
  fireEvent.press(screen.getByText('New Post'));
  await pass(500);
  await pass(500);
  // Shows that the menu is open; without this the absence of the other entry would prove nothing.
  expect(screen.getByText('Boosted Post')).toBeVisible();
  expect(screen.queryByText('Monetized Post')).toBeNull();
});

const watchFocus = () => {
  const { TextInput } = jest.requireActual<Toolkit>('react-native');
  // A method that is already spied on gives back the same spy, so calls from an earlier test have
  // to be cleared.
  return jest.spyOn(TextInput.prototype, 'focus').mockClear();
};

test.each([
  ['SupervelmCompose', { openSupervelmModal: true }],
  ['Composer', undefined],
])('the text does not take the keyboard from what lies over it: %s', async (name, params) => {
  const focus = watchFocus();
  const { getScreen } = await open(params);
  await pass(500);
  expect(getScreen()).toBe(name);
  // open() has already waited longer than the 300 ms before the focus, so a call would have been
  // seen by now.
  expect(focus).toHaveBeenCalledTimes(name === 'Composer' ? 1 : 0);
});

test('nobody is asked to write on in a post that is on its way', async () => {
  // Made outside the screen, yet the composer that opens next shows its text. It has to be posting
  // before that, since the screen looks at this when it is about to take the focus.
  const sent = createComposeStore();
  sent.onScreenFocused();
  sent.setText('Sent');
  sent.setPosting(true);
  const focus = watchFocus();
  await open();
  await pass(400);
  expect(getText()).toBe('Sent');
  expect(focus).not.toHaveBeenCalled();
  // Otherwise this post would still be around after the test.
  sent.clear();
});
