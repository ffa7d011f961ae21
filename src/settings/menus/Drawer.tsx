/*
 * Draws the phone menu for the signed-in user: the header, the main entries and, outside tenant
 * networks, a smaller group below a hairline. Without a user the page stays empty. The main
 * entries come from useDrawerList, the small ones from getSmallList, and drawList turns both into
 * lines.
 */
import { observer } from 'mobx-react-lite';

import { IS_TENANT, TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation, RouteScreenProps } from '@/frame/navigation/routes';
import { HairlineSpacer } from '@/kit/layout/HairlineSpacer';
import { Spacer } from '@/kit/layout/Spacer';
import { Screen } from '@/kit/screens/Screen';
import type { UserModel } from '@/models/entities/UserModel';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';
import { createEntry } from './createEntry';
import { DrawerHeader } from './DrawerHeader';
import { type DrawerItem, DrawerNavItem } from './DrawerNavItem';
import { navigateToHelp } from './navigateToHelp';
import { useDrawerList } from './useDrawerList';

/** The menu of the app on a phone. */
export default observer(function Drawer({ navigation }: RouteScreenProps<'Drawer'>) {
  const user = useCurrentUser();
  return (
    <Screen safe scroll>
      {user && <DrawerHeader navigation={navigation} user={user} />}
      {user && <Lists navigation={navigation} user={user} />}
    </Screen>
  );
});

/**
 * A component of its own, because useDrawerList needs a user and a hook must not be called
 * conditionally. The parent mounts it only once there is a user.
 */
const Lists = observer(function Lists(props: { navigation: AppNavigation; user: UserModel }) {
  const items = useDrawerList(props.navigation, props.user);
  const smallItems = getSmallList(props.navigation);
  return (
    <>
      {drawList(items)}
      {smallItems && (
        <>
          <HairlineSpacer top="S" />
          <Spacer vertical="S">{drawList(smallItems)}</Spacer>
        </>
      )}
    </>
  );
});

/**
 * The title is the key, so no two entries of one list may share a title.
 */
const drawList = (items: DrawerItem[]) =>
  items.map((item) => <DrawerNavItem key={item.title} {...item} />);

/** A tenant's network has nothing of the kind. */
function getSmallList(navigation: AppNavigation): DrawerItem[] | undefined {
  const { i18n } = serviceLocator;
  // Undefined instead of an empty list also leaves out the hairline and its spacing.
  if (IS_TENANT) return undefined;
  // An entry may be null, and those are dropped here before anything is drawn. Help needs no route
  // in the app, so it is written out by hand.
  return [
    createEntry(navigation, i18n.t('earnScreen.title', { TENANT }), 'EarnModal'),
    createEntry(navigation, i18n.t('analytics.title'), 'Analytics'),
    { title: i18n.t('help'), onPress: navigateToHelp },
  ].filter((item) => item !== null);
}
