import { useState } from 'react';

import type { InFeedNode, NewsfeedItem } from './mapModels';

/** A row that draws nothing. */
export const NOTHING: InFeedNode = { __typename: 'Nothing', id: 'nothing' };

/**
 * Keeps the row that is being read in its place when others come in above it. A list looks for that row among
 * all others only once its length has changed, and a feed that is read anew is mostly as long as before: it then
 * has a row more.
 */
export function useKeptPlace(rows: readonly NewsfeedItem[]): readonly NewsfeedItem[] {
  const [held, hold] = useState({ rows, shown: rows });
  if (held.rows === rows) return held.shown;
  const isAsLong = rows.length > 0 && rows.length === held.shown.length;
  const shown = isAsLong ? [...rows, NOTHING] : rows;
  hold({ rows, shown });
  return shown;
}
