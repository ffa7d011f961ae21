import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { setClipboard } from '@/platform/clipboard';

type Words = Pick<ActivityModel, 'text'> & Partial<Pick<ActivityModel, 'link_title' | 'title'>>;

/** Puts the words of a post on the clipboard. */
export function copyText({ link_title, title, text }: Words): void {
  const heading = link_title || title;
  const words = heading ? `${heading}\n${text}` : text;
  // A picture without words must not cost the member what they copied before.
  if (!words) return;
  setClipboard(decodeText(words));
  showNotification(serviceLocator.i18n.t('copied'), 'info');
}
