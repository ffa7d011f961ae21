/*
 * Checks that a link is opened only for a membership sold elsewhere whose address is one of the
 * web, not for an intent address or null.
 */
import { Linking } from 'react-native';

import { handleExternalMembership } from './handleExternalMembership';

test.each([
  ['https://example.com/join', true, 1],
  ['https://example.com/join', false, 0],
  ['intent://example.com/#Intent;end', true, 0],
  [null, true, 0],
])('of %s, sold elsewhere: %s', async (purchaseUrl, isExternal, times) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await handleExternalMembership({ isExternal, purchaseUrl });
  expect(openURL).toHaveBeenCalledTimes(times);
  openURL.mockRestore();
});
