import { StyleSheet, View } from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { type NavigationItem, withIconName } from '../customNavigation';
import { DiscoveryTabIcon } from '../tabs/DiscoveryTabIcon';
import { NavigationIcon } from '../tabs/NavigationIcon';
import { NotificationsTabIcon } from '../tabs/NotificationsTabIcon';
import { CoreToCustomMap } from './useVerticalScreenProps';

/** For the entries whose icon the network does not choose. */
const ICONS: Readonly<Record<string, IconName>> = {
  Newsfeed: 'home',
  ChatListStack: 'chat',
  Profile: 'profile',
  Groups: 'group',
  Boosts: 'boost',
  Supervelm: 'supervelm',
  Wallet: 'bank',
  AffiliateProgram: 'affiliate',
  VelmsZuro: 'queue',
  Settings: 'cog',
};

const { margin } = StyleSheet.create({ margin: { marginLeft: 4 } });

interface DrawerEntryIconProps {
  route: string;
  active: boolean;
  /** How the network arranges its sections, if it does. */
  items?: NavigationItem[];
}

export function DrawerEntryIcon({ route, active, items }: DrawerEntryIconProps) {
  const id = CoreToCustomMap[route] ?? route;
  const item = items?.find((each) => each.id === id);
  const icon = item && withIconName(item).iconId;
  if (route === 'Explore') return <DiscoveryTabIcon active={active} icon={icon} style={margin} />;
  if (route === 'Notifications') return <NotificationsTabIcon active={active} style={margin} />;
  return (
    <View style={margin}>
      {icon ? (
        <NavigationIcon active={active} name={icon} />
      ) : (
        <Icon active={active} activeColor="PrimaryText" name={ICONS[route]} size="large" />
      )}
    </View>
  );
}
