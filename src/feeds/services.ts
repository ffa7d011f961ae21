/*
 * Registers what the feeds contribute: the notices service in the container and the portrait store
 * among the stores.
 */
import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { registerStores } from '@/models/stores/StoresProvider';
import { InFeedNoticesService } from './notices/InFeedNoticesService';
import { createPortraitStore } from './portrait/createPortraitStore';

export function registerFeedsServices(container: ServiceContainer): void {
  const { register, resolve } = container;

  // The three dependencies are resolved only when the notices service is first demanded, so they
  // may be registered later than it.
  register(
    'inFeedNotices',
    () => new InFeedNoticesService(resolve('api'), resolve('log'), resolve('session')),
  );

  registerStores({ portrait: createPortraitStore });
}
