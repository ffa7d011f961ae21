/*
 * Builds the tab navigator from the network's items and sets its foot, a floating player above the
 * tab bar. The tabs and the first one to open are worked out once, on the first render, and then
 * stay fixed for as long as the screen is mounted. The foot measures itself and writes its height
 * into a shared value, which the screens inside the provider can read through `BarBelowContext`.
 */
import {
  createBottomTabNavigator,
  type BottomTabBarProps,
  type BottomTabNavigationOptions,
} from '@react-navigation/bottom-tabs';
import { useContext, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BarBelowContext } from '@/kit/layout/BarBelowContext';
import { ClearEdgesContext } from '@/kit/screens/ClearEdgesContext';
import { useCustomNavigationTabs } from '../customNavigation';
import { keepSections } from '../keepSections';
import { Part } from '../parts';
import { getInitialTab, getTabs, type Tab } from './getTabs';
import { getLandingPage } from './getLandingPage';
import { NavigationIcon } from './NavigationIcon';
import { NotificationsTabIcon } from './NotificationsTabIcon';
import { TabBar } from './TabBar';

const Tabs = createBottomTabNavigator();

/** A section ends at the tabs, which keep clear of the phone's own bar. */
const ABOVE_BAR = ['bottom'] as const;

/**
 * The navigator calls this as a plain function. `Foot` has to be an element of its own, because it
 * uses a hook, which would otherwise run as part of the navigator's component.
 */
const renderFoot = (props: BottomTabBarProps) => <Foot {...props} />;

function Foot(props: BottomTabBarProps) {
  // Whatever the foot holds counts towards this height, so it changes when the player appears or
  // goes. Without a provider above, the measurement is dropped.
  const height = useContext(BarBelowContext);
  return (
    <View onLayout={({ nativeEvent }) => height?.set(nativeEvent.layout.height)}>
      {/* The bar is between it and the phone's own. */}
      <SafeAreaInsetsContext value={{ ...props.insets, bottom: 0 }}>
        <Part name="FloatingAudioPlayer" />
      </SafeAreaInsetsContext>
      <TabBar {...props} />
    </View>
  );
}

/** The sections of the app on a phone. */
export function TabsScreen() {
  const { i18n, styles } = serviceLocator;
  const items = useCustomNavigationTabs();
  // A shared value keeps its identity when it is set, so a new layout of the foot does not render
  // the navigator and its tabs again.
  const footHeight = useSharedValue(0);
  // What the configuration says later must not change the tabs under the member's finger.
  const [tabs] = useState(() => getTabs(items, i18n.t('settings.accountOptions.4')));
  // Picked from the frozen `tabs`, not from the current items, so the name belongs to a route that
  // is registered below.
  const [initialTab] = useState(() => getInitialTab(tabs, getLandingPage()));
  return (
    <>
      <BarBelowContext value={footHeight}>
        <ClearEdgesContext value={ABOVE_BAR}>
          <Tabs.Navigator
            initialRouteName={initialTab}
            screenOptions={{
              headerShown: false,
              // A browser keeps the last tab below, where it would show until the next one has loaded.
              sceneStyle: { backgroundColor: styles.getColor('PrimaryBackground') },
            }}
            tabBar={renderFoot}
            UNSTABLE_router={keepSections}
          >
            {tabs.map((tab) => (
              <Tabs.Screen
                key={tab.name}
                component={tab.component}
                initialParams={tab.initialParams}
                name={tab.name}
                options={getOptions(tab)}
              />
            ))}
          </Tabs.Navigator>
        </ClearEdgesContext>
      </BarBelowContext>
      <Part name="PortraitBarLoader" />
      <Part name="ChatOutbox" />
    </>
  );
}

/**
 * Hands a tab to the bar by way of the navigator's options: `TabBar` reads the label, the test ID
 * and the icon back from the descriptors.
 */
function getOptions({ name, label, icon, testID }: Tab): BottomTabNavigationOptions {
  return {
    title: label,
    tabBarAccessibilityLabel: label,
    tabBarButtonTestID: testID,
    // Only `focused` is used, as the bar passes an empty colour and a size of 0. An empty icon
    // name falls back to the question mark just as a missing one does.
    tabBarIcon: ({ focused }) =>
      name === 'Notifications' ? (
        <NotificationsTabIcon active={focused} />
      ) : (
        <NavigationIcon active={focused} name={icon || 'question-mark'} />
      ),
  };
}
