/*
 * Copies a link and confirms it with a toast, either directly or as a ready-made menu entry that
 * `getPostActions` places among its own.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { SheetAction } from '@/kit/sheets/pushActionSheet';
import { setClipboard } from '@/platform/clipboard';

/** Puts a link on the clipboard. */
export function copyToClipboard(link: string): void {
  // An empty link leaves the clipboard as it was and shows no toast.
  if (!link) return;
  setClipboard(link);
  showNotification(serviceLocator.i18n.t('linkCopied'), 'info');
}

/** The menu entry that copies a link. */
export function copyToClipboardOptions(link: string, onCopied?: () => void): SheetAction {
  return {
    title: serviceLocator.i18n.t('copyLink'),
    iconName: 'content-copy',
    iconType: 'material-community',
    onPress: () => {
      copyToClipboard(link);
      onCopied?.();
    },
  };
}
