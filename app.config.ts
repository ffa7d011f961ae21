// Lets Node read the build record, which is TypeScript.
import 'tsx/cjs';

import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';
import { buildRecord } from './build.config';

const splash = {
  image: './assets/images/splash.png',
  resizeMode: buildRecord.APP_SPLASH_RESIZE,
  backgroundColor: buildRecord.BACKGROUND_COLOR_LIGHT ?? '#FFFFFF',
};

const config: ExpoConfig = {
  name: buildRecord.APP_NAME,
  slug: buildRecord.APP_SLUG,
  scheme: buildRecord.APP_SCHEME,
  version,
  icon: './assets/images/icon.png',
  userInterfaceStyle: 'automatic',
  ios: {
    bundleIdentifier: buildRecord.APP_IOS_BUNDLE,
    supportsTablet: true,
    ...(buildRecord.APP_TRACKING_MESSAGE_ENABLED && {
      infoPlist: { NSUserTrackingUsageDescription: buildRecord.APP_TRACKING_MESSAGE },
    }),
  },
  android: {
    package: buildRecord.APP_ANDROID_PACKAGE,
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
    // Otherwise Android lays a veil under the buttons and ignores the theme's choice for them.
    ['expo-navigation-bar', { enforceContrast: false }],
    // No screen is drawn for a mirrored layout, and the system reads this before the app runs.
    ['expo-localization', { supportsRTL: false }],
    [
      'expo-splash-screen',
      { ...splash, dark: { backgroundColor: buildRecord.BACKGROUND_COLOR_DARK ?? '#010100' } },
    ],
  ],
};

export default config;
