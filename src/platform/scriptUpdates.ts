import type { UpdateCheckResult, UpdateFetchResult } from 'expo-updates';

import { openStore } from './keyValueStore';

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

const RESTART = 'isRestart';
const openNotes = () => openStore('updates');

/** Starts the app again with the newest scripts it has. */
export async function restartApp(): Promise<void> {
  const { reloadAsync } = await load();
  const notes = openNotes();
  notes.set(RESTART, true);
  try {
    await reloadAsync();
  } catch (failure) {
    notes.remove(RESTART);
    throw failure;
  }
}

/** Whether the app has started itself. The system still names the link that had opened it before. */
export function takeRestart(): boolean {
  const notes = openNotes();
  const isRestart = notes.getBoolean(RESTART) ?? false;
  if (isRestart) notes.remove(RESTART);
  return isRestart;
}
