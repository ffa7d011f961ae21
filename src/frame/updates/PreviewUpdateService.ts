import type { LogService } from '@/foundation/log/LogService';
import type { Storages } from '@/foundation/storages/Storages';
import { showNotification } from '@/foundation/toasts/showNotification';
import { showAlert } from '@/platform/alert';
import { appVersion } from '@/platform/application';
import {
  checkForScripts,
  chooseScriptChannel,
  fetchScripts,
  restartApp,
} from '@/platform/scriptUpdates';
import { compareVersions } from './compareVersions';

const PREVIEW_LINK = 'velmspreview://preview/';

/** Turns the preview app into the app of a network that is still being designed. */
export class PreviewUpdateService {
  constructor(
    private readonly storages: Pick<Storages, 'session'>,
    private readonly log: Pick<LogService, 'exception'>,
  ) {}

  isPreviewURL(link: string): boolean {
    return link.startsWith(PREVIEW_LINK);
  }

  /** Any page may have such a link, so the user is asked before the app changes. */
  openPreview(link: string): void {
    const channel = this.getPreviewChannel(link);
    if (!channel) return;
    showAlert('Open the preview?', 'You will be signed out, and the app starts again.', [
      { text: 'Yes', onPress: () => void this.updatePreview(channel).catch(() => undefined) },
      { text: 'No' },
    ]);
  }

  /** Where the scripts of the preview come from; nothing if they are not for this version of the app. */
  getPreviewChannel(link: string): string | undefined {
    if (!this.checkAppVersion(link)) return undefined;
    const channel = link.slice(PREVIEW_LINK.length).replace(/[?#].*/s, '');
    return /^[\w.-]+$/.test(channel) ? channel : undefined;
  }

  /** Tells the user when the preview was made for another version of the app. */
  checkAppVersion(link: string): boolean {
    const [, version] = /[?&]version=([^&#]+)/.exec(link) ?? [];
    if (!version || compareVersions(appVersion, '==', version)) return true;
    showNotification(
      compareVersions(appVersion, '<', version)
        ? `This preview requires the version ${version} of the Previewer, please update.`
        : 'This preview was build for an old version, please create a new one from the admin panel.',
    );
    return false;
  }

  /** Starts the app anew as the preview, with nobody signed in. */
  async updatePreview(channel: string): Promise<void> {
    try {
      await chooseScriptChannel(channel);
      const { isAvailable } = await checkForScripts();
      if (!isAvailable) {
        await chooseScriptChannel();
        showNotification('Demo is not ready yet.');
        return;
      }
      showNotification('Downloading demo app...');
      await fetchScripts();
      this.storages.session.clearAll();
      await restartApp();
    } catch (failure) {
      await chooseScriptChannel().catch(() => undefined);
      showNotification('Error installing demo app');
      this.log.exception('[PreviewUpdateService]', failure);
      throw failure;
    }
  }
}
