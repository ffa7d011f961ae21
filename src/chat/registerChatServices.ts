import type { ServiceContainer } from '@/foundation/container/serviceLocator';

import { ChatImageUploadService } from './conversation/ChatImageUploadService';

export function registerChatServices({ register, resolve }: ServiceContainer): void {
  register('chatImageUpload', () => new ChatImageUploadService(resolve('api')));
}
