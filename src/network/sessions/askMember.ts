import { type AlertButton, showAlert } from '@/platform/alert';
import { LoadGuard } from './accountBoundary';

/**
 * Asks the member something in a message of the system's own. That stays on the screen when a notification
 * lets another account take over, which must not answer for them.
 */
export function askMember(title: string, question: string, answers: AlertButton[]): void {
  const isSameAccount = new LoadGuard().start();
  const guarded = answers.map((answer) => ({
    ...answer,
    onPress: () => {
      if (isSameAccount()) answer.onPress?.();
    },
  }));
  showAlert(title, question, guarded);
}
