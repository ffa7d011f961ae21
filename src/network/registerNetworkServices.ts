/*
 * Tells the container how to build the services for sessions, REST calls, the live connection,
 * settings and sign-in. Each entry is a factory that asks for its dependencies by name when it
 * runs, so `settingsApi` can name `session` although that is registered after it. Where services
 * need each other, one side takes a lazy reference.
 */
import type { ServiceContainer } from '@/foundation/container/serviceLocator';
import { Lifetime } from '@/foundation/container/InjectionContainer';
import { PermissionsService } from './config/PermissionsService';
import { VelmsConfigService } from './config/VelmsConfigService';
import { ConnectivityService } from './connectivity/ConnectivityService';
import { DevModeService } from './connectivity/DevModeService';
import { SocketService } from './live/SocketService';
import { ApiService } from './rest/ApiService';
import { AuthService } from './sessions/AuthService';
import { SessionService } from './sessions/SessionService';
import { SessionStorageService } from './sessions/SessionStorageService';
import { SettingsApiService } from './settings/SettingsApiService';
import { TwoFactorAuthenticationService } from './settings/TwoFactorAuthenticationService';

export function registerNetworkServices(container: ServiceContainer): void {
  // The functions are taken off the container and called bare, so they must work without it as
  // `this`.
  const { register, resolve, resolveLazy } = container;

  register('sessionStorage', () => new SessionStorageService(resolve('storages'), resolve('log')));
  register('settingsApi', () => new SettingsApiService(resolve('api'), resolve('session')));
  // `auth` resolves `session` outright, so `session` has to take `auth` lazily; with a direct
  // resolve on both sides, building either would ask for the other without end.
  register(
    'session',
    () =>
      new SessionService(
        resolve('sessionStorage'),
        resolveLazy('analytics'),
        resolve('storages'),
        resolve('log'),
        resolve('settings'),
        resolveLazy('auth'),
      ),
  );
  register('connectivity', () => new ConnectivityService());
  register('devMode', () => new DevModeService(resolve('storages')));
  register(
    'socket',
    () => new SocketService(resolve('session'), resolve('log'), resolve('connectivity')),
  );
  // Null ties this client to no particular session, whereas the entry below passes on the index
  // that its factory is given.
  register('api', () => createClient(null));
  register('apiNoActiveSession', createClient, Lifetime.Scoped);
  register('config', () => new VelmsConfigService(resolve('api'), resolve('session')));
  register(
    'permissions',
    () => new PermissionsService(resolve('i18n'), resolve('config'), resolve('log')),
  );
  register(
    'auth',
    () =>
      new AuthService(
        resolve('api'),
        resolve('log'),
        resolve('session'),
        resolve('navigation'),
        resolveLazy('i18n'),
        resolveLazy('config'),
      ),
  );
  register(
    'twoFactorAuth',
    () => new TwoFactorAuthenticationService(resolve('api')),
    Lifetime.Scoped,
  );

  // Being a function declaration, it is hoisted and can be used by the registrations above. It
  // takes `auth` lazily because `auth` itself is built with `api`.
  function createClient(sessionIndex: number | null): ApiService {
    return new ApiService(
      resolve('devMode'),
      resolve('session'),
      resolve('log'),
      resolveLazy('auth'),
      resolve('navigation'),
      resolve('i18n'),
      resolve('referrer'),
      sessionIndex,
    );
  }
}
