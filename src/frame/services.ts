import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { UserModel } from '@/models/entities/UserModel';
import { provideUserStore } from '@/network/sessions/userStore';
import { AnalyticsService } from './services/AnalyticsService';

export function registerFrameServices(container: ServiceContainer): void {
  const { register, resolve } = container;

  register('referrer', () => ({ get: () => undefined }));
  register('analytics', () => new AnalyticsService(resolve('session'), resolve('config')));

  let me = new UserModel();
  provideUserStore(() => ({
    get me() {
      return me;
    },
    setUser(record) {
      me = UserModel.create(record);
    },
  }));
}
