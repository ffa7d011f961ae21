import { serviceLocator } from '@/foundation/container/serviceLocator';

import type { TypedDocumentString } from './generated';

interface GraphQLReply<Data> {
  data: Data;
  errors?: { message?: string }[] | null;
}

/**
 * Prepares a request. It goes out each time the returned function is called, in the name of the
 * account that is active at that moment.
 */
export function gqlFetcher<Data, Variables>(
  document: TypedDocumentString<unknown, unknown>,
  variables?: Variables,
  headers?: RequestInit['headers'],
  signal?: AbortSignal,
): () => Promise<Data> {
  return async () => {
    const { data, errors } = await serviceLocator.api.post<GraphQLReply<Data>>(
      'api/graphql',
      JSON.stringify({ query: document, variables }),
      // The generated members name fetch's type, of which the REST client takes the plain form.
      headers as Record<string, string> | undefined,
      signal,
    );
    if (errors) throw new Error(errors[0]?.message || 'Error…');
    return data;
  };
}
