import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { AnalyticsService } from './services/AnalyticsService';

export function registerFrameServices(container: ServiceContainer): void {
  const { register, resolve } = container;

  register('analytics', () => new AnalyticsService(resolve('session'), resolve('config')));
}
