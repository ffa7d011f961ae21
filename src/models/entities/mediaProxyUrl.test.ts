/*
 * Checks that an outside address is escaped into the proxy's query at width 96, while a proxied,
 * empty or missing one comes back unchanged.
 */
import { DEFAULT_CDN_URI, VELMS_CDN_URI } from '@/foundation/config/constants';
import { mediaProxyUrl } from './mediaProxyUrl';

test.each([
  [
    'https://example.com/a?b=1&c',
    `${VELMS_CDN_URI}api/v3/media/proxy?size=96&src=https%3A%2F%2Fexample.com%2Fa%3Fb%3D1%26c`,
  ],
  [`${DEFAULT_CDN_URI}api/v3/media/proxy?src=a`, `${DEFAULT_CDN_URI}api/v3/media/proxy?src=a`],
  ['', ''],
  [undefined, undefined],
])('%s', (address, expected) => {
  expect(mediaProxyUrl(address, 96)).toBe(expected);
});
