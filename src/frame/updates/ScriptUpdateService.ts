import {
  checkForScripts,
  type FetchedScripts,
  fetchScripts,
  restartApp,
  type ScriptCheck,
} from '@/platform/scriptUpdates';

/** Brings newer scripts into the installed app, without a store. They run from the next start on. */
class ScriptUpdateService {
  private found: ScriptCheck = { isAvailable: false, manifest: undefined };
  private fetched?: FetchedScripts;

  /** Never fails: without an answer there is no update. */
  async checkForUpdate(): Promise<ScriptCheck> {
    this.found = await checkForScripts().catch(() => ({ isAvailable: false, manifest: undefined }));
    return this.found;
  }

  /** Gets what the last check has found, if anything. */
  async update(): Promise<FetchedScripts | undefined> {
    if (this.found.isAvailable && this.found.manifest) this.fetched = await fetchScripts();
    return this.fetched;
  }

  reload(): Promise<void> {
    return restartApp();
  }
}

export const scriptUpdateService = new ScriptUpdateService();
