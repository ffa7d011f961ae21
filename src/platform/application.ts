import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** The build number of the installed app; empty in the browser, which has none. */
export const buildNumber = Application.nativeBuildVersion ?? '';

/** The release that the user reads in the store, without the build number. */
export const appVersion =
  Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';

/** An iPad has the layout of a tablet in its browser too. */
export const isIpad =
  Platform.OS === 'ios'
    ? Platform.isPad
    : Platform.OS === 'web' && window.navigator.userAgent.includes('iPad');
