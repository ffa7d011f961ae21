import { action, computed, makeObservable, observableRef } from 'mobx';
import { watchNetworkState, type NetworkState } from '@/platform/networkState';

/** Whether the phone has a connection, and of which kind. */
export class ConnectivityService {
  /** Observable. */
  connectionInfo: NetworkState = { type: 'unknown', isConnected: false };

  constructor() {
    makeObservable(this, { connectionInfo: observableRef, isConnected: computed });
    watchNetworkState(
      {
        url: 'https://one.one.one.one/cdn-cgi/trace',
        intervalWhileReachable: 120_000,
        intervalWhileUnreachable: 60_000,
        timeout: 300_000,
      },
      action((state) => {
        this.connectionInfo = state;
      }),
    );
  }

  /** Also true until the phone has told anything. */
  get isConnected(): boolean {
    return this.connectionInfo.type !== 'none';
  }
}
