import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';

/** Fetches the next page of a list whose end is near. A refresh that is under way is not cut short. */
export async function readOn({
  data,
  hasNextPage,
  fetchNextPage,
}: UseInfiniteQueryResult<InfiniteData<unknown>>): Promise<void> {
  if (!hasNextPage) return;
  const fetchNext = () => fetchNextPage({ cancelRefetch: false });
  const result = await fetchNext();
  const hasJoinedRefresh = result.isSuccess && result.data.pages.length === data?.pages.length;
  if (hasJoinedRefresh && result.hasNextPage) await fetchNext();
}
