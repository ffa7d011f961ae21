import type { InfiniteData } from '@tanstack/react-query';

/** For a list that begins anew: what stands at the top stays there until the server has answered. */
export function keepFirstPage<Page, Param>({
  pages,
  pageParams,
}: InfiniteData<Page, Param>): InfiniteData<Page, Param> {
  return { pages: pages.slice(0, 1), pageParams: pageParams.slice(0, 1) };
}
