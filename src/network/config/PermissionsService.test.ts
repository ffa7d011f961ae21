/*
 * Runs the registered PermissionsService on configurations made by readNetworkConfig, as a reply
 * of the server would set them. Toasts and the upgrade modal both write into one list, so a test
 * sees what the member would be shown, and also that nothing was.
 */
import '@/registerServices';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { registerToast } from '@/foundation/toasts/showNotification';
import type { PermissionsEnum } from '../graphql/enumerations';
import { readNetworkConfig, type PermissionIntent } from './NetworkConfig';
import { provideUpgradeModal } from './upgradeModal';

const { permissions, config } = serviceLocator;

/** What the member gets to see. */
const shown: string[] = [];
registerToast(({ message }) => shown.push(message));
provideUpgradeModal((guid) => shown.push(`membership ${guid}`), jest.fn());

// Empties the list in place, since the callbacks registered above hold on to this very array.
beforeEach(() => shown.splice(0));

/**
 * Replaces the whole configuration. The default for LoggedIn matters: readNetworkConfig keeps the
 * permissions only when it is true.
 */
function configure(granted: PermissionsEnum[], intents?: PermissionIntent[], LoggedIn = true) {
  config.settings = readNetworkConfig({
    LoggedIn,
    permissions: granted,
    permission_intents: intents,
  });
}

test.each([
  ['CreatePost', 'CAN_CREATE_POST', 'create a post'],
  ['Comment', 'CAN_COMMENT', 'comment'],
  ['UploadVideo', 'CAN_UPLOAD_VIDEO', 'upload videos'],
  ['Interact', 'CAN_INTERACT', 'vote or revelm'],
  ['CreateGroup', 'CAN_CREATE_GROUP', 'create a group'],
  ['Boost', 'CAN_BOOST', 'boosting'],
  ['CreateChatRoom', 'CAN_CREATE_CHAT_ROOM', 'create a chat room'],
  ['UploadChatMedia', 'CAN_UPLOAD_CHAT_MEDIA', 'upload media to chat'],
] as const)('can%s follows %s', (action, permission_id, words) => {
  // Both are taken off the service and called bare, which works because they are arrow functions
  // that keep their this.
  const can = permissions[`can${action}`];
  const shouldHide = permissions[`shouldHide${action}`];

  configure([permission_id], [{ permission_id, intent_type: 'HIDE' }]);
  expect([can(true), shouldHide()]).toEqual([true, false]);
  // A HIDE intent stays silent even with showIntent, because the control should not have been
  // there to press.
  configure([], [{ permission_id, intent_type: 'HIDE' }]);
  expect([can(true), shouldHide()]).toEqual([false, true]);
  expect(shown).toEqual([]);
  configure([], [{ permission_id, intent_type: 'WARNING_MESSAGE' }]);
  expect([can(true), shouldHide()]).toEqual([false, false]);
  expect(shown).toEqual([`You don't have permission to ${words}`]);
});

const REFUSAL = "You don't have permission to comment";

test.each<[string, Partial<PermissionIntent> | undefined, string[]]>([
  ['nothing', undefined, []],
  ['the refusal', { intent_type: 'WARNING_MESSAGE' }, [REFUSAL]],
  ['the membership', { intent_type: 'UPGRADE', membership_guid: '7' }, ['membership 7']],
  ['the refusal for want of a membership', { intent_type: 'UPGRADE' }, [REFUSAL]],
])('a refused attempt shows %s, and only when told to', (_, intent, expected) => {
  configure([], intent && [{ permission_id: 'CAN_COMMENT', ...intent } as PermissionIntent]);
  // Without showIntent the attempt is refused silently, whatever the intent says.
  expect([permissions.canComment(), permissions.shouldHideComment(), shown]).toEqual([
    false,
    false,
    [],
  ]);
  expect(permissions.canComment(true)).toBe(false);
  expect(shown).toEqual(expected);
});

test('visitors may try everything, and so may members while nothing is known', () => {
  // As LoggedIn is false, the empty list of permissions is dropped and not read as "nothing
  // granted". The HIDE intent is kept but has no effect, since nothing counts as refused.
  configure([], [{ permission_id: 'CAN_COMMENT', intent_type: 'HIDE' }], false);
  expect([permissions.canComment(), permissions.shouldHideComment()]).toEqual([true, false]);
  config.clear();
  expect(permissions.canComment()).toBe(true);
});
