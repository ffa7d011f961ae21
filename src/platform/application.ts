import * as Application from 'expo-application';

/** The build number of the installed app; empty in the browser, which has none. */
export const buildNumber = Application.nativeBuildVersion ?? '';
