import dayjs from 'dayjs';
import { action, makeObservable, observable } from 'mobx';

import { VELMS_ASSETS_CDN_URI } from '@/foundation/config/constants';
import type { I18nService } from '@/foundation/i18n/I18nService';
import type { LogService } from '@/foundation/log/LogService';
import type { NavigationService } from '@/foundation/navigation/NavigationService';
import type { Storages } from '@/foundation/storages/Storages';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { showNotification } from '@/foundation/toasts/showNotification';
import { showAlert } from '@/platform/alert';
import { appVersion } from '@/platform/application';
import { installApk } from '@/platform/installApk';
import { openScreen } from '../links/openScreen';
import { compareVersions } from './compareVersions';

interface Release {
  version: string;
  href: string;
  /** For those who test. */
  unstable?: boolean;
}

const POSTPONED_KEY = '@velmsUpdateDate';

const getToday = () => dayjs().format('YYYY-MM-DD');

/** Keeps the Android app up to date that was installed without a store. */
export class UpdateService {
  /** Of the download, in percent. */
  progress = 0;
  /** The version that is being installed. */
  version = '';
  downloading = false;

  constructor(
    private readonly storages: Pick<Storages, 'app'>,
    private readonly navigation: NavigationService,
    private readonly log: LogService,
    private readonly i18n: Pick<I18nService, 't'>,
  ) {
    makeObservable(this, {
      progress: observable,
      version: observable,
      downloading: observable,
      setProgress: action,
      setDownloading: action,
      setVersion: action,
    });
  }

  /** Offers the latest release if it is newer than the app. Never fails. */
  async checkUpdate(onlyStable = true, ask = true): Promise<void> {
    if (this.downloading) return;
    this.log.info('[UpdateService] Checking for updates...');
    const release = await this.getLastVersion(onlyStable);
    try {
      if (!release || !this.needUpdate(appVersion, release.version)) return;
      if (this.rememberTomorrow()) return;
      if (ask) this.askToInstall(release);
      else this.install(release);
    } catch (failure) {
      this.log.exception('[UpdateService]', failure);
    }
  }

  /** The first release of the list; false when there is none, or none to be had. */
  async getLastVersion(onlyStable = true): Promise<Release | false> {
    try {
      const releases = await fetchReleases();
      return releases.find(({ unstable }) => !onlyStable || !unstable) ?? false;
    } catch (failure) {
      this.log.exception('[UpdateService]', failure);
      return false;
    }
  }

  needUpdate(installed: string, latest: string): boolean {
    if (compareVersions(installed, '<', latest)) return true;
    return (
      compareVersions(installed, '==', latest) && this.checkReleaseCandidates(installed, latest)
    );
  }

  /** A candidate gives way to the next one, and to the release itself. */
  checkReleaseCandidates(installed: string, latest: string): boolean {
    const [candidate, latestCandidate] = [installed, latest].map(getCandidateNumber);
    if (candidate === undefined) return false;
    return latestCandidate === undefined || candidate < latestCandidate;
  }

  /** Whether the member does not want to be asked again today; nothing if that was never the case. */
  rememberTomorrow(): boolean | undefined {
    const date = this.storages.app.getString(POSTPONED_KEY);
    return date === undefined ? undefined : date === getToday();
  }

  /** Downloads the app and hands it to the system. The system refuses what we have not signed. */
  async updateApk(url: string): Promise<void> {
    this.setDownloading(true);
    try {
      await installApk(url, (percentage) => this.setProgress(percentage));
    } catch (failure) {
      this.setDownloading(false);
      this.setProgress(0);
      showNotification(this.i18n.t('update.failed'), 'danger');
      this.log.exception('[UpdateService]', failure);
    }
    if (this.navigation.getCurrentState()?.name === 'Update') this.navigation.goBack();
  }

  setProgress(percentage: number): void {
    this.progress = percentage;
  }

  setDownloading(isDownloading: boolean): void {
    this.downloading = isDownloading;
  }

  setVersion(version: string): void {
    this.version = version;
  }

  private askToInstall(release: Release): void {
    showAlert(
      `${this.i18n.t('updateAvailable')} v${release.version}`,
      this.i18n.t('wantToUpdate'),
      [
        { text: this.i18n.t('no'), style: 'cancel' },
        {
          text: this.i18n.t('rememberTomorrow'),
          onPress: () =>
            tryStorage(POSTPONED_KEY, () => this.storages.app.set(POSTPONED_KEY, getToday())),
        },
        { text: this.i18n.t('yes'), onPress: () => this.install(release) },
      ],
    );
  }

  private install({ href, version }: Release): void {
    // Who changes accounts is asked again, and may have both questions on the screen.
    if (this.downloading) return;
    this.setVersion(version);
    openScreen({ path: ['Update'], type: 'navigate', params: {} });
    void this.updateApk(href);
  }
}

async function fetchReleases(): Promise<Release[]> {
  // No cache on the way has the answer to this very second.
  const seconds = Math.floor(Date.now() / 1000);
  const list = `${VELMS_ASSETS_CDN_URI}android/releases/releases.json?timestamp=${seconds}`;
  const response = await fetch(list);
  if (!response.ok) throw new Error(`No list of releases: ${response.status}`);
  const { versions } = (await response.json()) as { versions: Release[] };
  // The list says where to get what is installed, and that is nowhere but here.
  return versions.filter(({ href }) => href.startsWith(VELMS_ASSETS_CDN_URI));
}

function getCandidateNumber(version: string): number | undefined {
  const [, number] = /-rc(\d{1,2})/.exec(version) ?? [];
  return number === undefined ? undefined : Number(number);
}
