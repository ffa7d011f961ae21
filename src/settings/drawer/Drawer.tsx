/*
 * Draws the phone menu as a scrolling page: the header on top, then a single entry that leads to
 * the settings. The header gets the navigation object, while the entry only gets a callback.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Screen } from '@/kit/screens/Screen';
import { DrawerHeader } from './DrawerHeader';
import { DrawerNavItem } from './DrawerNavItem';

/** The menu of the app on a phone. */
export default function Drawer({ navigation }: RouteScreenProps<'Drawer'>) {
  return (
    <Screen safe scroll>
      <DrawerHeader navigation={navigation} />
      <DrawerNavItem
        icon="settings"
        name={serviceLocator.i18n.t('moreScreen.settings')}
        onPress={() => navigation.navigate('Settings')}
      />
    </Screen>
  );
}
