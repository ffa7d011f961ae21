import * as Application from 'expo-application';
import Constants from 'expo-constants';

/** The build number of the installed app; empty in the browser, which has none. */
export const buildNumber = Application.nativeBuildVersion ?? '';

/** The release that the user reads in the store, without the build number. */
export const appVersion =
  Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';
