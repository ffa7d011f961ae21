/*
 * Sets up a navigation tree of its own inside the options sheet, apart from that of the app. Its
 * starting state puts the list at the bottom of the stack, so that going back from a screen opened
 * directly still leads to the list. The ref lets the sheet navigate from outside the tree.
 */
import {
  BaseNavigationContainer,
  type NavigationContainerRef,
  NavigationIndependentTree,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { Ref } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { drawCard } from '@/frame/navigation/Card';

import { AccessSelector } from './AccessSelector';
import { LicenseSelector } from './LicenseSelector';
import { MembershipMonetize } from './MembershipMonetize';
import { MonetizeSelector } from './MonetizeSelector';
import { NsfwSelector } from './NsfwSelector';
import { PosterOptions } from './PosterOptions';
import type { PosterRoutes } from './posterRoutes';
import { ScheduleSelector } from './ScheduleSelector';
import { TagSelector } from './TagSelector';
import { ZuroMonetize } from './ZuroMonetize';

const Stack = createStackNavigator<PosterRoutes>();

/**
 * The initial state is read on mount only, so a later change of firstRoute moves nothing; further
 * moves go through the ref.
 */
interface PosterStackNavigatorProps {
  /** Where it opens. The list lies below any other screen. */
  firstRoute: keyof PosterRoutes;
  ref: Ref<NavigationContainerRef<PosterRoutes>>;
}

/** The list of options, and a screen for each. */
export function PosterStackNavigator({ firstRoute, ref }: PosterStackNavigatorProps) {
  const { styles } = serviceLocator;
  // The last route is the one shown. 'NsfwSelector' gives the list with that screen above it,
  // while 'PosterOptions' gives the list once, because the Set drops the duplicate.
  const routes = [...new Set(['PosterOptions', firstRoute])].map((name) => ({ name }));
  // A navigation container may not be nested in another without the independent tree. Inside it
  // useNavigation finds this stack, which is why the screens can navigate by the names below. Each
  // key of PosterRoutes that is passed to the sheet needs its Stack.Screen here.
  return (
    <NavigationIndependentTree>
      <BaseNavigationContainer ref={ref} initialState={{ routes }} theme={styles.navTheme}>
        <Stack.Navigator
          screenLayout={drawCard}
          screenOptions={{
            headerShown: false,
            animation: 'slide_from_right',
            cardStyle: { backgroundColor: styles.getColor('PrimaryBackground') },
          }}
        >
          <Stack.Screen component={PosterOptions} name="PosterOptions" />
          <Stack.Screen component={TagSelector} name="TagSelector" />
          <Stack.Screen component={NsfwSelector} name="NsfwSelector" />
          <Stack.Screen component={ScheduleSelector} name="ScheduleSelector" />
          <Stack.Screen component={MonetizeSelector} name="MonetizeSelector" />
          <Stack.Screen component={LicenseSelector} name="LicenseSelector" />
          <Stack.Screen component={AccessSelector} name="AccessSelector" />
          <Stack.Screen component={ZuroMonetize} name="ZuroMonetize" />
          <Stack.Screen component={MembershipMonetize} name="MembershipMonetize" />
        </Stack.Navigator>
      </BaseNavigationContainer>
    </NavigationIndependentTree>
  );
}
