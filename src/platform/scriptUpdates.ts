import type { UpdateCheckResult, UpdateFetchResult } from 'expo-updates';

export type ScriptCheck = Pick<UpdateCheckResult, 'isAvailable' | 'manifest'>;
export type FetchedScripts = Pick<UpdateFetchResult, 'isNew' | 'manifest'>;

const load = () => import('expo-updates');

/** Asks whether there are newer scripts for the installed app. */
export async function checkForScripts(): Promise<ScriptCheck> {
  return (await load()).checkForUpdateAsync();
}

/** Gets the scripts that the last check has found. A second attempt often makes up for a bad connection. */
export async function fetchScripts(): Promise<FetchedScripts> {
  const { fetchUpdateAsync } = await load();
  return fetchUpdateAsync().catch(() => fetchUpdateAsync());
}

/** Follows another channel of updates from now on; without a name the one of the running scripts again. */
export async function chooseScriptChannel(name?: string): Promise<void> {
  const { channel, setUpdateRequestHeadersOverride } = await load();
  setUpdateRequestHeadersOverride({ 'expo-channel-name': name ?? channel ?? '' });
}

/** Starts the app again with the newest scripts it has. */
export async function restartApp(): Promise<void> {
  await (await load()).reloadAsync();
}
