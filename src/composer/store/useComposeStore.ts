import { useRef, useState } from 'react';

import { type ComposeStore, createComposeStore, type ComposeProps } from './createComposeStore';

/** The post of a compose screen, the same one for as long as the screen is there. */
export function useComposeStore(props: ComposeProps): ComposeStore {
  const latest = useRef(props);
  latest.current = props;
  const [store] = useState(() =>
    createComposeStore({
      get navigation() {
        return latest.current.navigation;
      },
      get route() {
        return latest.current.route;
      },
    }),
  );
  return store;
}
