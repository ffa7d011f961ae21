import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  DrawerContentScrollView,
  DrawerItemList,
  type DrawerNavigationOptions,
} from '@react-navigation/drawer';
import { observer } from 'mobx-react-lite';
import { memo } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useIsPortrait } from '@/kit/layout/useIsPortrait';
import { useCustomNavigation } from '../customNavigation';
import { keepSections } from '../keepSections';
import { Part } from '../parts';
import { DrawerEntryIcon } from './DrawerEntryIcon';
import { useVerticalScreenProps } from './useVerticalScreenProps';

const NARROW = 78;
const WIDE = 270;

const Drawer = createDrawerNavigator();

const DrawerContent = (props: DrawerContentComponentProps) => (
  <DrawerContentScrollView {...props}>
    <Compose />
    <DrawerItemList {...props} />
  </DrawerContentScrollView>
);

/** As high as the button from the start, so that the sections do not move when it comes. */
const Compose = observer(function Compose() {
  const isPortrait = useIsPortrait();
  if (serviceLocator.permissions.shouldHideCreatePost()) return null;
  return (
    <View style={{ minHeight: isPortrait ? 84 : 120 }}>
      <Part name="DrawerCompose" />
    </View>
  );
});

/** The sections of the app on a tablet, always in view at the left edge. */
const TabletDrawer = memo(function TabletDrawer() {
  const isPortrait = useIsPortrait();
  const items = useCustomNavigation();
  const entries = useVerticalScreenProps(items);
  const { styles } = serviceLocator;
  const backgroundColor = styles.getColor('PrimaryBackground');

  const getOptions = (name: string, title = name): DrawerNavigationOptions => ({
    headerShown: false,
    // It needs no status: a drawer that counts as open counts as closed after each choice, and the first
    // way back would only open it again.
    drawerType: 'permanent',
    drawerStyle: { width: isPortrait ? NARROW : WIDE, backgroundColor },
    // Puts the icons in the middle of the narrow drawer.
    drawerItemStyle: isPortrait && { marginHorizontal: -7 },
    drawerActiveTintColor: styles.getColor('PrimaryText'),
    drawerLabelStyle: { paddingLeft: 8, fontSize: 16 },
    // There is only room for the icon, but a screen reader still says what it stands for.
    drawerLabel: isPortrait
      ? () => <View aria-label={title} role="img" style={{ width: 1, height: 1 }} />
      : undefined,
    drawerIcon: ({ focused }) => <DrawerEntryIcon active={focused} items={items} route={name} />,
    overlayColor: 'transparent',
    sceneStyle: { backgroundColor },
  });

  return (
    <>
      <Drawer.Navigator
        drawerContent={DrawerContent}
        initialRouteName={entries.has('Newsfeed') ? 'Newsfeed' : undefined}
        UNSTABLE_router={keepSections}
      >
        {[...entries].map(([name, { options, ...entry }]) => (
          <Drawer.Screen
            key={name}
            name={name}
            options={{ ...getOptions(name, options?.title), ...options }}
            {...entry}
          />
        ))}
      </Drawer.Navigator>
      <Part name="FloatingAudioPlayer" />
      <Part name="PortraitBarLoader" />
      <Part name="ChatOutbox" />
    </>
  );
});

export default TabletDrawer;
