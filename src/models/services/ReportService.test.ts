/*
 * Checks which action text and which reason text a report's code and entity lead to, through the
 * registered service and its translations.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';

// Neither method under test sends a request, so an empty object will do.
serviceLocator.register('api', () => ({}) as never);

const user = { type: 'user' };
const post = { type: 'activity' };

test.each([
  [1, user, 'banned', 'Illegal'],
  [2, user, 'marked NSFW', 'Should be marked as explicit'],
  [4, user, 'given a strike', 'Threatens, harasses, bullies or encourages others to do so'],
  [8, post, 'removed', 'Spam'],
  [9, null, 'removed', ''],
])('reason %d', (reason_code, entity, action, reason) => {
  const report = serviceLocator.resolve('report');
  const record = { reason_code, entity };
  expect(serviceLocator.i18n.t(report.getAction(record))).toBe(action);
  expect(report.getReasonString(record)).toBe(reason);
});
