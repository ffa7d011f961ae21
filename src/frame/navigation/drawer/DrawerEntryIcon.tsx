/*
 * Chooses the icon of one drawer entry: the network's own choice first, then the one from
 * `SECTIONS`. Explore and Notifications go to components that add a badge.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import { type NavigationItem, withIconName } from '../customNavigation';
import { SECTIONS } from '../sections';
import { DiscoveryTabIcon } from '../tabs/DiscoveryTabIcon';
import { NavigationIcon } from '../tabs/NavigationIcon';
import { NotificationsTabIcon } from '../tabs/NotificationsTabIcon';

const { margin } = StyleSheet.create({ margin: { marginLeft: 4 } });

interface DrawerEntryIconProps {
  route: string;
  active: boolean;
  /** How the network arranges its sections, if it does. */
  items?: NavigationItem[];
}

export function DrawerEntryIcon({ route, active, items }: DrawerEntryIconProps) {
  const section = SECTIONS.find(({ drawer }) => drawer.route === route);
  // Entries are keyed by route, but items by id: "Explore" is looked up as "explore". A link such
  // as "17" belongs to no section and its route is the item's id already.
  const item = items?.find(({ id }) => id === (section?.id ?? route));
  // Stays undefined without a matching item, and the section's icon is drawn.
  const icon = item && withIconName(item).iconId;
  if (route === 'Explore') return <DiscoveryTabIcon active={active} icon={icon} style={margin} />;
  if (route === 'Notifications') return <NotificationsTabIcon active={active} style={margin} />;
  return (
    <View style={margin}>
      {icon ? (
        <NavigationIcon active={active} name={icon} />
      ) : (
        <Icon active={active} activeColor="PrimaryText" name={section?.drawer.icon} size="large" />
      )}
    </View>
  );
}
