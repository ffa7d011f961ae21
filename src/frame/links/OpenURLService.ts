import { APP_URI, VELMS_PRO } from '@/foundation/config/constants';
import type { NavigationService } from '@/foundation/navigation/NavigationService';
import type { Storages } from '@/foundation/storages/Storages';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { isWebAddress } from '@/foundation/text/isWebAddress';
import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import type { DeepLinksRouterService } from './DeepLinksRouterService';
import { openLinkInInAppBrowser } from './openLinkInInAppBrowser';
import { openLinkInSystem } from './openLinkInSystem';
import { toWebAddress } from './toWebAddress';

/** Where links to other sites open. These numbers are stored on devices. */
export enum PreferredBrowser {
  InApp = 0,
  System = 1,
}

const STORAGE_KEY = 'openLinksBrowser';

/** These belong to other apps of the device. */
const SYSTEM_SCHEME = /^(mailto|tel|ftp):/i;
/** Not the port behind the name of a host. */
const ANY_SCHEME = /^[a-z][a-z\d+.-]*:(?!\d)/i;
/** The app for these plays them better than a browser does. */
const YOUTUBE_VIDEO = /https?:\/\/(www\.)?(youtube\.com\/watch\?v=|youtu\.be\/)[\w-]/;

const CONTENT_PAGES = `${APP_URI}p/`;
const CUSTOM_PAGES = `${APP_URI}pages/`;
/** As members write it, if it begins like that. */
const BARE_APP_URI = APP_URI.replace('https://www.', '');

/** Opens every link that the member taps in the app. */
export class OpenURLService {
  /** Nothing until the member has chosen. */
  preferredBrowser?: PreferredBrowser;
  private lastTap = { url: '', time: 0 };

  constructor(
    private readonly storages: Pick<Storages, 'app'>,
    private readonly navigation: NavigationService,
    private readonly deepLinks: Pick<DeepLinksRouterService, 'navigate'>,
  ) {}

  init(): void {
    this.preferredBrowser = this.storages.app.getNumber(STORAGE_KEY);
  }

  setPreferredBrowser(browser: PreferredBrowser): void {
    this.preferredBrowser = browser;
    tryStorage(STORAGE_KEY, () => this.storages.app.set(STORAGE_KEY, browser));
  }

  /** Texts can hold any link. One of a kind that is not known here does nothing, nor does a second tap. */
  open(url: string): void {
    const { lastTap } = this;
    this.lastTap = { url, time: Date.now() };
    if (url === lastTap.url && this.lastTap.time - lastTap.time < DOUBLE_TAP) return;

    const link = toWebAddress(url);
    if (SYSTEM_SCHEME.test(link)) void openLinkInSystem(link);
    else if (isWebAddress(link) || !ANY_SCHEME.test(link)) this.openAddress(link);
  }

  /** Whether the link opens inside the app, by what the member has chosen so far. */
  shouldOpenInIABrowser(url: string): boolean {
    return this.preferredBrowser !== PreferredBrowser.System && !YOUTUBE_VIDEO.test(url);
  }

  private openAddress(link: string): void {
    const url = toAddress(link);
    if (url.startsWith(CONTENT_PAGES)) {
      this.navigation.push('WebContent', { path: url });
    } else if (url.startsWith(CUSTOM_PAGES)) {
      this.navigation.push('CustomPages', { page: url.slice(CUSTOM_PAGES.length) });
    } else if (!url.startsWith(APP_URI) || link === VELMS_PRO || !this.deepLinks.navigate(url)) {
      this.openOutside(url);
    }
  }

  /** The first time the member is asked where. */
  private openOutside(url: string): void {
    const open = () =>
      void (this.shouldOpenInIABrowser(url) ? openLinkInInAppBrowser : openLinkInSystem)(url);
    if (this.preferredBrowser !== undefined || !this.shouldOpenInIABrowser(url)) open();
    else this.navigation.navigate('ChooseBrowserModal', { onSelected: open });
  }
}

/** People leave out how an address begins. */
function toAddress(link: string): string {
  if (isWebAddress(link)) return link.replace(/^https?/i, (scheme) => scheme.toLowerCase());
  return link.startsWith(BARE_APP_URI) ? `https://www.${link}` : `https://${link}`;
}
