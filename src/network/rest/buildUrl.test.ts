/*
 * Pins the exact text that buildUrl and path produce: how values are escaped, which of them are
 * dropped, and how a name from outside is kept within one segment.
 */
import { buildUrl, ParamsArray } from './buildUrl';
import { path } from './path';

// Only null and undefined drop out; an empty text, false and 0 are values and get written.
test.each([
  ['a', { limit: 12, from: 'x y&z' }, 'a?limit=12&from=x%20y%26z'],
  ['a?merchant=1', { cb: 1 }, 'a?merchant=1&cb=1'],
  ['a', { offset: undefined, tag: null, text: '', off: false, cb: 0 }, 'a?text=&off=false&cb=0'],
  ['a', { guids: ParamsArray.of('1', 'b/c'), cb: 1 }, 'a?guids[0]=1&guids[1]=b%2Fc&cb=1'],
  ['a', { b: 1, guids: new ParamsArray(), cb: 1 }, 'a?b=1&&cb=1'],
  ['a', { list: ['x', 'y'] }, 'a?list=x%2Cy'],
])('%s with %j', (address, params, expected) => {
  expect(buildUrl(address, params)).toBe(expected);
});

test('a name from outside stays one segment of the path', () => {
  expect(path`api/v1/channel/${'ada'}/${7}`).toBe('api/v1/channel/ada/7');
  expect(path`api/v1/channel/${'../../v2/settings?a#b'}`).toBe(
    'api/v1/channel/..%2F..%2Fv2%2Fsettings%3Fa%23b',
  );
  expect(() => path`api/v1/block/${'..'}`).toThrow();
});
