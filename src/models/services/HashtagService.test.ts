/*
 * Checks that tags keep their order, case and repeats, and count only at the start or after
 * whitespace.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';

serviceLocator.register('api', () => ({}) as never);

test.each([
  ['#maps and #Bread2\n#maps', ['maps', 'Bread2', 'maps']],
  ['issue#12 (#no) #über #bread-rolls', ['bread']],
  ['', []],
])('the tags in %j', (text, tags) => {
  expect(serviceLocator.resolve('hashtag').slice(text)).toEqual(tags);
});
