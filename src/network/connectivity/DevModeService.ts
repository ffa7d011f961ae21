import { action, makeObservable, observable } from 'mobx';
import { CANARY_KEY, STAGING_KEY } from '@/foundation/config/constants';
import type { Storages } from '@/foundation/storages/Storages';
import { isWebAddress } from '@/foundation/text/isWebAddress';
import { showNotification } from '@/foundation/toasts/showNotification';

const MODE_KEY = 'developer_mode';
const URL_KEY = 'developer_api_url';

/** The switches of the developer options. All but `isActive` take effect at the next start. */
export class DevModeService {
  /** Observable. */
  isActive: boolean;

  constructor(private readonly storages: Pick<Storages, 'app'>) {
    this.isActive = storages.app.getBoolean(MODE_KEY) ?? false;
    makeObservable(this, { isActive: observable, setDevMode: action });
  }

  setDevMode(isActive: boolean): void {
    this.isActive = isActive;
    this.storages.app.set(MODE_KEY, isActive);
    showNotification(`Developer Mode ${isActive ? 'Enabled' : 'Disabled'}`, 'success');
  }

  /** The server to use in developer mode; empty for the one of the build. Answers whether it was kept. */
  setApiURL(url: string): boolean {
    const address = url.trim();
    if (address && !(isWebAddress(address) && URL.canParse(address))) {
      showNotification('Invalid URL', 'danger', 3000);
      return false;
    }
    this.storages.app.set(URL_KEY, address && !address.endsWith('/') ? `${address}/` : address);
    showNotification('Saved, please restart', 'success', 3000);
    return true;
  }

  getApiURL(): string {
    return this.storages.app.getString(URL_KEY) ?? '';
  }

  getStaging(): boolean {
    return this.storages.app.getBoolean(STAGING_KEY) ?? false;
  }

  getCanary(): boolean {
    return this.storages.app.getBoolean(CANARY_KEY) ?? false;
  }
}
