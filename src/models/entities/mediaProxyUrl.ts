import { DEFAULT_CDN_URI, VELMS_CDN_URI } from '@/foundation/config/constants';

const PROXY = 'api/v3/media/proxy';

/** The address at which the network hands on a picture of an outside page, at the given width. */
export function mediaProxyUrl<Address>(address: Address, size = 1024): Address | string {
  const isOutside =
    typeof address === 'string' && address && !address.startsWith(DEFAULT_CDN_URI + PROXY);
  return isOutside
    ? `${VELMS_CDN_URI}${PROXY}?size=${size}&src=${encodeURIComponent(address)}`
    : address;
}
