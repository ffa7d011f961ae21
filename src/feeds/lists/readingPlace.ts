import type { FlashListRef } from '@shopify/flash-list';
import { dropRightWhile } from 'es-toolkit/array/dropRightWhile';
import { takeRightWhile } from 'es-toolkit/array/takeRightWhile';

import { ActivityModel } from '@/models/entities/ActivityModel';

import type { NewsfeedItem } from './mapModels';

/** An ad, a notice, or whatever else the server puts between the posts of a feed. */
const isMixedIn = (item: NewsfeedItem) => !(item instanceof ActivityModel && !item.boosted);

/** Of what is mixed in. */
const keys = new WeakMap<NewsfeedItem, string>();

/**
 * Gives what is mixed in its key, by the post below it: there the list finds it again when others have come in
 * above. The same ad may stand in a feed several times.
 */
export function nameRows(items: readonly NewsfeedItem[]): readonly NewsfeedItem[] {
  let below: { key: string; index: number } | undefined;
  for (let index = items.length - 1; index >= 0; index--) {
    const item = items[index]!;
    if (isMixedIn(item)) {
      const name = item instanceof ActivityModel ? item.urn : item.id;
      const place = below ? `${below.index - index}:${below.key}` : index;
      keys.set(item, `${name}:${place}`);
    } else {
      below = { key: getRowKey(item), index };
    }
  }
  return items;
}

/** For the rows of a feed that have their names. */
export function getRowKey(item: NewsfeedItem): string {
  const key = keys.get(item);
  if (key !== undefined) return key;
  if (!(item instanceof ActivityModel)) return String(item.id);
  // Somebody's repost may stand beside the post itself.
  if (item.revelm_users?.length) return `${item.urn}:revelm`;
  // It may stand among the highlights and further down.
  return item.isHighlighted ? `${item.urn}:highlight` : item.urn;
}

export interface ReadingPlace {
  /** The uppermost in sight. */
  post: NewsfeedItem;
  /** What is mixed in between it and the post before. */
  above: readonly NewsfeedItem[];
  /** All down to the lowest in sight. */
  seen: readonly NewsfeedItem[];
}

/** Where in a list somebody is reading; nothing if there is no post any more. */
export function findReadingPlace(
  list: FlashListRef<NewsfeedItem> | null,
): ReadingPlace | undefined {
  const rows = list?.props.data ?? [];
  const { startIndex, endIndex } = list?.computeVisibleIndices() ?? { startIndex: 0, endIndex: 0 };
  const index = rows.findIndex((row, place) => place >= startIndex && !isMixedIn(row));
  const post = rows[index];
  return (
    post && {
      post,
      above: takeRightWhile(rows.slice(0, index), isMixedIn),
      seen: rows.slice(0, endIndex + 1),
    }
  );
}

/**
 * Leaves the place as it was in a feed that is read anew. A list keeps the uppermost row in sight, and that may
 * be an ad.
 */
export function keepReadingPlace(
  items: readonly NewsfeedItem[],
  place: ReadingPlace | undefined,
): readonly NewsfeedItem[] {
  const key = place && getRowKey(place.post);
  const index = items.findIndex((item) => !isMixedIn(item) && getRowKey(item) === key);
  if (!place || index < 0) return items;
  const before = dropRightWhile(items.slice(0, index), isMixedIn);
  return [...before, ...place.above, ...items.slice(index)];
}
