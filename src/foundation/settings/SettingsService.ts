import { makeAutoObservable } from 'mobx';
import type { ConnectivityService } from '@/network/connectivity/ConnectivityService';
import type { Storages } from '../storages/Storages';
import { tryStorage } from '../storages/tryStorage';

const DATA_SAVER = 'dataSaverMode';
const DATA_SAVER_OFF_ON_WIFI = 'dataSaverModeDisablesOnWiFi';
const IGNORE_LANGUAGE = 'ignoreBestLanguage';
const IGNORE_ONBOARDING = 'ignoreOnboarding';

/** What the member prefers on this device. Every change is kept at once; all fields are observable. */
export class SettingsService {
  dataSaverMode: boolean;
  dataSaverModeDisablesOnWiFi: boolean;
  /** The language that the member does not want to be offered again. */
  ignoreBestLanguage: string;
  /** The onboarding panel stays hidden until then. Belongs to the account. */
  ignoreOnboarding: Date | false = false;

  constructor(
    private readonly storages: Pick<Storages, 'app' | 'user'>,
    private readonly connectivity: Pick<ConnectivityService, 'connectionInfo'>,
  ) {
    this.dataSaverMode = storages.app.getBoolean(DATA_SAVER) ?? false;
    this.dataSaverModeDisablesOnWiFi = storages.app.getBoolean(DATA_SAVER_OFF_ON_WIFI) ?? false;
    this.ignoreBestLanguage = storages.app.getString(IGNORE_LANGUAGE) ?? '';
    makeAutoObservable<this, 'storages' | 'connectivity'>(this, {
      storages: false,
      connectivity: false,
    });
  }

  /** Whether to save data right now. */
  get dataSaverEnabled(): boolean {
    const isExempt =
      this.dataSaverModeDisablesOnWiFi && this.connectivity.connectionInfo.type === 'wifi';
    return this.dataSaverMode && !isExempt;
  }

  setDataSaverMode(isOn: boolean): void {
    this.dataSaverMode = isOn;
    tryStorage(DATA_SAVER, () => this.storages.app.set(DATA_SAVER, isOn));
  }

  setDataSaverModeDisablesOnWiFi(isOn: boolean): void {
    this.dataSaverModeDisablesOnWiFi = isOn;
    tryStorage(DATA_SAVER_OFF_ON_WIFI, () => this.storages.app.set(DATA_SAVER_OFF_ON_WIFI, isOn));
  }

  setIgnoreBestLanguage(language: string): void {
    this.ignoreBestLanguage = language;
    tryStorage(IGNORE_LANGUAGE, () => this.storages.app.set(IGNORE_LANGUAGE, language));
  }

  setIgnoreOnboarding(until: Date | false): void {
    this.ignoreOnboarding = until;
    const stored = until ? String(until.getTime()) : '';
    tryStorage(IGNORE_ONBOARDING, () => this.storages.user?.set(IGNORE_ONBOARDING, stored));
  }

  /** Reads what belongs to the account that has just become active. */
  loadUserSettings(): void {
    const until = this.storages.user?.getString(IGNORE_ONBOARDING);
    this.ignoreOnboarding = until ? new Date(Number(until)) : false;
  }
}
