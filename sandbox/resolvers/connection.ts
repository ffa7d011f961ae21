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
 * One page of a list in the order of `rankOf`, every item turned into an edge. Nothing is lost or
 * doubled when other items come and go between two pages. A list that `opensAt` its end, as a
 * conversation does, begins with the last page.
 */
export function connect<Item extends { guid: Guid }, Edge>(
  items: Item[],
  { first, after, before }: PageArguments,
  rankOf: (item: Item) => number,
  edgeOf: (item: Item, cursor: string) => Edge,
  opensAt: 'start' | 'end' = 'start',
): Connection<Edge> {
  const size = first ?? PAGE_SIZE;
  const places = items.map((item) => ({ item, guid: item.guid, rank: rankOf(item) })).sort(compare);
  const countWhere = (test: (order: number) => boolean, cursor: string) =>
    places.filter((place) => test(compare(place, parse(cursor)))).length;

  let start = 0;
  let end = before ? countWhere((order) => order < 0, before) : places.length;
  if (after) start = countWhere((order) => order <= 0, after);
  else if (before || opensAt === 'end') start = Math.max(0, end - size);
  end = Math.min(end, start + size);

  const page = places.slice(start, end);
  const cursorOf = (place?: Place) => (place ? `${place.rank}.${place.guid}` : null);
  return {
    start,
    edges: page.map((place) => edgeOf(place.item, `${place.rank}.${place.guid}`)),
    pageInfo: {
      hasPreviousPage: start > 0,
      hasNextPage: end < places.length,
      startCursor: cursorOf(page[0]),
      endCursor: cursorOf(page.at(-1)),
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

function compare(a: Place, b: Place): number {
  return a.rank - b.rank || (a.guid === b.guid ? 0 : a.guid < b.guid ? -1 : 1);
}

function parse(cursor: string): Place {
  const [rank, guid = ''] = cursor.split('.');
  return { rank: Number(rank), guid };
}
