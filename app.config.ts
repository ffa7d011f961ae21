// Lets Node read the build record, which is TypeScript.
import 'tsx/cjs';

import type { ExpoConfig } from 'expo/config';

import { adaptAndroid } from './android.config';
import { buildRecord, FIRST_SIDE_LOADED_BUILD } from './build.config';
import { version } from './package.json';

const light = buildRecord.BACKGROUND_COLOR_LIGHT || '#FFFFFF';
const dark = buildRecord.BACKGROUND_COLOR_DARK || '#010100';
/** The app of a tenant has one theme, whatever the phone's. */
const only = buildRecord.APP_NAME !== 'Velms' && (buildRecord.THEME === 'light' ? light : dark);

const splash = {
  image: './assets/images/splash.png',
  resizeMode: buildRecord.APP_SPLASH_RESIZE,
  backgroundColor: only || light,
};

/** The faces of the app's font and their weights. Android would look for bold letters in the phone's own font. */
const faces = Object.entries({
  '100Thin': 100,
  '400Regular': 400,
  '400Regular_Italic': 400,
  '500Medium': 500,
  '700Bold': 700,
  '900Black': 900,
}).map(([face, weight]) => {
  const path = `./node_modules/@expo-google-fonts/roboto/${face}/Roboto_${face}.ttf`;
  return { fontFamily: `Roboto_${face}`, fontDefinitions: [{ path, weight }] };
});

/** The icons of the first screen, by the names that the app has for their fonts. Others load when they are needed. */
const icons = Object.entries({
  material: 'MaterialIcons',
  'material-community': 'MaterialCommunityIcons',
  ionicons: 'Ionicons',
}).map(([fontFamily, file]) => {
  const folder = './node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts';
  return { fontFamily, fontDefinitions: [{ path: `${folder}/${file}.ttf`, weight: 400 }] };
});

const { host } = new URL(buildRecord.API_URL);
const buildNumber = Number(process.env.BUILD_NUMBER ?? 1);
const { UPDATE_SERVER, UPDATE_CERTIFICATE } = process.env;

const config: ExpoConfig = {
  name: buildRecord.APP_NAME,
  slug: buildRecord.APP_SLUG,
  scheme: buildRecord.IS_PREVIEW
    ? [buildRecord.APP_SCHEME, 'velmspreview']
    : buildRecord.APP_SCHEME,
  version,
  icon: './assets/images/icon.png',
  userInterfaceStyle: 'automatic',
  // On phones. The scripts turn the app upright only after they have measured the window.
  orientation: 'portrait',
  // Scripts from a server count only with our signature.
  runtimeVersion: { policy: 'appVersion' },
  updates: {
    enabled: Boolean(UPDATE_SERVER && UPDATE_CERTIFICATE),
    url: UPDATE_SERVER,
    codeSigningCertificate: UPDATE_CERTIFICATE,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    // Only a channel that is named here can be changed for another, as previews do.
    requestHeaders: { 'expo-channel-name': 'production' },
  },
  ios: {
    bundleIdentifier: buildRecord.APP_IOS_BUNDLE,
    buildNumber: String(buildNumber),
    // The links of the site open here, and the passwords that a member has saved for it are offered.
    associatedDomains: [`applinks:${host}`, `webcredentials:${host}`],
    supportsTablet: true,
    infoPlist: {
      NSCameraUsageDescription: 'Take photos and record videos for your posts and your channel.',
      NSMicrophoneUsageDescription: 'Record the sound of your videos.',
      NSPhotoLibraryAddUsageDescription: 'Save pictures and the videos that you record.',
      NSPhotoLibraryUsageDescription: 'Keep the videos that you record in an album of their own.',
      // Lets the system's own menus and messages come in the member's language, though iOS knows the app as English.
      CFBundleAllowMixedLocalizations: true,
      ...(buildRecord.APP_TRACKING_MESSAGE_ENABLED && {
        NSUserTrackingUsageDescription: buildRecord.APP_TRACKING_MESSAGE,
      }),
    },
  },
  android: {
    package: buildRecord.APP_ANDROID_PACKAGE,
    versionCode: buildNumber,
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
    permissions: [
      'android.permission.CAMERA',
      'android.permission.RECORD_AUDIO',
      // Without a store the app brings its own updates. Stores do not let it.
      ...(buildNumber >= FIRST_SIDE_LOADED_BUILD
        ? ['android.permission.REQUEST_INSTALL_PACKAGES']
        : []),
    ],
    // Only development draws above other apps, and has a manifest of its own that asks for it.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: {
      foregroundImage: buildRecord.ADAPTIVE_ICON,
      backgroundColor: buildRecord.ADAPTIVE_COLOR,
    },
    // Sign-ins and drafts belong to the device, not to a backup in the cloud.
    allowBackup: false,
  },
  web: {
    bundler: 'metro',
    output: 'single',
    favicon: './assets/images/favicon.png',
  },
  plugins: [
    // The sound of a video goes on in the background, unless the member wants otherwise.
    ['expo-video', { supportsBackgroundPlayback: true }],
    // For songs alone: only the camera records.
    ['expo-audio', { recordAudioAndroid: false }],
    [
      'expo-media-library',
      {
        granularPermissions: [],
        // Whoever lets the app see only some pictures would be asked for more whenever they choose a video.
        preventAutomaticLimitedAccessAlert: true,
      },
    ],
    [
      'expo-build-properties',
      {
        // Android tells only about the apps that are asked for here: the network's separate chat app.
        android: { manifestQueries: { package: ['com.velms.chat'] } },
        // What is built for iOS 27 does not start without it.
        ios: { enableSceneSupport: true },
      },
    ],
    [
      'expo-notifications',
      {
        // The one that the app makes. Android shows the others in a channel of its own, and more quietly.
        defaultChannel: 'default',
        // Android shows its shape alone.
        icon: './assets/images/icon_notification.png',
        color: buildRecord.ACCENT_COLOR_LIGHT,
      },
    ],
    ['expo-font', { android: { fonts: [...faces, ...icons] } }],
    // Otherwise Android lays a veil under the buttons and ignores the theme's choice for them.
    ['expo-navigation-bar', { enforceContrast: false }],
    // No screen is drawn for a mirrored layout, and the system reads this before the app runs.
    ['expo-localization', { supportsRTL: false }],
    ['expo-splash-screen', { ...splash, dark: { backgroundColor: only || dark } }],
  ],
};

export default adaptAndroid(config);
