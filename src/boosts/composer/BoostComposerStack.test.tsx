/*
 * Checks that closing the boost composer removes the composer itself, even when another screen
 * lies on top of it. The real stack is mounted in a small navigator, with its opening step
 * replaced by a stub that catches the close function from the context. The test then calls that
 * function itself, in the place of a finished payment.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, waitFor } from '@testing-library/react-native';
import { type ComponentType, use } from 'react';

import { registerScreens } from '@/frame/navigation/screens';
import { UserModel } from '@/models/entities/UserModel';
import '@/registerScreens';
import { sandboxFor } from '../../../testing/sandboxFor';
import BoostComposerStack, { CloseComposerContext } from './BoostComposerStack';

sandboxFor();

/**
 * Shared by the stub and the test, as the context can only be read from inside the composer.
 */
let close: (() => unknown) | undefined;
const FirstStep = () => {
  close = use(CloseComposerContext);
  return null;
};
// Both possible opening steps are stubbed, so it does not matter which one the store's goal
// setting selects.
registerScreens({
  BoostGoal: async () => ({ default: FirstStep }),
  BoostAudienceSelector: async () => ({ default: FirstStep }),
});

const Cards = createStackNavigator<ParamListBase>();
const Post = createStackNavigator<ParamListBase>();
const Empty = () => null;
const boost = {
  component: BoostComposerStack as ComponentType<object>,
  initialParams: { entity: UserModel.create({ guid: '7' }), boostType: 'channel' },
  name: 'BoostScreenV2',
};

/**
 * The composer as the sole screen of a nested navigator: closing it has to take the whole Compose
 * card away.
 */
const PostComposer = () => (
  <Post.Navigator>
    <Post.Screen {...boost} />
  </Post.Navigator>
);

test.each(['BoostScreenV2', 'Compose'])(
  'a boost that is paid below another screen closes itself, not that one: %s',
  async (name) => {
    const navigation = createNavigationContainerRef<ParamListBase>();
    render(
      <NavigationContainer ref={navigation}>
        <Cards.Navigator screenOptions={{ animation: 'none' }}>
          <Cards.Screen component={Empty} name="App" />
          <Cards.Screen {...boost} />
          <Cards.Screen component={PostComposer} name="Compose" />
          <Cards.Screen component={Empty} name="Channel" />
        </Cards.Navigator>
      </NavigationContainer>,
    );
    // Cleared for each case, or the wait below would be satisfied by the function left over from
    // the one before.
    close = undefined;
    await act(async () => navigation.dispatch(StackActions.push(name)));
    await waitFor(() => expect(close).toBeDefined());
    await act(async () => navigation.dispatch(StackActions.push('Channel')));
    await act(async () => void close?.());
    const routes = navigation.getRootState()?.routes.map((route) => route.name);
    // The stack was App, the composer, Channel. Popping the top would have left the composer and
    // lost Channel.
    expect(routes).toEqual(['App', 'Channel']);
  },
);
