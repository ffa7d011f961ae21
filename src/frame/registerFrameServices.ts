/*
 * Hands the container a factory for each service of the frame. The resolve calls sit inside the
 * factories, so registering builds nothing, and a factory may name a key that is registered
 * further down. What the factories resolve but nobody registers here, such as storages, log and
 * session, has to be in the container before the first of them runs.
 */
import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { AnalyticsService } from './analytics/AnalyticsService';
import { DeepLinksRouterService } from './links/DeepLinksRouterService';
import { OpenURLService } from './links/OpenURLService';
import { ReferrerService } from './links/ReferrerService';
import { PushService } from './notifications/PushService';
import { StoreRatingService } from './rating/StoreRatingService';
import { PreviewUpdateService } from './updates/PreviewUpdateService';
import { UpdateService } from './updates/UpdateService';

export function registerFrameServices(container: ServiceContainer): void {
  // Both are called without the container, so they must not rely on it as their this.
  const { register, resolve, resolveLazy } = container;

  register(
    'update',
    () =>
      new UpdateService(
        resolve('storages'),
        resolve('navigation'),
        resolve('log'),
        resolve('i18n'),
      ),
  );
  register('analytics', () => new AnalyticsService(resolve('session'), resolve('config')));
  register('storeRating', () => new StoreRatingService(resolve('storages'), resolve('log')));
  register(
    'push',
    () => new PushService(resolve('api'), resolve('analytics'), resolve('log'), resolve('session')),
  );
  // Building this one resolves deepLinks, and through it referrer, although both are registered
  // below.
  register(
    'openURL',
    () => new OpenURLService(resolve('storages'), resolve('navigation'), resolve('deepLinks')),
  );
  register('referrer', () => new ReferrerService(resolve('storages')));
  register(
    'deepLinks',
    () =>
      new DeepLinksRouterService(
        resolve('navigation'),
        resolve('analytics'),
        resolve('api'),
        resolve('referrer'),
        resolveLazy('previewUpdate'),
      ),
  );
  register('previewUpdate', () => new PreviewUpdateService(resolve('storages'), resolve('log')));
}
