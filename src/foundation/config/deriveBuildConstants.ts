/*
 * Turns a build record, the hosts and a few facts about the device into one flat table of
 * constants. It reads no globals and keeps no state, so invented builds can be tried in tests.
 * Three decisions at the top shape the table: whether the app name is exactly 'Velms', on which
 * side of the limit the build number lies, and which two background colours the shades are
 * computed from.
 */
import tinycolor from 'tinycolor2';
import {
  type BuildRecord,
  FIRST_SIDE_LOADED_BUILD,
  type networkHosts,
} from '../../../build.config';

interface Build {
  record: BuildRecord;
  hosts: typeof networkHosts;
  /** Nothing where the build has no environment configuration at all. */
  environment?: { ENV?: string };
  buildNumber: string;
  isIos: boolean;
  isIpad: boolean;
}

/**
 * Lowers the HSL lightness by `points` of a hundred, stopping at 0, and writes eight digits with
 * the alpha last: '#FFFFFF' less 10 gives '#e6e6e6ff'.
 */
const darken = (colour: string, points: number) => tinycolor(colour).darken(points).toHex8String();
/**
 * Raises the lightness and leaves hue and saturation alone: '#010100' goes from about 0.2 to 3.0
 * with 2.8 points, which is '#0f0f00ff'.
 */
const lighten = (colour: string, points: number) =>
  tinycolor(colour).lighten(points).toHex8String();

/** Works out what a build is called, shows and talks to. `constants.ts` has the values of this one. */
export function deriveBuildConstants(build: Build) {
  const { record, hosts, environment } = build;
  // No environment at all means 'test'; an environment whose ENV is missing or empty means
  // 'production'.
  const env = environment ? environment.ENV || 'production' : 'test';
  // Text without a leading number gives NaN, which is neither below the limit nor at or above it.
  // Such a build has both store flags and the side-loaded flag false, so one flag cannot be
  // written as the negation of the other.
  const buildNumber = parseInt(build.buildNumber, 10);
  const isFromStore = buildNumber < FIRST_SIDE_LOADED_BUILD;
  const isTenant = record.APP_NAME !== 'Velms';
  const isOwnNetwork = !isTenant;
  // `||` lets an empty string take the default as well; `??` would pass it on to tinycolor, which
  // reads it as black.
  const light = record.BACKGROUND_COLOR_LIGHT || '#FFFFFF';
  const dark = record.BACKGROUND_COLOR_DARK || '#010100';
  // One trailing slash is dropped because '/graphql' is appended below. `VELMS_PRO` appends 'pro'
  // directly, so `hosts.web` has to keep its own.
  const contentServer = hosts.content.replace(/\/$/, '');

  return {
    IS_IOS: build.isIos,
    IS_IPAD: build.isIpad,
    ENV: env,
    IS_REVIEW: env === 'review',
    GOOGLE_PLAY_STORE: isFromStore,
    IS_ANDROID_OSS: buildNumber >= FIRST_SIDE_LOADED_BUILD,
    IS_FROM_STORE: isFromStore,

    IS_TENANT: isTenant,
    IS_TENANT_PREVIEW: isTenant && record.IS_PREVIEW,
    TENANT: record.APP_NAME,
    TENANT_ID: record.TENANT_ID,
    TENANT_THEME: record.THEME === 'light' ? 0 : 1,
    TENANT_IS_NON_PROFIT: record.IS_NON_PROFIT,
    WELCOME_LOGO: record.WELCOME_LOGO,
    LANDING_PAGE_LOGGED_IN: record.APP_LANDING_PAGE_LOGGED_IN,
    NAVIGATION_LINKS: record.NAVIGATION_LINKS ?? [],
    TRACKING_TRANSPARENCY_ENABLED: record.APP_TRACKING_MESSAGE_ENABLED,

    SUPERVELM_ENABLED: isOwnNetwork,
    WIRE_ENABLED: isOwnNetwork,
    BOOST_POST_ENABLED: isOwnNetwork,
    BOOSTS_ENABLED: isOwnNetwork,
    WALLET_ENABLED: isOwnNetwork,
    AFFILIATES_ENABLED: isOwnNetwork,
    MEMBERSHIP_TIERS_ENABLED: isOwnNetwork,
    NEWSFEED_FORYOU_ENABLED: isOwnNetwork,
    PRO_ZURO_SUBSCRIPTION_ENABLED: isOwnNetwork,
    CHAT_ENABLED: isOwnNetwork,

    ACCENT_COLOR_LIGHT: record.ACCENT_COLOR_LIGHT,
    ACCENT_COLOR_DARK: record.ACCENT_COLOR_DARK,
    BACKGROUND_PRIMARY_COLOR_LIGHT: light,
    BACKGROUND_PRIMARY_HIGHLIGHT_COLOR_LIGHT: darken(light, 1.8),
    BACKGROUND_SECONDARY_COLOR_LIGHT: darken(light, 3),
    BACKGROUND_TERTIARY_COLOR_LIGHT: darken(light, 10),
    BACKGROUND_PRIMARY_COLOR_DARK: dark,
    BACKGROUND_PRIMARY_HIGHLIGHT_COLOR_DARK: lighten(dark, 2.8),
    BACKGROUND_SECONDARY_COLOR_DARK: lighten(dark, 11.4),
    BACKGROUND_TERTIARY_COLOR_DARK: lighten(dark, 15),

    APP_URI: record.API_URL,
    APP_API_URI: record.API_URL,
    APP_HOST: record.APP_HOST,
    /** A server that is spoken to in the clear, as the sandbox is, has its socket in the clear too. */
    SOCKET_URI: `${record.API_URL.startsWith('http:') ? 'ws' : 'wss'}://${record.APP_HOST}`,
    APP_SCHEME_URI: `${record.APP_SCHEME}://`,
    VELMS_CDN_URI: isTenant ? record.API_URL : hosts.media,
    /** The media host of our own network, whatever the build. */
    DEFAULT_CDN_URI: hosts.media,
    VELMS_ASSETS_CDN_URI: hosts.assets,
    STRAPI_URI: contentServer,
    STRAPI_API_URI: `${contentServer}/graphql`,
    /** The web site of our own network, whatever the build. */
    VELMS_URI: hosts.web,
    VELMS_PRO: `${hosts.web}pro`,
    VELMS_MOBILE_URI: hosts.mobileWeb,
    POSTHOG_HOST: hosts.analytics,
    POSTHOG_API_KEY: record.POSTHOG_API_KEY,
    STORE_REVIEW_LINK: `market://details?id=${record.APP_ANDROID_PACKAGE}`,
  };
}
