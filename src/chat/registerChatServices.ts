/*
 * Registers the service that uploads chat pictures, and the stores for chat and notifications,
 * with the app's container.
 */
import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { registerStores } from '@/models/stores/StoresProvider';

import { ChatImageUploadService } from './conversation/ChatImageUploadService';
import { createChatStore } from './legacy/createChatStore';
import { createNotificationsStore } from './notifications/createNotificationsStore';

export function registerChatServices({ register, resolve }: ServiceContainer): void {
  register('chatImageUpload', () => {
    const session = resolve('session');
    // The account is looked up at the start of each upload and not when the service is built. The
    // general `api` serves only if there is no instance at the active index.
    return new ChatImageUploadService({
      // A picture that is on its way arrives also when another account takes over.
      upload: (...form) =>
        (session.apiServiceInstances[session.activeIndex] ?? resolve('api')).upload(...form),
    });
  });
  registerStores({ chat: createChatStore, notifications: createNotificationsStore });
}
