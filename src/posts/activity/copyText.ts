import { decode } from 'html-entities';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { copyToClipboard } from '@/platform/clipboard';

type Words = Pick<ActivityModel, 'text'> & Partial<Pick<ActivityModel, 'link_title' | 'title'>>;

/** Puts the words of a post on the clipboard. */
export function copyText({ link_title, title, text }: Words): void {
  const heading = link_title || title;
  copyToClipboard(decode(heading ? `${heading}\n${text}` : text));
  showNotification(serviceLocator.i18n.t('copied'), 'info');
}
