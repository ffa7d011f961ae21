import { VELMS_CDN_URI } from '@/foundation/config/constants';

/**
 * Whether an address lies with the network itself. Only there may credentials go: posts, comments and
 * blogs name pictures on hosts that belong to anybody.
 */
export function isNetworkAddress(uri: string, apiAddress: string): boolean {
  // Both end in a slash, so that neither is the beginning of another host's name.
  return uri.startsWith(apiAddress) || uri.startsWith(VELMS_CDN_URI);
}
