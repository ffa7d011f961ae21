export enum Lifetime {
  /** Built once, on first demand, and kept for the whole run. */
  Singleton,
  /** Built anew by every resolve; it belongs to whoever resolved it. */
  Scoped,
}

/** What follows the key in `resolve`: the one argument of the services that take one, else nothing. */
type ResolveArguments<Arguments, Key> = Key extends keyof Arguments
  ? [argument: Arguments[Key]]
  : [];

interface ServiceRegistration {
  factory: (...args: unknown[]) => unknown;
  lifetime: Lifetime;
}

/**
 * Builds the services of the app by key.
 *
 * @typeParam Services the service behind each key
 * @typeParam Arguments the resolve argument of the few keys that take one
 */
export class InjectionContainer<Services extends object, Arguments extends object = object> {
  private readonly registrations = new Map<keyof Services, ServiceRegistration>();
  private readonly singletons = new Map<keyof Services, unknown>();
  private readonly lazyProxies = new Map<keyof Services, object>();

  register<Key extends keyof Services>(
    key: Key,
    factory: (...args: ResolveArguments<Arguments, Key>) => Services[Key],
    lifetime = Lifetime.Singleton,
  ): void {
    this.registrations.set(key, { factory: factory as ServiceRegistration['factory'], lifetime });
  }

  resolve<Key extends keyof Services>(
    key: Key,
    ...args: ResolveArguments<Arguments, Key>
  ): Services[Key] {
    return this.findOrBuild(key, args) as Services[Key];
  }

  /**
   * A stand-in that resolves the service at each use, which lets two services know each other.
   * Never await one or return it from an async function: that reads a member named `then`.
   */
  resolveLazy<Key extends keyof Services>(key: Key): Services[Key] {
    let proxy = this.lazyProxies.get(key);
    if (!proxy) {
      proxy = new Proxy({}, { get: (_, name) => this.readMember(key, name) });
      this.lazyProxies.set(key, proxy);
    }
    return proxy as Services[Key];
  }

  private findOrBuild(key: keyof Services, args: unknown[]): unknown {
    if (this.singletons.has(key)) {
      return this.singletons.get(key);
    }
    const registration = this.registrations.get(key);
    if (!registration) {
      throw new Error(`Service not registered: ${String(key)}`);
    }
    const service = registration.factory(...args);
    if (registration.lifetime === Lifetime.Singleton) {
      this.singletons.set(key, service);
    }
    return service;
  }

  private readMember(key: keyof Services, name: string | symbol): unknown {
    const service = this.findOrBuild(key, []);
    if (typeof service !== 'object' || service === null || !(name in service)) {
      throw new Error(`Property not found on service: ${String(name)}`);
    }
    const member: unknown = Reflect.get(service, name);
    return typeof member === 'function' ? member.bind(service) : member;
  }
}
