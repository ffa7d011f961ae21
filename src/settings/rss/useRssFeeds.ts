/*
 * Reads the feeds with a generated query and offers a reload that hands back the fresh list.
 */
import { type GetRssFeedsQuery, useGetRssFeedsQuery } from '@/network/graphql/generated';

export type RssFeed = GetRssFeedsQuery['rssFeeds'][number];

/** Fails where the server cannot be asked. */
export type ReloadRssFeeds = () => Promise<RssFeed[]>;

export function useRssFeeds() {
  const { data, isError, isFetching, refetch } = useGetRssFeedsQuery();
  // Without throwOnError refetch would resolve even after a failure, and the row that checks a
  // removal could not tell an unanswered question from an answer.
  const reload: ReloadRssFeeds = async () =>
    (await refetch({ throwOnError: true })).data?.rssFeeds ?? [];
  return { feeds: data?.rssFeeds, isError, isFetching, reload };
}
