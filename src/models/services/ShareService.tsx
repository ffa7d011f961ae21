import { once } from 'es-toolkit/function/once';
import { delay } from 'es-toolkit/promise/delay';
import { useEffect } from 'react';

import { APP_URI, TENANT } from '@/foundation/config/constants';
import type { I18nService } from '@/foundation/i18n/I18nService';
import type { LogService } from '@/foundation/log/LogService';
import type { NavigationService } from '@/foundation/navigation/NavigationService';
import { cutText } from '@/foundation/text/excerpt';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { BottomSheetParams } from '@/kit/sheets/pushBottomSheet';
import { setClipboard } from '@/platform/clipboard';
import { canShare, shareLink } from '@/platform/share';

const LONGEST_TITLE = 50;

/** Hands links to other apps. */
export class ShareService {
  constructor(
    private readonly navigation: Pick<NavigationService, 'push'>,
    private readonly log: Pick<LogService, 'error'>,
    private readonly i18n: Pick<I18nService, 't'>,
  ) {}

  async share(title: string, url: string): Promise<void> {
    if (!canShare()) {
      setClipboard(url);
      showNotification(this.i18n.t('linkCopied'));
      return;
    }
    const shortTitle = title.length > LONGEST_TITLE ? `${cutText(title, 46)}...` : title;
    // The menu that this was chosen from is still closing.
    await delay(30);
    const openShareSheet = once(() =>
      shareLink(url, shortTitle).catch((failure) => this.log.error('[ShareService]', failure)),
    );
    const params: BottomSheetParams = {
      component: ({ close }) => <SystemSheet open={openShareSheet} onEnd={close} />,
    };
    this.navigation.push('BottomSheet', params);
  }

  /** Invites to the network; whoever joins counts as brought along by the referrer. */
  invite(referrer: string): Promise<void> {
    return this.share(
      `Join me on ${TENANT}`,
      `${APP_URI}register?referrer=${encodeURIComponent(referrer)}`,
    );
  }
}

/** Draws nothing: the sheet of the system covers the one of the app. */
function SystemSheet({ open, onEnd }: { open: () => Promise<void>; onEnd: () => unknown }) {
  useEffect(() => void open().then(onEnd), [open, onEnd]);
  return null;
}
