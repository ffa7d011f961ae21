/*
 * Fills two registries of the navigation as soon as it is loaded: the screens, merged from the
 * lists of the folders, and the parts that the frame shows by name without importing the folders
 * they come from. The merged object has to cover every ScreenName, or the satisfies clause stops
 * compilation. Should two lists share a name, the later spread wins.
 */
import { authScreens } from './auth/screens';
import { boostsScreens } from './boosts/screens';
import { channelsScreens } from './channels/screens';
import { chatScreens } from './chat/screens';
import { composerScreens } from './composer/screens';
import { feedsScreens } from './feeds/screens';
import { frameScreens } from './frame/screens';
import { registerParts } from './frame/navigation/parts';
import type { ScreenLoader } from './frame/navigation/lazyScreen';
import { registerScreens, type ScreenName } from './frame/navigation/screens';
import { mediaScreens } from './media/screens';
import { postsScreens } from './posts/screens';
import { settingsScreens } from './settings/screens';
import { walletScreens } from './wallet/screens';

// Each folder lists its screens; none of them is loaded before it is first shown.
registerScreens({
  ...frameScreens,
  ...authScreens,
  ...mediaScreens,
  ...postsScreens,
  ...feedsScreens,
  ...composerScreens,
  ...channelsScreens,
  ...chatScreens,
  ...boostsScreens,
  ...walletScreens,
  ...settingsScreens,
} satisfies Record<ScreenName, ScreenLoader>);

// What higher folders add to the tabs and the drawer.
registerParts({
  // The import stands inside a function, so a part's module is loaded when its loader is called
  // and not while this list is built. The key is the name to ask for, as MoreStack does with
  // FloatingAudioPlayer.
  CaptureFab: () => import('./composer/entry/CaptureFab'),
  ChatBadge: () => import('./chat/ChatBadge'),
  ChatOutbox: () => import('./chat/ChatOutbox'),
  DiscoveryBadge: () => import('./feeds/discovery/DiscoveryBadge'),
  DrawerCompose: () => import('./composer/entry/DrawerCompose'),
  FloatingAudioPlayer: () => import('./media/audio/FloatingAudioPlayer'),
  NotificationsBadge: () => import('./chat/notifications/NotificationsBadge'),
  PortraitBarLoader: () => import('./feeds/portrait/PortraitBarLoader'),
});
