import type { Guid } from '../data/records';

/** What members have told the server, each under a key of its own. */
export class PerMember<T> {
  private readonly values = new Map<Guid, Map<string, T>>();

  get(member: Guid, key: string): T | undefined {
    return this.values.get(member)?.get(key);
  }

  set(member: Guid, key: string, value: T): void {
    const own = this.values.get(member) ?? new Map<string, T>();
    this.values.set(member, own.set(key, value));
  }

  /** In the order in which the keys were first set. */
  all(member: Guid): [key: string, value: T][] {
    return [...(this.values.get(member) ?? [])];
  }
}
