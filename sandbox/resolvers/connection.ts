import type { Guid } from '../data/records';

interface Connection<Edge> {
  /** How many items come before the page. */
  start: number;
  edges: Edge[];
  pageInfo: {
    hasPreviousPage: boolean;
    hasNextPage: boolean;
    startCursor: string | null;
    endCursor: string | null;
  };
}

export interface PageArguments {
  first?: number | null;
  after?: string | null;
  before?: string | null;
}

/** An item's place in its list. A cursor is a place in writing. */
interface Place {
  rank: number;
  guid: Guid;
}

const PAGE_SIZE = 12;

/**
 * One page of a list, every item turned into an edge. Nothing is lost or doubled when other items
 * come and go between two pages. Lists begin with the highest rank; a conversation is `ascending`
 * and opens with its last page.
 */
export function connect<Item extends { guid: Guid }, Edge>(
  items: Item[],
  { first, after, before }: PageArguments,
  rankOf: (item: Item) => number,
  edgeOf: (item: Item, cursor: string) => Edge,
  order: 'ascending' | 'descending' = 'descending',
): Connection<Edge> {
  const isAscending = order === 'ascending';
  const compare = (a: Place, b: Place) => (isAscending ? ascend(a, b) : ascend(b, a));
  const places = items.map((item) => ({ item, guid: item.guid, rank: rankOf(item) })).sort(compare);
  const countBefore = (cursor: string, orAt: boolean) => {
    const limit = parse(cursor);
    return places.filter((place) => compare(place, limit) < Number(orAt)).length;
  };

  const size = first ?? PAGE_SIZE;
  let start = 0;
  let end = before ? countBefore(before, false) : places.length;
  if (after) start = countBefore(after, true);
  else if (before || isAscending) start = Math.max(0, end - size);
  end = Math.min(end, start + size);

  const page = places.slice(start, end).map((place) => ({ ...place, cursor: write(place) }));
  return {
    start,
    edges: page.map(({ item, cursor }) => edgeOf(item, cursor)),
    pageInfo: {
      hasPreviousPage: start > 0,
      hasNextPage: end < places.length,
      startCursor: page[0]?.cursor ?? null,
      endCursor: page.at(-1)?.cursor ?? null,
    },
  };
}

/** For short lists, which are paged by offset. */
export function connectByOffset<Item, Edge>(
  items: Item[],
  { first, after }: { first?: number | null; after?: number | string | null },
  edgeOf: (item: Item, cursor: string) => Edge,
): Connection<Edge> {
  const start = Number(after ?? 0);
  const page = items.slice(start, start + (first ?? PAGE_SIZE));
  const end = start + page.length;
  return {
    start,
    edges: page.map((item, index) => edgeOf(item, String(start + index + 1))),
    pageInfo: {
      hasPreviousPage: start > 0,
      hasNextPage: end < items.length,
      startCursor: String(start),
      endCursor: String(end),
    },
  };
}

function ascend(a: Place, b: Place): number {
  return Math.sign(a.rank - b.rank) || (a.guid === b.guid ? 0 : a.guid < b.guid ? -1 : 1);
}

function write({ rank, guid }: Place): string {
  return `${rank}.${guid}`;
}

function parse(cursor: string): Place {
  const [rank, guid = ''] = cursor.split('.');
  return { rank: Number(rank), guid };
}
