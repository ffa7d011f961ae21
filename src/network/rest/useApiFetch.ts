import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useLayoutEffect, useState } from 'react';

import { ApiFetchStore, type ApiFetchOptions } from './ApiFetchStore';

/**
 * A REST read that lives as long as the component, which has to be an observer. It loads at first, when
 * the path or the parameters change, and when it is told to.
 */
export function useApiFetch<Result, Reply = Result>(
  path: string,
  options: ApiFetchOptions<Result, Reply> = {},
): ApiFetchStore<Result, Reply> {
  const [store] = useState(() => new ApiFetchStore(path, 'get', options));
  // Sheets and the like stand outside of all screens, and count as always in view.
  const screen = useContext(NavigationContext);
  const params = JSON.stringify(options.params);

  useLayoutEffect(() => store.setSource(path, options));
  useEffect(() => () => store.close(), [store]);
  useEffect(() => store.follow(), [store, path, params, options.skip]);
  useEffect(() => {
    if (!screen || screen.isFocused()) store.onFocus();
    return screen?.addListener('focus', () => store.onFocus());
  }, [store, screen]);

  return store;
}
