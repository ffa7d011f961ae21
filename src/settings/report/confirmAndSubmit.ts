import { StackActions } from '@react-navigation/native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation } from '@/frame/navigation/routes';
import { askMember } from '@/network/sessions/askMember';

interface Submission {
  /** Sends the report, and answers whether it arrived. */
  callback: () => Promise<boolean>;
  reason: { label: string };
  /** The one of the second list. */
  subreason?: { label: string };
  requireNote?: boolean;
  note?: string;
  navigation: Pick<AppNavigation, 'dispatch' | 'getState'>;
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
  const lists = navigation.getState().routes.slice(subreason ? -2 : -1);
  const send = async () => {
    const hasArrived = await callback();
    // A reason is soon chosen again. A note that did not arrive stays, to be sent once more.
    if (hasArrived || !note) close(lists, navigation);
  };
  const question = [i18n.t('reports.reportAs'), reason.label, subreason?.label ?? ''].join('\n');
  askMember(i18n.t('confirm'), question, [
    { text: i18n.t('no'), style: 'cancel' },
    { text: i18n.t('yes'), onPress: () => void send() },
  ]);
}

/** Closes what the member has not left meanwhile, and nothing that lies on top of it. */
function close(lists: { key: string }[], navigation: Submission['navigation']): void {
  const { key: target, routes } = navigation.getState();
  const open = lists.filter(({ key }) => routes.some((route) => route.key === key));
  const source = open.at(-1)?.key;
  if (source) navigation.dispatch({ ...StackActions.pop(open.length), source, target });
}
