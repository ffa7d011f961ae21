import type { EntityRecord } from '../entities/records';

export interface ListPage {
  entities: EntityRecord[];
  /** Asks for the page that follows. */
  offset?: string;
}

type ListName = 'activity' | 'boosts' | 'entities' | 'groups' | 'pinned' | 'users';

/** What the server answers to a request for a list. Each list has its own name there. */
export interface ListReply extends Partial<Record<ListName, EntityRecord[]>> {
  'load-next'?: string;
}

export function listPage(reply: ListReply, ...names: ListName[]): ListPage {
  return { entities: names.flatMap((name) => reply[name] ?? []), offset: reply['load-next'] };
}
