import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation } from '@/frame/navigation/routes';
import { showAlert } from '@/platform/alert';

interface Submission {
  /** Sends the report, and answers whether it arrived. */
  callback: () => Promise<boolean>;
  reason: { label: string };
  /** The one of the second list. */
  subreason?: { label: string };
  requireNote?: boolean;
  note?: string;
  navigation: Pick<AppNavigation, 'isFocused' | 'pop'>;
}

/** Sends a report if the member is sure, then closes the lists that it was chosen from. */
export function confirmAndSubmit({
  callback,
  reason,
  subreason,
  requireNote,
  note,
  navigation,
}: Submission): void {
  const { i18n } = serviceLocator;
  if (requireNote && !note) {
    showNotification(i18n.t('reports.explain'));
    return;
  }
  const send = async () => {
    const hasArrived = await callback();
    // A reason is soon chosen again. A note that did not arrive stays, to be sent once more.
    if ((hasArrived || !note) && navigation.isFocused()) navigation.pop(subreason ? 2 : 1);
  };
  const question = [i18n.t('reports.reportAs'), reason.label, subreason?.label ?? ''].join('\n');
  showAlert(i18n.t('confirm'), question, [
    { text: i18n.t('no'), style: 'cancel' },
    { text: i18n.t('yes'), onPress: () => void send() },
  ]);
}
