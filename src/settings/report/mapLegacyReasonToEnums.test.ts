/*
 * Covers listed pairs, an unlisted pair, and 0 or null for no sub-reason; an unlisted pair loses
 * its reason too.
 */
import { mapLegacyReasonToEnums } from './mapLegacyReasonToEnums';

test.each([
  [2, 4, { reason: 'NSFW', nsfwSubReason: 'VIOLENCE_GORE' }],
  [17, 1, { reason: 'SECURITY', securitySubReason: 'HACKED_ACCOUNT' }],
  [1, 0, { reason: 'ILLEGAL' }],
  [1, 8, { reason: 'ANOTHER_REASON' }],
  [11, null, { reason: 'ANOTHER_REASON' }],
])('reason %s.%s', (reason, subreason, expected) => {
  expect(mapLegacyReasonToEnums(reason, subreason)).toEqual(expected);
});
