import { InjectionContainer } from './InjectionContainer';
import type { ServiceArguments, ServiceMap } from './ServiceMap';

const container = new InjectionContainer<ServiceMap, ServiceArguments>();

/** The way to every service of the app. It imports none of them, so any module may import it. */
export const serviceLocator = {
  resolve: container.resolve.bind(container) as typeof container.resolve,
  resolveLazy: container.resolveLazy.bind(container) as typeof container.resolveLazy,
  register: container.register.bind(container) as typeof container.register,

  get log() {
    return container.resolve('log');
  },
  get api() {
    return container.resolve('api');
  },
  get storages() {
    return container.resolve('storages');
  },
  get session() {
    return container.resolve('session');
  },
  get socket() {
    return container.resolve('socket');
  },
  get navigation() {
    return container.resolve('navigation');
  },
  get i18n() {
    return container.resolve('i18n');
  },
  get styles() {
    return container.resolve('styles');
  },
  get config() {
    return container.resolve('config');
  },
  get permissions() {
    return container.resolve('permissions');
  },
};

/** What each folder registers its services in. */
export type ServiceContainer = Pick<typeof serviceLocator, 'register' | 'resolve' | 'resolveLazy'>;
