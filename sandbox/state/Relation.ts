import type { Guid } from '../data/records';

/** Directed pairs of guids, such as subscriptions, blocks or hidden posts. */
export class Relation {
  private readonly forward = new Map<Guid, Set<Guid>>();
  private readonly backward = new Map<Guid, Set<Guid>>();

  has(from: Guid, to: Guid): boolean {
    return this.forward.get(from)?.has(to) ?? false;
  }

  /** True when this changed anything. */
  set(from: Guid, to: Guid, on: boolean): boolean {
    if (this.has(from, to) === on) return false;
    put(this.forward, from, to, on);
    put(this.backward, to, from, on);
    return true;
  }

  /** The newest first. */
  from(guid: Guid): Guid[] {
    return [...(this.forward.get(guid) ?? [])].reverse();
  }

  /** The newest first. */
  to(guid: Guid): Guid[] {
    return [...(this.backward.get(guid) ?? [])].reverse();
  }
}

function put(map: Map<Guid, Set<Guid>>, key: Guid, value: Guid, on: boolean): void {
  const values = map.get(key) ?? new Set<Guid>();
  if (on) values.add(value);
  else values.delete(value);
  map.set(key, values);
}
