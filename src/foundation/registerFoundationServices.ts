/*
 * Tells the container how to build each foundation service. Dependencies are looked up inside the
 * factories, so when a factory runs, not at registration.
 */
import type { ServiceContainer } from './container/serviceLocator';
import { I18nService } from './i18n/I18nService';
import { LogService } from './log/LogService';
import { NavigationService } from './navigation/NavigationService';
import { SettingsService } from './settings/SettingsService';
import { Storages } from './storages/Storages';
import { ThemedStyles } from './styles/ThemedStyles';

export function registerFoundationServices(container: ServiceContainer): void {
  const { register, resolve, resolveLazy } = container;

  register('navigation', () => new NavigationService(resolveLazy('analytics')));
  register('storages', () => new Storages());
  // The stored number may be missing: outside a tenant build `ThemedStyles` takes 0 as light and
  // anything else as dark.
  register('styles', () => new ThemedStyles(resolve('storages').app.getNumber('theme')));
  register('i18n', () => new I18nService(resolve('storages'), resolveLazy('api')));
  register('log', () => new LogService());
  register('settings', () => new SettingsService(resolve('storages'), resolve('connectivity')));
}
