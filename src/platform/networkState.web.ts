import type { NetworkState } from './networkState';

/** Browsers tell reliably only whether there is a connection, not of which kind. */
export function watchNetworkState(_probe: object, onChange: (state: NetworkState) => void): void {
  const report = () => {
    const isConnected = navigator.onLine;
    onChange({ type: isConnected ? 'unknown' : 'none', isConnected });
  };
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  report();
}
