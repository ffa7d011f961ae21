/*
 * Declares the bottom tabs, each with a stack of its own. declareRoutes keeps the order of the
 * table, so its keys set the order of the tabs.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';

import { declareRoutes } from './declareRoutes';
import { NewsfeedStack } from './NewsfeedStack';
import type { RouteParams } from './routes';
import { screenOrEmpty } from './screenOrEmpty';

const Tab = createBottomTabNavigator<RouteParams>();

export function TabsScreen() {
  // The navigator draws no header, which leaves headers to the stacks inside the tabs.
  return (
    <Tab.Navigator screenOptions={{ headerShown: false }}>
      {declareRoutes(Tab.Screen, {
        Newsfeed: { screen: NewsfeedStack },
        Discovery: { screen: screenOrEmpty('DiscoveryStack') },
        Groups: { screen: screenOrEmpty('GroupsStack') },
        ChatListStack: { screen: screenOrEmpty('ChatsListStack') },
        Notifications: { screen: screenOrEmpty('NotificationsStack') },
      })}
    </Tab.Navigator>
  );
}
