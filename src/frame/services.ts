import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { UserModel } from '@/models/entities/UserModel';
import { provideUserStore } from '@/network/sessions/userStore';
import { StoreRatingService } from './rating/StoreRatingService';
import { AnalyticsService } from './services/AnalyticsService';

export function registerFrameServices(container: ServiceContainer): void {
  const { register, resolve } = container;

  register('referrer', () => ({ get: () => undefined, set() {} }));
  register('analytics', () => new AnalyticsService(resolve('session'), resolve('config')));
  register('storeRating', () => new StoreRatingService(resolve('storages'), resolve('log')));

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
