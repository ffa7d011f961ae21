import NetInfo from '@react-native-community/netinfo';

export interface NetworkState {
  /** "wifi", "cellular", "none", "unknown" and a few more. */
  type: string;
  isConnected: boolean | null;
}

interface ReachabilityProbe {
  url: string;
  /** In milliseconds, as the others. */
  intervalWhileReachable: number;
  intervalWhileUnreachable: number;
  timeout: number;
}

/** Tells of every change of the network, for as long as the app runs. */
export function watchNetworkState(
  probe: ReachabilityProbe,
  onChange: (state: NetworkState) => void,
): void {
  NetInfo.configure({
    reachabilityUrl: probe.url,
    reachabilityTest: (response) => Promise.resolve(response.status === 200),
    reachabilityLongTimeout: probe.intervalWhileReachable,
    reachabilityShortTimeout: probe.intervalWhileUnreachable,
    reachabilityRequestTimeout: probe.timeout,
  });
  NetInfo.addEventListener(onChange);
}
