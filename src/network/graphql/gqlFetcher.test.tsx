/*
 * Checks the request function behind the generated hooks, and the hooks' cache keys and paging,
 * against a REST client that is a single mock `post`. The mock is registered under `api`, where
 * gqlFetcher looks it up at each call, so nothing reaches a network. The generated `fetcher` and
 * `getKey` members and the infinite hook run for real, and the tests read what arrived at `post`.
 * That mock is shared and emptied before each test, so a test that sends something sets its reply
 * first.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import type { ApiService } from '../rest/ApiService';
import {
  GetNavigationItemsDocument,
  useDeletePostHogPersonMutation,
  useGetChatRoomQuery,
  useGetNavigationItemsQuery,
  useInfiniteGetChatRoomsListQuery,
  useInfiniteGetNavigationItemsQuery,
  useInitChatQuery,
} from './generated';
import { gqlFetcher } from './gqlFetcher';

const post = jest.fn();
serviceLocator.register('api', () => ({ post }) as Partial<ApiService> as ApiService);

/**
 * Parsing the body back shows what would travel: a key whose value is undefined has already been
 * dropped by JSON.stringify.
 */
const sentBodies = () => post.mock.calls.map(([, body]) => JSON.parse(body));

// A reset takes away the reply as well as the recorded calls. Without a new reply `post` gives
// undefined, and the fetcher fails when it takes `data` out of it.
beforeEach(() => post.mockReset());

test('sends the document, and variables only where there are any', async () => {
  const { signal } = new AbortController();
  const headers = { 'X-Test': '1' };
  post.mockResolvedValue({ data: {} });

  // This only prepares the request, hence the check that `post` is still untouched. Undefined
  // variables vanish from the body, while the `{}` of the mutation below stays in it.
  const request = gqlFetcher(GetNavigationItemsDocument, undefined, headers, signal);
  expect(post).not.toHaveBeenCalled();
  await request();
  await useDeletePostHogPersonMutation.fetcher({})();

  expect(post).toHaveBeenCalledWith('api/graphql', expect.any(String), headers, signal);
  expect(sentBodies()).toEqual([
    { query: expect.stringContaining('query getNavigationItems {') },
    { query: expect.stringContaining('mutation DeletePostHogPerson {'), variables: {} },
  ]);
});

// An empty list is still truthy, so it counts as a failure; `errors[0]?.message` is then undefined
// and the fallback text steps in.
test.each([
  ['the first message', { data: {}, errors: [{ message: 'No' }, { message: 'Never' }] }, 'No'],
  ['a stand-in for an empty list', { errors: [] }, 'Error…'],
  ['a stand-in for a missing message', { errors: [{}] }, 'Error…'],
])('fails with %s', async (_what, reply, message) => {
  post.mockResolvedValue(reply);
  // Given an Error, toThrow compares the whole message; a plain string would also match a part of
  // it.
  await expect(useInitChatQuery.fetcher()()).rejects.toThrow(new Error(message));
});

test('takes errors that are null for none', async () => {
  post.mockResolvedValue({ data: { chatUnreadMessagesCount: 3 }, errors: null });
  await expect(useInitChatQuery.fetcher()()).resolves.toEqual({ chatUnreadMessagesCount: 3 });
});

test('cache keys begin with the name in the document', () => {
  const variables = { roomGuid: '1', firstMembers: 12, afterMembers: 0 };
  expect(useInitChatQuery.getKey()).toEqual(['InitChat']);
  expect(useGetChatRoomQuery.getKey(variables)).toEqual(['GetChatRoom', variables]);
  expect(useGetNavigationItemsQuery.getKey()).toEqual(['getNavigationItems']);
  // The infinite variant needs a key of its own, since it caches a list of pages where the plain
  // query caches one reply.
  expect(useInfiniteGetNavigationItemsQuery.getKey()).toEqual(['getNavigationItems.infinite']);
});

test('a page is asked for with its parameter written over the variables', async () => {
  // With Infinity the cache starts no timer for dropping the entry, which could outlast the test.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  post.mockResolvedValue({
    data: { chatRoomList: { edges: [], pageInfo: { hasNextPage: true, endCursor: 'c12' } } },
  });
  const variables = { first: 12, after: '' };
  const { result } = renderHook(
    () =>
      useInfiniteGetChatRoomsListQuery(variables, {
        initialPageParam: undefined,
        // The returned object is laid over the variables: `after` turns from '' into 'c12', while
        // `first` stays 12. The initial parameter is undefined, so the first page goes out with
        // the variables as they are.
        getNextPageParam: ({ chatRoomList: { pageInfo } }) => ({ after: pageInfo.endCursor }),
      }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  await act(() => result.current.fetchNextPage());

  expect(sentBodies().map((body) => body.variables)).toEqual([
    { first: 12, after: '' },
    { first: 12, after: 'c12' },
  ]);
  expect(client.getQueryData(useInfiniteGetChatRoomsListQuery.getKey(variables))).toBeDefined();
});
