import { QueryClient } from '@tanstack/react-query';

/**
 * The one cache of all queries. Nothing in it says whose answers it holds, so it is cleared when the
 * member signs out. A screen that wants to keep or repeat more says so in its own query.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      refetchOnWindowFocus: false,
      refetchOnMount: true,
      refetchOnReconnect: false,
      retry: false,
      gcTime: 0,
      staleTime: 0,
      // Without a network they fail like any request, so that the screen can say so.
      networkMode: 'always',
    },
    // What was sent is not kept for minutes after the screen has closed.
    mutations: { networkMode: 'always', gcTime: 1000 },
  },
});
