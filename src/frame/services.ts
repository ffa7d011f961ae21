/*
 * Registers analytics and store rating, built from what the container resolves, along with a
 * referrer that keeps nothing.
 */
import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { StoreRatingService } from './rating/StoreRatingService';
import { AnalyticsService } from './services/AnalyticsService';

export function registerFrameServices(container: ServiceContainer): void {
  const { register, resolve } = container;

  // Whatever is passed to set, get answers undefined.
  register('referrer', () => ({ get: () => undefined, set() {} }));
  register('analytics', () => new AnalyticsService(resolve('session'), resolve('config')));
  register('storeRating', () => new StoreRatingService(resolve('storages'), resolve('log')));
}
