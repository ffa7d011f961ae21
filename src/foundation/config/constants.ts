import { Platform } from 'react-native';
import { buildNumber, isIpad } from '@/platform/application';
import { buildRecord, networkHosts } from '../../../build.config';
import { deriveBuildConstants } from './deriveBuildConstants';

export const {
  IS_IOS,
  IS_IPAD,
  ENV,
  IS_REVIEW,
  GOOGLE_PLAY_STORE,
  IS_ANDROID_OSS,
  IS_FROM_STORE,

  IS_TENANT,
  IS_TENANT_PREVIEW,
  TENANT,
  TENANT_ID,
  TENANT_THEME,
  TENANT_IS_NON_PROFIT,
  WELCOME_LOGO,
  LANDING_PAGE_LOGGED_IN,
  NAVIGATION_LINKS,
  TRACKING_TRANSPARENCY_ENABLED,

  SUPERVELM_ENABLED,
  WIRE_ENABLED,
  BOOST_POST_ENABLED,
  BOOSTS_ENABLED,
  WALLET_ENABLED,
  AFFILIATES_ENABLED,
  MEMBERSHIP_TIERS_ENABLED,
  NEWSFEED_FORYOU_ENABLED,
  PRO_ZURO_SUBSCRIPTION_ENABLED,
  CHAT_ENABLED,

  ACCENT_COLOR_LIGHT,
  ACCENT_COLOR_DARK,
  BACKGROUND_PRIMARY_COLOR_LIGHT,
  BACKGROUND_PRIMARY_HIGHLIGHT_COLOR_LIGHT,
  BACKGROUND_SECONDARY_COLOR_LIGHT,
  BACKGROUND_TERTIARY_COLOR_LIGHT,
  BACKGROUND_PRIMARY_COLOR_DARK,
  BACKGROUND_PRIMARY_HIGHLIGHT_COLOR_DARK,
  BACKGROUND_SECONDARY_COLOR_DARK,
  BACKGROUND_TERTIARY_COLOR_DARK,

  APP_URI,
  APP_API_URI,
  APP_HOST,
  SOCKET_URI,
  APP_SCHEME_URI,
  VELMS_CDN_URI,
  DEFAULT_CDN_URI,
  VELMS_ASSETS_CDN_URI,
  STRAPI_URI,
  STRAPI_API_URI,
  VELMS_URI,
  VELMS_PRO,
  VELMS_MOBILE_URI,
  POSTHOG_HOST,
  POSTHOG_API_KEY,
  STORE_REVIEW_LINK,
} = deriveBuildConstants({
  record: buildRecord,
  hosts: networkHosts,
  environment: process.env.NODE_ENV === 'test' ? undefined : { ENV: process.env.EXPO_PUBLIC_ENV },
  buildNumber,
  isIos: Platform.OS === 'ios',
  isIpad,
});

export const ONCHAIN_ENABLED: boolean = false;
export const LIQUIDITY_ENABLED: boolean = false;

/** The channel of our own network. */
export const VELMS_GUID = '100000000000000519';
/** The channel whose avatar stands for those that have none. */
export const DEFAULT_AVATAR_GUID = '100000000000000000';
/** The store package of the network's separate chat app. */
export const ANDROID_CHAT_APP = 'com.velms.chat';

/** How long a request may take, in milliseconds. */
export const NETWORK_TIMEOUT = 15_000;
/** The longest comment or chat message, in characters. */
export const CHAR_LIMIT = 1500;
/** Width in pixels of the small picture that stands in for a large one. */
export const DATA_SAVER_THUMB_RES = 96;
/** The longest side of an uploaded picture, in pixels. */
export const IMAGE_MAX_SIZE = 2048;
/** In milliseconds. */
export const NEWSFEED_NEW_POST_POLL_INTERVAL = 30_000;
/** New members see no boosts in their first week; in seconds. */
export const BOOSTS_DELAY = 604_800;

/** Points that each event adds to the usage score. */
export const USAGE_SCORES = {
  viewPost: 0.1,
  appSession: 1,
  upvote: 2,
  downvote: -1,
  revelm: 3,
  createPost: 5,
  comment: 5,
} as const;
/** Only members above this usage score are asked to rate the app. */
export const RATING_APP_SCORE_THRESHOLD = 20;

/** Keys in the app storage that send requests to the network's staging or canary servers. */
export const STAGING_KEY = 'staging';
export const CANARY_KEY = 'canary';
