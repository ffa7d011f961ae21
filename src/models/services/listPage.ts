import type { EntityRecord } from '../entities/records';

export interface ListPage<Item = EntityRecord> {
  entities: Item[];
  /** Asks for the page that follows. */
  offset?: string;
}

type ListName =
  | 'activity'
  | 'boosts'
  | 'contributions'
  | 'entities'
  | 'groups'
  | 'pinned'
  | 'transactions'
  | 'users';

/** What the server answers to a request for a list. Each list has its own name there. */
export interface ListReply<Item = EntityRecord> extends Partial<Record<ListName, Item[]>> {
  'load-next'?: string;
}

export function listPage<Item>(reply: ListReply<Item>, ...names: ListName[]): ListPage<Item> {
  return { entities: names.flatMap((name) => reply[name] ?? []), offset: reply['load-next'] };
}
