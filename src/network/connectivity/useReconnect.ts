import { reaction } from 'mobx';
import { useEffect } from 'react';
import useLatestCallback from 'use-latest-callback';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** Calls back when there is a network again: what failed may only have lacked that. */
export function useReconnect(onReconnect: () => void): void {
  const callBack = useLatestCallback(onReconnect);
  useEffect(() => {
    const connectivity = serviceLocator.resolve('connectivity');
    return reaction(
      () => connectivity.isConnected,
      (isConnected) => {
        if (isConnected) callBack();
      },
    );
  }, [callBack]);
}
