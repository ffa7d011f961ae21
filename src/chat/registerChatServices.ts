import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { registerStores } from '@/models/stores/StoresProvider';

import { ChatImageUploadService } from './conversation/ChatImageUploadService';
import { createChatStore } from './legacy/createChatStore';
import { createNotificationsStore } from './notifications/createNotificationsStore';

export function registerChatServices({ register, resolve }: ServiceContainer): void {
  register('chatImageUpload', () => new ChatImageUploadService(resolve('api')));
  registerStores({ chat: createChatStore, notifications: createNotificationsStore });
}
