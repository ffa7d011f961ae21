/*
 * Opens an action sheet with two ways to pass a link on and leaves the work to the caller's
 * handlers, which run after the sheet has closed.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { pushActionSheet } from '@/kit/sheets/pushActionSheet';

interface ShareSheetHandlers {
  onSendTo: () => unknown;
  onShare: () => unknown;
}

/** Lets the member choose how to pass a link on. */
export function pushShareSheet({ onSendTo, onShare }: ShareSheetHandlers): void {
  const { i18n } = serviceLocator;
  pushActionSheet([
    { title: i18n.t('sendTo'), iconName: 'repeat', onPress: onSendTo },
    { title: i18n.t('share'), iconName: 'edit', onPress: onShare },
  ]);
}
