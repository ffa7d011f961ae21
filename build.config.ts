/** What sets one build of the app apart from another: its name, address, colours and theme. */
export interface BuildRecord {
  /** Any name but "Velms" makes it the build of a tenant network, without the features of our own. */
  APP_NAME: string;
  APP_SLUG: string;
  APP_SCHEME: string;
  /** Host of the live socket, without scheme or slash. */
  APP_HOST: string;
  APP_IOS_BUNDLE: string;
  APP_ANDROID_PACKAGE: string;
  APP_SPLASH_RESIZE: 'contain' | 'cover' | 'native';
  IS_PREVIEW: boolean;
  ACCENT_COLOR_LIGHT: string;
  ACCENT_COLOR_DARK: string;
  BACKGROUND_COLOR_LIGHT?: string;
  BACKGROUND_COLOR_DARK?: string;
  ADAPTIVE_ICON: string;
  ADAPTIVE_COLOR: string;
  WELCOME_LOGO: string;
  /** Only tenant builds follow it: "light", or dark for anything else. */
  THEME?: string;
  TENANT_ID?: string | number;
  APP_TRACKING_MESSAGE_ENABLED: boolean;
  APP_TRACKING_MESSAGE: string;
  IS_NON_PROFIT: boolean;
  /** Base of every address on the server; ends with a slash. */
  API_URL: string;
  APP_LANDING_PAGE_LOGGED_IN: string;
  POSTHOG_API_KEY: string;
  /** A tenant's own links among the sections of its app, until its server has been asked for them. */
  NAVIGATION_LINKS?: { id: string; name: string; url: string; iconId: string; order: number }[];
}

/** Build numbers from here on belong to the Android app that is installed without a store. */
export const FIRST_SIDE_LOADED_BUILD = 1_050_000_000;

const velms: BuildRecord = {
  APP_NAME: 'Velms',
  APP_SLUG: 'velms',
  APP_SCHEME: 'velmsapp',
  APP_HOST: 'www.velms.example',
  APP_IOS_BUNDLE: 'com.velms.mobile',
  APP_ANDROID_PACKAGE: 'com.velms.mobile',
  APP_SPLASH_RESIZE: 'contain',
  IS_PREVIEW: false,
  ACCENT_COLOR_LIGHT: '#1B85D6',
  ACCENT_COLOR_DARK: '#FFD048',
  BACKGROUND_COLOR_LIGHT: '#FFFFFF',
  BACKGROUND_COLOR_DARK: '#010101',
  ADAPTIVE_ICON: './assets/images/icon_adaptive.png',
  ADAPTIVE_COLOR: '#ffffff',
  WELCOME_LOGO: 'horizontal',
  THEME: 'dark',
  APP_TRACKING_MESSAGE_ENABLED: false,
  APP_TRACKING_MESSAGE: '',
  IS_NON_PROFIT: false,
  API_URL: 'https://www.velms.example/',
  APP_LANDING_PAGE_LOGGED_IN: 'newsfeed',
  POSTHOG_API_KEY: process.env.EXPO_PUBLIC_POSTHOG_API_KEY ?? '',
};

// Metro writes EXPO_PUBLIC_ variables into the bundle, and only where their names are spelled out.
const tenantRecord = process.env.EXPO_PUBLIC_BUILD_RECORD;
const apiUrl = process.env.EXPO_PUBLIC_API_URL;
/** "/" stands for the server that the page came from. Node, which only reads the names, has no page. */
const page = globalThis.location?.href ?? 'http://localhost/';
const standIn = apiUrl ? new URL(apiUrl, page) : undefined;

/**
 * The record of this build. A tenant build brings its own, as JSON text in EXPO_PUBLIC_BUILD_RECORD;
 * EXPO_PUBLIC_API_URL points any build at one server that stands in for the whole network.
 */
export const buildRecord: BuildRecord = {
  ...(tenantRecord ? (JSON.parse(tenantRecord) as BuildRecord) : velms),
  ...(standIn && { API_URL: standIn.href, APP_HOST: standIn.host }),
};

/** The hosts of our own network, which tenant builds use too; each ends with a slash. */
export const networkHosts = {
  web: standIn?.href ?? 'https://www.velms.example/',
  /** The same site for phones. Its links do not lead back into the app. */
  mobileWeb: standIn?.href ?? 'https://mobile.velms.example/',
  media: standIn?.href ?? 'https://cdn.velms.example/',
  assets: standIn?.href ?? 'https://cdn-assets.velms.example/',
  content: standIn?.href ?? 'https://cms.velms.example/',
  analytics: standIn?.href ?? 'https://analytics.velms.example/',
  /** The web players of live streams. The first knows what was recorded, too. */
  streamPlayers: [
    standIn?.href ?? 'https://player.velms.example/',
    standIn?.href ?? 'https://live.velms.example/',
  ],
};

/** Sites of other services, for which nothing stands in. */
export const helpCenter = 'https://help.velms.example/';
/** What may be boosted, in the words of the help centre. */
export const boostPolicy = `${helpCenter}boost-content-policy`;
export const statusPage = 'https://status.velms.example/';
/** Where members tell others of a link. */
export const tweetPage = 'https://twitter.com/intent/tweet';
export const facebookSharer = 'https://www.facebook.com/sharer/sharer.php';
/** Trades the network's token for others. */
export const tokenExchange = 'https://app.uniswap.org/';
/** Shows what is on the chain to everybody. */
export const blockExplorer = 'https://etherscan.io/';

/** The service that carries the live streams. */
export const streamHost = standIn?.href ?? 'https://livepeer.studio/';
