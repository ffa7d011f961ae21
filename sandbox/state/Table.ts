import type { Guid } from '../data/records';
import { Refusal } from './Refusal';

/** Records by guid, in the order in which they were added. */
export class Table<T extends { guid: Guid }> {
  protected readonly rows = new Map<Guid, T>();

  constructor(private readonly what: string) {}

  get size(): number {
    return this.rows.size;
  }

  all(): T[] {
    return [...this.rows.values()];
  }

  find(guid: Guid): T | undefined {
    return this.rows.get(guid);
  }

  /** Refuses with 404 when there is no such record. */
  get(guid: Guid): T {
    const row = this.find(guid);
    if (!row) throw new Refusal(404, `${this.what} not found`);
    return row;
  }

  add(row: T): T {
    this.rows.set(row.guid, row);
    return row;
  }
}
