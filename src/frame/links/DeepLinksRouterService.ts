import { IS_TENANT, IS_TENANT_PREVIEW } from '@/foundation/config/constants';
import type { NavigationService } from '@/foundation/navigation/NavigationService';
import type { ApiService } from '@/network/rest/ApiService';
import { closeInAppBrowser } from '@/platform/inAppBrowser';
import type { AnalyticsService } from '../analytics/AnalyticsService';
import { whenAppIsOpen } from '../navigation/readiness';
import type { PreviewUpdateService } from '../updates/PreviewUpdateService';
import { openLinkInInAppBrowser } from './openLinkInInAppBrowser';
import { openLinkInSystem } from './openLinkInSystem';
import { openScreen } from './openScreen';
import { type LinkTarget, readLink } from './readLink';
import type { ReferrerService } from './ReferrerService';

/** Follows the links that lead to the app. */
export class DeepLinksRouterService {
  /** Opens what a link leads to, once a member is signed in. */
  private pending?: () => void;

  constructor(
    private readonly navigation: NavigationService,
    private readonly analytics: Pick<AnalyticsService, 'trackDeepLinkReceivedEvent'>,
    private readonly api: Pick<ApiService, 'accessToken' | 'buildAuthorizationHeader'>,
    private readonly referrer: Pick<ReferrerService, 'set'>,
    private readonly previewUpdate: Pick<PreviewUpdateService, 'isPreviewURL' | 'openPreview'>,
  ) {}

  /** Answers whether something opens. A link that came from outside the app is counted. */
  navigate(link: string, isReceived = false): boolean {
    if (IS_TENANT_PREVIEW && this.previewUpdate.isPreviewURL(link)) {
      void this.previewUpdate.openPreview(link);
      return true;
    }
    const read = readLink(link);
    if (!read) return false;
    const { target, referrer } = read;
    // The code for a new password is nobody else's business.
    if (isReceived && target?.opens !== 'newPassword') {
      this.analytics.trackDeepLinkReceivedEvent(link);
    }
    if (referrer) this.referrer.set(referrer);
    if (target) this.open(target);
    return Boolean(target);
  }

  private open(target: LinkTarget): void {
    if (target.opens !== 'browser') closeInAppBrowser();
    switch (target.opens) {
      case 'screen':
        this.openForMember(() => openScreen(target.screen));
        break;
      case 'newPassword':
        // In the form that has asked for the mail, if it is still open.
        this.navigation.navigate('ResetPassword', target.params);
        break;
      case 'page':
        this.openForMember(() => this.openPage(target.url));
        break;
      case 'browser':
        void (IS_TENANT ? openLinkInInAppBrowser : openLinkInSystem)(target.url);
    }
  }

  private openPage(url: string): void {
    const headers = this.api.accessToken ? this.api.buildAuthorizationHeader() : undefined;
    openScreen({ path: ['WebView'], type: 'push', params: { url, headers } });
  }

  /** There is no screen to open while nobody is signed in. Of the links that wait the last one counts. */
  private openForMember(open: () => void): void {
    this.pending = open;
    void whenAppIsOpen().then(() => {
      if (this.pending !== open) return;
      this.pending = undefined;
      open();
    });
  }
}
