import { reaction } from 'mobx';
import { useEffect } from 'react';
import useLatestCallback from 'use-latest-callback';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** Calls back once the member of an expired session has signed in again: what failed without it works now. */
export function useRenewedSession(onRenewed: () => void): void {
  const callBack = useLatestCallback(onRenewed);
  useEffect(() => {
    const { session } = serviceLocator;
    // Another account that takes over loads its own.
    const { guid } = session;
    return reaction(
      () => session.getSessionForGuid(guid)?.sessionExpired,
      (isExpired) => {
        if (isExpired === false) callBack();
      },
    );
  }, [callBack]);
}
