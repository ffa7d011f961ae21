import axios from 'axios';

import { STRAPI_API_URI } from '@/foundation/config/constants';

interface GraphQLReply<Data> {
  data: Data;
  errors?: { message: string }[];
}

/** Prepares a request to the content server, which is not told who asks. */
export function cmsGqlFetcher<Data, Variables>(
  document: { toString(): string },
  variables?: Variables,
  headers?: RequestInit['headers'],
): () => Promise<Data> {
  return async () => {
    const { data: reply } = await axios.post<GraphQLReply<Data>>(
      STRAPI_API_URI,
      { query: document.toString(), variables },
      {
        headers: headers as Record<string, string> | undefined,
        withCredentials: false,
        // The reply itself tells whether it has failed.
        validateStatus: () => true,
      },
    );
    if (typeof reply !== 'object') throw new Error('The content server sent no JSON');
    if (reply.errors?.[0]) throw new Error(reply.errors[0].message);
    return reply.data;
  };
}
