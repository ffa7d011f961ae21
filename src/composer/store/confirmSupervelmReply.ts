import type { AppNavigation } from '@/frame/navigation/routes';

/** Asks before an answer goes out, which cannot be deleted any more. */
export function confirmSupervelmReply(
  navigation: Pick<AppNavigation, 'push'>,
  requiresTwitter = false,
): Promise<boolean> {
  return new Promise((resolve) => {
    navigation.push('SupervelmConfirmation', {
      requiresTwitter,
      onConfirm: () => resolve(true),
      onDismiss: () => resolve(false),
    });
  });
}
