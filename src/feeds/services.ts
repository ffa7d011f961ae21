import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { InFeedNoticesService } from './notices/InFeedNoticesService';

export function registerFeedsServices(container: ServiceContainer): void {
  const { register, resolve } = container;

  register(
    'inFeedNotices',
    () => new InFeedNoticesService(resolve('api'), resolve('log'), resolve('session')),
  );
}
