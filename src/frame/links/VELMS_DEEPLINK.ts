import type { RouteName } from '../navigation/routes';

/** A screen, with the navigators around it when they have to be opened too. */
type ScreenPath = RouteName | `${RouteName}/${RouteName}` | `App/ChatStack/${RouteName}`;

/** A path of the web site, the screen that shows the same, how to open it, and what it is always given. */
export type LinkRow = readonly [
  pattern: string,
  screen: ScreenPath | 'Redirect',
  type?: 'push' | 'navigate',
  routeParams?: Readonly<Record<string, string>>,
];

/**
 * Where the links of the web site lead in the app. The first row that fits counts. What the app has no
 * screen for is marked "Redirect" and opens in a browser.
 */
export const VELMS_DEEPLINK = [
  ['zuro', 'Redirect'],
  ['token', 'Redirect'],
  ['help', 'Redirect'],
  ['canary', 'Redirect'],
  ['mobile', 'Redirect'],
  ['content-policy', 'Redirect'],
  ['jobs', 'Redirect'],
  ['upgrades', 'Redirect'],
  ['pro', 'Redirect'],
  ['pay', 'Redirect'],
  ['nodes', 'Redirect'],
  ['login', 'Redirect'],
  ['boost', 'Redirect'],
  ['rewards', 'Redirect'],
  ['memberships', 'Redirect'],
  ['youtube-migration', 'Redirect'],
  ['branding', 'Redirect'],
  ['localization', 'Redirect'],
  ['chat/rooms', 'ChatListStack/ChatsList', 'navigate'],
  ['chat/rooms/:roomGuid', 'App/ChatStack/Chat', 'navigate'],
  ['groups', 'Groups/GroupsList'],
  ['groups/memberships', 'Groups/GroupsList'],
  ['groups/profile/:guid/feed', 'GroupView'],
  ['groups/profile/:guid', 'GroupView'],
  ['group/:guid/feed', 'GroupView'],
  ['group/:guid/latest', 'GroupView'],
  ['group/:guid/top', 'GroupView'],
  ['group/:guid/member', 'GroupView'],
  ['notifications', 'Notifications', 'navigate'],
  ['notifications/:version', 'Notifications', 'navigate'],
  ['groups/:filter', 'Groups/GroupsList'],
  ['newsfeed', 'Newsfeed/MainFeed', 'navigate'],
  ['newsfeed/:guid', 'App/Activity'],
  ['media/:guid', 'Activity'],
  ['channels/:username', 'Channel'],
  ['blog/:filter', 'Redirect'],
  ['blog/view/:guid', 'BlogView'],
  ['composer', 'Compose', 'navigate'],
  ['discovery', 'Discovery/Discovery', 'navigate'],
  [':user/blog/:slug', 'BlogView'],
  [':username', 'Channel'],
  ['wallet/:currency/:section', 'More/Wallet', 'navigate'],
  ['analytics/dashboard/:type/:subtype', 'More/Analytics', 'navigate'],
  ['analytics/dashboard/:type', 'More/Analytics', 'navigate'],
  ['discovery/search', 'DiscoverySearch'],
  ['discovery/zuro/:tab', 'More/ZuroDiscoveryScreen', 'navigate'],
  ['discovery/:tab', 'Discovery/Discovery', 'navigate'],
  ['supervelm/inbox', 'More/SupervelmConsole', 'navigate', { tab: 'inbound' }],
  ['supervelm/outbox', 'More/SupervelmConsole', 'navigate', { tab: 'outbound' }],
  // Tablets have a section of that name, which lists all offers.
  ['supervelm/:guid', 'App/Supervelm', 'navigate'],
  ['boost/boost-console', 'BoostConsole', 'navigate'],
  ['boost/console/newsfeed/history', 'BoostConsole', 'navigate'],
] as const satisfies LinkRow[];
