/*
 * Puts the shared `queryClient` around the components, so their hooks see what `prefetchFeed` has
 * stored.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';

import { queryClient } from './queryClient';

export function QueryProvider({ children }: PropsWithChildren) {
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}
