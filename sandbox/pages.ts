import { z } from 'zod';

import type { Activity, Guid } from './data/records';

const none = new Set(['', 'null', 'undefined']);

/** Clients write out values that they don't have. */
export const optionalText = z
  .string()
  .optional()
  .transform((text) => (text === undefined || none.has(text) ? undefined : text));

/** From here on a number is no time in seconds, and up to here none in milliseconds but 0. */
const UNITS_MEET = 10 ** 11;

/** Since 1970, as the other: who takes one unit for the other must notice. */
export const seconds = z.coerce.number().int().max(UNITS_MEET, 'This is no time in seconds');
export const milliseconds = z.coerce
  .number()
  .int()
  .refine((time) => time === 0 || time > UNITS_MEET, 'This is no time in milliseconds');

const pageQuery = z.object({
  limit: z.coerce.number().int().positive().max(10_000).default(12),
  offset: optionalText,
  /** The mark of the last reply, or a time in milliseconds. */
  from_timestamp: optionalText.refine(
    (mark) => !mark || !/^\d{9,11}$/.test(mark),
    'This is no time in milliseconds',
  ),
});

export interface Page<T> {
  items: T[];
  /** What the request for the next page sends back; empty at the end. */
  next: string;
}

export function pageOf<T>(all: T[], query: unknown): Page<T> {
  const { limit, offset, from_timestamp } = pageQuery.parse(query);
  const start = z.coerce
    .number()
    .int()
    .nonnegative()
    .parse(offset ?? from_timestamp ?? 0);
  const end = start + limit;
  return { items: all.slice(start, end), next: end < all.length ? String(end) : '' };
}

/** The next page begins after the last row, wherever that is by then: new rows come in above it. */
export function pageAfter<Row extends { guid: Guid }>(all: Row[], query: unknown): Page<Row> {
  const { limit, offset } = pageQuery.parse(query);
  const start = offset ? all.findIndex(({ guid }) => guid === offset) + 1 : 0;
  const items = all.slice(start, start + limit);
  return { items, next: start + limit < all.length ? (items.at(-1)?.guid ?? '') : '' };
}

/**
 * For posts in the order of their time. The next page begins after the last post's place, so that
 * none is lost or doubled when others come and go meanwhile.
 */
export function pageOfPosts(posts: Activity[], query: unknown): Page<Activity> {
  const { limit, offset, from_timestamp } = pageQuery.parse(query);
  const after = offset ?? from_timestamp;
  const items = posts.filter((post) => !after || isBehind(post, after)).slice(0, limit);
  const last = items.at(-1);
  return { items, next: last ? `${last.time_created}.${last.guid}` : '' };
}

/** The first page, of all posts or of those before a day, also has what the owner has pinned. */
export function pageWithPinned(
  posts: Activity[],
  query: unknown,
): Page<Activity> & { pinned: Activity[] } {
  const { offset, from_timestamp: start } = pageQuery.parse(query);
  const isFirst = offset === undefined && !start?.includes('.');
  return {
    pinned: isFirst ? posts.filter((post) => post.pinned && (!start || isBehind(post, start))) : [],
    ...pageOfPosts(
      posts.filter((post) => !post.pinned),
      query,
    ),
  };
}

function isBehind({ time_created, guid }: Activity, place: string): boolean {
  const [time = '', otherGuid] = place.split('.');
  if (otherGuid === undefined) return time_created * 1000 <= Number(time);
  return time_created === Number(time) ? guid < otherGuid : time_created < Number(time);
}
