import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';

/** Tells the member why a post cannot go out like this. */
export function refuse(reason: string): void {
  serviceLocator.log.error(`[ComposeStore] ${reason}`);
  showNotification(reason, 'danger', 3000);
}
