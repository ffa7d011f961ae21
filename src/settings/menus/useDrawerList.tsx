/*
 * Puts together the drawer's rows. The upper part comes from the custom menu if there is one and
 * from the built-in features otherwise; Settings and the downloads follow in either case. Most
 * rows pass through createEntry, which yields null for a route that the build does not have, and
 * conditions add false, so the hook filters the whole list once at the end. The assistant's row
 * and links to addresses have no route of their own and carry their own handlers.
 */
import { useCreateChatRoom } from '@/channels/buttons/useCreateChatRoom';
import {
  AFFILIATES_ENABLED,
  BOOSTS_ENABLED,
  GOOGLE_PLAY_STORE,
  IS_IOS,
  SUPERVELM_ENABLED,
  WALLET_ENABLED,
} from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { type NavigationItem, useCustomNavigationMenu } from '@/frame/navigation/customNavigation';
import type { AppNavigation, RouteArguments, RouteName } from '@/frame/navigation/routes';
import { NavigationIcon } from '@/frame/navigation/tabs/NavigationIcon';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import type { UserModel } from '@/models/entities/UserModel';
import { canOpen, createEntry } from './createEntry';
import type { DrawerItem } from './DrawerNavItem';

type Items = (DrawerItem | false | null)[];

/** What the menu offers first: the features of our own network, or what a tenant's network puts there. */
export function useDrawerList(navigation: AppNavigation, user: UserModel): DrawerItem[] {
  const { i18n, resolve } = serviceLocator;
  const tenantItems = useCustomNavigationMenu();
  // Counts the keys of the tracks object, so an empty one hides the row even if its screen exists.
  const hasDownloads = Object.keys(resolve('audioPlayer').downloadedTracks).length > 0;
  const item = itemsOf(navigation);
  // Called even if the tenant's items leave it unused, because hooks have to run in the same order
  // on each render.
  const assistant = useAssistant();
  // An empty custom menu still counts as one: the built-in features stay away and only the rows
  // below remain.
  return [
    ...(tenantItems
      ? getTenantItems(tenantItems, navigation, user)
      : getFeatures(navigation, user, assistant)),
    item('settings', i18n.t('moreScreen.settings'), 'Settings'),
    hasDownloads &&
      item('offline-pin', i18n.t('moreScreen.downloadedAudio'), 'DownloadedAudioScreen'),
  ].filter((each) => Boolean(each)) as DrawerItem[];
}

/** Opens the conversation with the member that answers for the network by itself, if there is one. */
function useAssistant(): Pick<DrawerItem, 'icon' | 'onPress'> {
  const { createChatRoom, isLoading } = useCreateChatRoom();
  // The guid is read on the press, so settings that arrive after rendering are still taken into
  // account. Without a guid the press does nothing.
  const open = useSingleTap(async () => {
    const guid = serviceLocator.config.getSettings()?.ai?.default_chat_user_guid;
    if (guid) await createChatRoom([guid]);
  });
  // While the room is being created a spinner of the same place takes the icon's position.
  return { icon: isLoading ? <ActivityIndicator size={24} /> : 'ai', onPress: () => void open() };
}

/**
 * The first call fixes the navigation. The second is generic, so that the parameters are checked
 * against the very route that is named.
 */
const itemsOf =
  (navigation: AppNavigation) =>
  <Name extends RouteName>(
    icon: DrawerItem['icon'],
    title: string,
    route: Name,
    ...params: RouteArguments<Name>
  ): DrawerItem | null => {
    const entry = createEntry(navigation, title, route, ...params);
    // The null has to be passed on: spreading it would make an object with an icon but neither
    // title nor action.
    return entry && { ...entry, icon };
  };

function getFeatures(
  navigation: AppNavigation,
  user: UserModel,
  assistant: Pick<DrawerItem, 'icon' | 'onPress'>,
): Items {
  const { i18n } = serviceLocator;
  // Without zuro the upgrade screen opens for that plan, even if the member has pro; with zuro it
  // opens for pro. The row disappears only when both are there.
  const item = itemsOf(navigation);
  // Whoever has the first plan is offered the next one.
  const pro = user.zuro;
  // The AI row does not go through createEntry, so it has to ask canOpen itself whether the chat
  // exists.
  return [
    item('profile', i18n.t('settings.profile'), 'Channel', { entity: user }),
    canOpen(navigation, 'ChatStack') && { title: 'AI', ...assistant },
    !IS_IOS && item('queue', i18n.t('wire.lock.zuro'), 'ZuroDiscoveryScreen'),
    item('headphones', i18n.t('discovery.filters.audio'), 'DiscoverySearch', {
      t: 'audio',
      f: 'latest',
    }),
    BOOSTS_ENABLED && item('boost', i18n.t('settings.boostConsole'), 'BoostConsole'),
    SUPERVELM_ENABLED && item('supervelm', 'Supervelm', 'SupervelmConsole'),
    WALLET_ENABLED && !GOOGLE_PLAY_STORE && item('bank', i18n.t('moreScreen.wallet'), 'Wallet'),
    AFFILIATES_ENABLED && item('affiliate', 'Affiliate', 'AffiliateProgram'),
    !(user.zuro && user.pro) &&
      item('verified', i18n.t('moreScreen.upgrade'), 'UpgradeScreen', { pro }),
  ];
}

function getTenantItems(
  items: NavigationItem[],
  navigation: AppNavigation,
  user: UserModel,
): Items {
  const { config, resolve } = serviceLocator;
  const item = itemsOf(navigation);
  // Keeps the order of the network's own menu; an item that cannot be shown becomes null or false
  // in its place.
  return items.map(({ id, name, type, url, iconId }) => {
    const icon = <NavigationIcon active name={id === 'channel' ? 'person' : iconId} size={24} />;
    // An item that is not a core one is a plain link, and without an address there is nothing to
    // open.
    if (type !== 'CORE') {
      return url ? { title: name, icon, onPress: () => resolve('openURL').open(url) } : null;
    }
    switch (id) {
      // Needs both the network's setting and the member's permission, besides the route.
      case 'boost':
        return (
          Boolean(config.getSettings()?.tenant?.boost_enabled) &&
          resolve('permissions').canBoost() &&
          item(icon, name, 'BoostConsole')
        );
      case 'channel':
        return item(icon, `@${user.shownName}`, 'Channel', { entity: user });
      case 'groups':
        return item(icon, name, 'GroupsList');
      case 'memberships':
        return item(icon, name, 'TenantMemberships');
      // A core item with an id not handled above gets no row.
      default:
        return null;
    }
  });
}
