import { serviceLocator } from '@/foundation/container/serviceLocator';

export interface FeedPage<Row> {
  /** Where the next page begins; empty or missing after the last. */
  nextPage?: string | null;
  rows: Row[];
}

/** Fetches one page of a list that stands in `field` of the reply; `map` makes rows of its records. */
export async function fetchFeedPage<Row, Entry = Row>(
  path: string,
  field: string,
  params?: object,
  map?: (record: Entry) => Row,
): Promise<FeedPage<Row>> {
  const reply = await serviceLocator.api.get<Record<string, unknown>>(path, params);
  const records = (reply[field] ?? []) as Entry[];
  return {
    nextPage: reply['load-next'] as FeedPage<Row>['nextPage'],
    rows: map ? records.map((record) => map(record)) : (records as unknown[] as Row[]),
  };
}
