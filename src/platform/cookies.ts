import { Platform } from 'react-native';
import { NitroCookies } from 'react-native-nitro-cookies';

/** On iOS requests and web views keep their cookies apart; on Android they share them. */
const HAS_WEB_VIEW_STORE = Platform.OS === 'ios';

/** The value of a cookie that a page in a web view left for the address. */
export async function getWebViewCookie(url: string, name: string): Promise<string | undefined> {
  const cookies = await NitroCookies.get(url, HAS_WEB_VIEW_STORE);
  return cookies[name]?.value;
}

/** Sets a cookie that goes with every request to the address. */
export async function setCookie(url: string, name: string, value: string): Promise<void> {
  await NitroCookies.set(url, { name, value, path: '/' });
}

export async function clearCookie(url: string, name: string): Promise<void> {
  await NitroCookies.clearByName(url, name);
}

/** Forgets every cookie of requests and of web views. */
export async function clearAllCookies(): Promise<boolean> {
  const cleared = await NitroCookies.clearAll();
  return HAS_WEB_VIEW_STORE ? (await NitroCookies.clearAll(true)) || cleared : cleared;
}
