import { getLocales } from 'expo-localization';

/** The languages that the member prefers, best first, as the device writes them: "en" or "en-US". */
export function getDeviceLanguages(): string[] {
  return getLocales().map((locale) => locale.languageTag);
}
