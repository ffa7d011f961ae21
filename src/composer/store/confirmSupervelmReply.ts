/*
 * Turns the two callbacks of the confirmation screen into one promise: true for a confirmation,
 * false for leaving without one.
 */
import type { AppNavigation } from '@/frame/navigation/routes';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

/** Asks before an answer goes out, which cannot be deleted any more. */
export function confirmSupervelmReply(
  navigation: Pick<AppNavigation, 'push' | 'goBack'>,
  requiresTwitter = false,
): Promise<boolean> {
  return new Promise((resolve) => {
    let isConfirmed = false;
    navigation.push('SupervelmConfirmation', {
      requiresTwitter,
      onConfirm: () => {
        if (isConfirmed) return;
        // Set before `goBack`, since the closing screen calls `onDismiss`, which would answer
        // false. A second tap then cannot go back twice either.
        isConfirmed = true;
        navigation.goBack();
        runAfterInteractions(() => resolve(true));
      },
      onDismiss: () => isConfirmed || resolve(false),
    });
  });
}
