/*
 * Pins which network a pasted link is filed under, and that the link itself comes back unchanged.
 */
import { buildKeyVal } from './buildKeyVal';

test.each([
  ['https://rumble.com/c/ada', 'rumble'],
  ['https://old.reddit.com/u/ada', 'reddit'],
  ['https://ada.tumblr.com', 'tumblr'],
  ['x.com/ada', 'x'],
  ['https://example.com/ada', 'other'],
  ['https://', 'other'],
])('%s is a profile on "%s"', (value, key) => {
  expect(buildKeyVal(value)).toEqual({ key, value });
});
