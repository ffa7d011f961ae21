import { useLayoutEffect, useState } from 'react';

import { ApiFetchStore } from './ApiFetchStore';

const NO_OPTIONS = {};

/** A request that the component sends with `post`, and whose progress it can show. */
export function useApiCall<Result, Body extends object = object>(
  path: string,
  method: 'post' | 'put' | 'delete' = 'post',
): ApiFetchStore<Result> & { post(body?: Body): Promise<Result | undefined> } {
  const [call] = useState(() => {
    const store = new ApiFetchStore<Result>(path, method);
    return Object.assign(store, { post: (body?: Body) => store.fetch(body) });
  });
  useLayoutEffect(() => call.setSource(path, NO_OPTIONS), [call, path]);
  return call;
}
