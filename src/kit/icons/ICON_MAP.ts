/*
 * Ties the names that screens use to glyphs of several icon fonts, as plain data without state.
 * `Glyph` gets an entry through `getIconEntry`, waits for the entry's font and then draws the
 * character at `code`; it never reads the glyph's `name`, which serves the test that compares both
 * with the font's own list. Size ratio, shift and rotation are left to the components that wrap a
 * glyph, since `Glyph` takes from the entry only font and code. The type of permitted names is
 * derived from the map itself, so an entry is added in one place.
 */
import type { ViewStyle } from 'react-native';

import type { IconFont } from './iconFonts';

/** How an icon of the app is drawn. */
export interface IconEntry {
  /**
   * Font, name and code belong together: change one and the others have to follow. The same name
   * has another code in each font, as `close` is 0xe5cd in `material` but 0xf24a in `ionicon`, and
   * a code used with the wrong font draws a different character or none. The codes of
   * `material-community` lie above 0xffff, which is why `Glyph` uses `String.fromCodePoint`;
   * `String.fromCharCode` would cut 0xf0415 down to 0x0415.
   */
  font: IconFont;
  /** The glyph's name in its font. */
  name: string;
  /** The glyph's place in its font, so that no screen has to load the names of all glyphs. */
  code: number;
  /** Size of the glyph in relation to the icon's. */
  ratio?: number;
  /** Moves the glyph down by so many points. Only `IconNext` does. */
  top?: number;
  /** Turns the icon. Only `Icon` does. */
  transform?: ViewStyle['transform'];
}

/** The icons by the names that screens use. A new one needs its glyph's code; the test tells it. */
export const ICON_MAP = {
  // Material Icons
  'info-circle': { font: 'material', name: 'info', code: 0xe88e },
  ai: { font: 'material', name: 'smart-toy', code: 0xf06c },
  'info-outline': { font: 'material', name: 'info-outline', code: 0xe88f },
  warning: { font: 'material', name: 'warning', code: 0xe002 },
  list: { font: 'material', name: 'format-list-bulleted', code: 0xe241 },
  more: { font: 'material', name: 'more-vert', code: 0xe5d4, ratio: 0.92 },
  'more-horiz': { font: 'material', name: 'more-horiz', code: 0xe5d3, ratio: 0.92 },
  tags: { font: 'material', name: 'local-offer', code: 0xe54e, ratio: 0.92 },
  close: { font: 'material', name: 'close', code: 0xe5cd, ratio: 0.92 },
  founder: { font: 'material', name: 'flight-takeoff', code: 0xe905 },
  verified: { font: 'material', name: 'verified-user', code: 0xe8e8, ratio: 0.98 },
  'thumb-up': { font: 'material', name: 'thumb-up', code: 0xe8dc, ratio: 0.96 },
  'thumb-down': { font: 'material', name: 'thumb-down', code: 0xe8db, ratio: 0.96 },
  'chat-off': { font: 'material', name: 'speaker-notes-off', code: 0xe92a, top: 2 },
  share: { font: 'material', name: 'ios-share', code: 0xe6b8, top: -2 },
  'zuro-circle-outline': { font: 'material', name: 'add-circle-outline', code: 0xe148 },
  profile: { font: 'material', name: 'person', code: 0xe7fd },
  chat: { font: 'material', name: 'message', code: 0xe0c9, ratio: 0.92, top: 2 },
  settings: { font: 'material', name: 'settings', code: 0xe8b8 },
  money: { font: 'material', name: 'attach-money', code: 0xe227, ratio: 1.04 },
  analytics: { font: 'material', name: 'insights', code: 0xf092 },
  queue: { font: 'material', name: 'add-to-queue', code: 0xe05c },
  sms: { font: 'material', name: 'sms', code: 0xe625 },
  'date-range': { font: 'material', name: 'date-range', code: 0xe916 },
  delete: { font: 'material', name: 'delete', code: 0xe872 },
  logout: { font: 'material', name: 'logout', code: 0xe9ba },
  'radio-button-on': { font: 'material', name: 'radio-button-on', code: 0xe837 },
  'radio-button-off': { font: 'material', name: 'radio-button-off', code: 0xe836 },
  email: { font: 'material', name: 'email', code: 0xe0be },
  alarm: { font: 'material', name: 'alarm', code: 0xe855 },
  article: { font: 'material', name: 'article', code: 0xef42 },
  attach_money: { font: 'material', name: 'attach-money', code: 0xe227 },
  ads_click: { font: 'material', name: 'ads-click', code: 0xe762 },
  insights: { font: 'material', name: 'insights', code: 0xf092 },
  ssid_chart: { font: 'material', name: 'equalizer', code: 0xe01d },
  shopping_bag: { font: 'material', name: 'shopping-bag', code: 0xf1cc },
  hub: { font: 'material', name: 'grain', code: 0xe3ea },
  trending_up: { font: 'material', name: 'trending-up', code: 0xe8e5 },
  dynamic_feed: { font: 'material', name: 'dynamic-feed', code: 0xea14 },
  groups: { font: 'material', name: 'groups', code: 0xf233 },
  lock_open: { font: 'material', name: 'lock-open', code: 0xe898 },
  add_to_queue: { font: 'material', name: 'add-to-queue', code: 0xe05c },
  payments: { font: 'material', name: 'payments', code: 0xef63 },
  star: { font: 'material', name: 'star', code: 0xe838 },
  account_balance_wallet: { font: 'material', name: 'account-balance-wallet', code: 0xe850 },
  'triangle-down': {
    font: 'material',
    name: 'play-arrow',
    code: 0xe037,
    transform: [{ rotate: '90deg' }],
  },
  'triangle-up': {
    font: 'material',
    name: 'play-arrow',
    code: 0xe037,
    transform: [{ rotate: '270deg' }],
  },
  globe: { font: 'material', name: 'language', code: 0xe894 },
  ignite: { font: 'material', name: 'local-fire-department', code: 0xef55 },
  'pause-circle': { font: 'material', name: 'pause-circle', code: 0xe1a2 },
  'play-circle': { font: 'material', name: 'play-circle', code: 0xe1c4 },
  'stop-circle': { font: 'material', name: 'stop-circle', code: 0xef71 },
  'playlist-add': { font: 'material', name: 'playlist-add', code: 0xe03b },
  'playlist-remove': { font: 'material', name: 'playlist-remove', code: 0xeb80 },
  'replay-10': { font: 'material', name: 'replay-10', code: 0xe059 },
  'forward-10': { font: 'material', name: 'forward-10', code: 0xe056 },
  'download-for-offline': { font: 'material', name: 'download-for-offline', code: 0xf000 },
  'offline-pin': { font: 'material', name: 'offline-pin', code: 0xe90a },
  downloading: { font: 'material', name: 'downloading', code: 0xf001 },
  headphones: { font: 'material', name: 'headphones', code: 0xf01f },
  speed: { font: 'material', name: 'speed', code: 0xe9e4 },
  compose: { font: 'material', name: 'edit', code: 0xe3c9 },
  house: { font: 'material', name: 'home', code: 0xe88a },
  tag: { font: 'material', name: 'tag', code: 0xe9ef },
  people: { font: 'material', name: 'group', code: 0xe7ef },
  'chat-bubble': { font: 'material', name: 'chat-bubble', code: 0xe0ca },
  'question-mark': { font: 'material', name: 'question-mark', code: 0xeb8b },
  'playlist-play': { font: 'material', name: 'playlist-play', code: 0xe05f },
  'play-arrow': { font: 'material', name: 'play-arrow', code: 0xe037 },
  'arrow-drop-down': { font: 'material', name: 'arrow-drop-down', code: 0xe5c5 },
  'filter-alt': { font: 'material', name: 'filter-alt', code: 0xef4f },

  // Material Design Icons
  dev: { font: 'material-community', name: 'dev-to', code: 0xf0d6e },
  pro: { font: 'material-community', name: 'professional-hexagon', code: 0xf042d },
  info: { font: 'material-community', name: 'information-variant', code: 0xf064e },
  binoculars: { font: 'material-community', name: 'binoculars', code: 0xf00a5 },
  supervelm: { font: 'material-community', name: 'lightbulb', code: 0xf0335 },
  explore: { font: 'material-community', name: 'compass', code: 0xf018b },
  filter: { font: 'material-community', name: 'filter', code: 0xf0232 },
  refresh: { font: 'material-community', name: 'refresh', code: 0xf0450 },
  calendar: { font: 'material-community', name: 'calendar', code: 0xf00ed },
  cog: { font: 'material-community', name: 'cog', code: 0xf0493 },
  'account-multi': { font: 'material-community', name: 'account-box-multiple', code: 0xf0934 },
  revelm: { font: 'material-community', name: 'repeat', code: 0xf0456, ratio: 1.04, top: -1 },
  boost: { font: 'material-community', name: 'trending-up', code: 0xf0535, ratio: 1.04 },
  'share-alt': { font: 'material-community', name: 'share-variant', code: 0xf0497, ratio: 0.96 },
  zuro: { font: 'material-community', name: 'plus', code: 0xf0415 },
  plus: { font: 'material-community', name: 'plus', code: 0xf0415 },
  minus: { font: 'material-community', name: 'minus', code: 0xf0374 },
  check: { font: 'material-community', name: 'check', code: 0xf012c },
  'checkbox-marked': { font: 'material-community', name: 'checkbox-marked', code: 0xf0132 },
  'checkbox-blank': { font: 'material-community', name: 'checkbox-blank-outline', code: 0xf0131 },
  'zuro-circle': { font: 'material-community', name: 'plus-circle', code: 0xf0417 },
  'chat-solid': { font: 'material-community', name: 'message', code: 0xf0361, ratio: 0.92, top: 2 },
  'message-plus': { font: 'material-community', name: 'message-plus', code: 0xf0653 },
  'chevron-left': { font: 'material-community', name: 'chevron-left', code: 0xf0141 },
  'chevron-right': { font: 'material-community', name: 'chevron-right', code: 0xf0142 },
  'chevron-down': { font: 'material-community', name: 'chevron-down', code: 0xf0140 },
  'chevron-up': { font: 'material-community', name: 'chevron-up', code: 0xf0143 },
  bank: { font: 'material-community', name: 'bank', code: 0xf0070 },
  group: { font: 'material-community', name: 'account-multiple', code: 0xf000e },
  notification: { font: 'material-community', name: 'bell', code: 0xf009a, ratio: 0.94, top: -2 },
  'close-circle': { font: 'material-community', name: 'close-circle', code: 0xf0159 },
  tune: { font: 'material-community', name: 'tune', code: 0xf062e },
  'arrow-up': { font: 'material-community', name: 'arrow-up', code: 0xf005d },
  'arrow-right': { font: 'material-community', name: 'arrow-right', code: 0xf0054 },
  'menu-up': { font: 'material-community', name: 'menu-up', code: 0xf0360 },
  'menu-down': { font: 'material-community', name: 'menu-down', code: 0xf035d },
  'menu-right': { font: 'material-community', name: 'menu-right', code: 0xf035f },
  'star-outline': { font: 'material-community', name: 'star-outline', code: 0xf04d2 },
  cart: { font: 'material-community', name: 'cart', code: 0xf0110 },
  'login-variant': { font: 'material-community', name: 'login-variant', code: 0xf05fc },
  'alpha-s-circle': { font: 'material-community', name: 'alpha-s-circle', code: 0xf0c22 },
  network: { font: 'material-community', name: 'network-outline', code: 0xf0c9d },
  web_zuro: { font: 'material-community', name: 'web-plus', code: 0xf0033 },
  palette_swatch: { font: 'material-community', name: 'palette-swatch-variant', code: 0xf195a },
  pencil: { font: 'material-community', name: 'pencil', code: 0xf03eb },
  account_edit: { font: 'material-community', name: 'account-edit', code: 0xf06bc },
  rocket: { font: 'material-community', name: 'rocket-launch', code: 0xf14de },
  affiliate: { font: 'material-community', name: 'hand-heart', code: 0xf10f1 },
  'zuro-box': { font: 'material-community', name: 'plus-box', code: 0xf0416 },
  'swap-horizontal': { font: 'material-community', name: 'swap-horizontal', code: 0xf04e1 },
  'close-circle-outline': {
    font: 'material-community',
    name: 'close-circle-outline',
    code: 0xf015a,
  },
  'alert-octagon': { font: 'material-community', name: 'alert-octagon', code: 0xf0029 },

  // Ionicons
  creator: { font: 'ionicon', name: 'color-palette', code: 0xf27d },
  send: { font: 'ionicon', name: 'send', code: 0xf565 },
  camera: { font: 'ionicon', name: 'camera-sharp', code: 0xf1e0 },
  search: { font: 'ionicon', name: 'search', code: 0xf55f, ratio: 0.96 },
  menu: { font: 'ionicon', name: 'menu', code: 0xf451 },
  'flag-outline': { font: 'ionicon', name: 'flag-outline', code: 0xf311 },
  'share-social': { font: 'ionicon', name: 'share-social', code: 0xf574 },
  'remove-circle': { font: 'ionicon', name: 'remove-circle-outline', code: 0xf522 },
  'add-circle': { font: 'ionicon', name: 'add-circle-outline', code: 0xf105 },
  'md-checkmark': { font: 'ionicon', name: 'checkmark-sharp', code: 0xf228 },
  checkmark: { font: 'ionicon', name: 'checkmark', code: 0xf21d },
  eye: { font: 'ionicon', name: 'eye', code: 0xf2e6 },
  eye_off: { font: 'ionicon', name: 'eye-off', code: 0xf2e7 },
  'warning-triangle': { font: 'ionicon', name: 'warning', code: 0xf628 },
  'info-disc': { font: 'ionicon', name: 'information-circle', code: 0xf398 },
  'cloud-offline': { font: 'ionicon', name: 'cloud-offline-outline', code: 0xf25b },
  'arrow-down': { font: 'ionicon', name: 'arrow-down', code: 0xf12d },
  cross: { font: 'ionicon', name: 'close', code: 0xf24a },
  'cross-disc': { font: 'ionicon', name: 'close-circle-sharp', code: 0xf24d },
  play: { font: 'ionicon', name: 'play', code: 0xf4c6 },
  pause: { font: 'ionicon', name: 'pause', code: 0xf493 },
  expand: { font: 'ionicon', name: 'expand', code: 0xf2e0 },
  'volume-high': { font: 'ionicon', name: 'volume-high', code: 0xf613 },
  'volume-mute': { font: 'ionicon', name: 'volume-mute', code: 0xf61c },

  // Feather
  image: { font: 'feather', name: 'image', code: 0xf185 },
  edit: { font: 'feather', name: 'edit', code: 0xf15f },
  download: { font: 'feather', name: 'download', code: 0xf15b },
  'external-link': { font: 'feather', name: 'external-link', code: 0xf162, ratio: 0.8 },

  // Fontisto
  hashtag: { font: 'fontisto', name: 'hashtag', code: 0xeab6, ratio: 0.86 },
  facebook: { font: 'fontisto', name: 'facebook', code: 0xe918 },
  twitter: { font: 'fontisto', name: 'twitter', code: 0xe942, ratio: 0.8 },

  // Font Awesome 4
  subscriptions: { font: 'font-awesome', name: 'group', code: 0xf0c0, ratio: 0.8 },

  // Font Awesome 5 Free
  coins: { font: 'font-awesome-5', name: 'coins', code: 0xf51e, ratio: 0.92 },

  // Evil Icons
  user: { font: 'evilicon', name: 'user', code: 0xf145, ratio: 1.05 },
  exclamation: { font: 'evilicon', name: 'exclamation', code: 0xf115 },

  // Entypo
  home: { font: 'entypo', name: 'home', code: 0xf1c3, ratio: 0.96 },
} as const satisfies Record<string, IconEntry>;

/**
 * The exact keys survive because the map is checked with `satisfies`; annotated as a
 * `Record<string, IconEntry>` it would make this plain `string`, and a misspelt name would
 * compile. Removing or renaming a key therefore shows up as a type error wherever the name is
 * typed. Names that share a glyph are not always interchangeable: `money` and `attach_money` are
 * both 0xe227, but only the first has a ratio of 1.04, and `triangle-up` and `triangle-down` are
 * both 0xe037 and differ only in their rotation, 270 against 90 degrees.
 */
export type IconName = keyof typeof ICON_MAP;
