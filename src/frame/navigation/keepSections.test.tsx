/*
 * Renders two real tabs that share one component and switches between them, to show that
 * `keepSections` stops the router from handing the initial parameters over again.
 */
import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';

import '@/registerServices';
import { keepSections } from './keepSections';
import { TabBar } from './tabs/TabBar';

const Tabs = createBottomTabNavigator();
const onOpen = jest.fn();

const renderTabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

function Channel({ route: { params } }: { route: { params?: object } }) {
  // Runs on mounting and for each new `params` object, even one with equal contents, so parameters
  // handed over anew would show up as another call.
  useEffect(() => onOpen(params), [params]);
  return null;
}

test('a section that is opened again does not start afresh', () => {
  render(
    <NavigationContainer>
      <Tabs.Navigator tabBar={renderTabBar} UNSTABLE_router={keepSections}>
        {['ada', 'grace'].map((username) => (
          <Tabs.Screen
            key={username}
            component={Channel}
            initialParams={{ username }}
            name={username}
            options={{ tabBarButtonTestID: username }}
          />
        ))}
      </Tabs.Navigator>
    </NavigationContainer>,
  );
  // "ada" is in view at the start, so the second and third press return to tabs that are mounted
  // already: three presses, but two calls in all.
  for (const tab of ['grace', 'ada', 'grace']) fireEvent.press(screen.getByTestId(tab));
  expect(onOpen.mock.calls).toEqual([[{ username: 'ada' }], [{ username: 'grace' }]]);
});
