/*
 * Builds the action sheet for one member from the viewer's role in the group and the member's own,
 * and opens it under a shortened name. The entries call methods of the members store by name, and
 * a failure there is logged instead of thrown. Kicking and banning ask for confirmation first,
 * while changes of role run at once.
 */
import { compact } from 'es-toolkit/array/compact';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { confirm } from '@/kit/sheets/Confirm';
import { pushActionSheet, type SheetAction } from '@/kit/sheets/pushActionSheet';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { UserModel } from '@/models/entities/UserModel';
import { FLAG_APPOINT_MODERATOR } from '@/network/config/permissionFlags';
import { askMember } from '@/network/sessions/askMember';

import type { GroupMembersStore, Moderation } from './useGroupMembersStore';

const LONGEST_NAME = 25;
const ELLIPSIS = '...';

/** Opens the menu of what the viewer can do about a member of the group. */
export function memberMenuPress(
  member: UserModel,
  group: GroupModel,
  store: GroupMembersStore,
): void {
  pushActionSheet(getMemberActions(member, group, store), shortenName(member.shownName));
}

/**
 * A condition that does not hold leaves a falsy value in the array, which `compact` drops. An
 * owner with the permission gets four entries for a plain member: make owner, make moderator, kick
 * and ban. A moderator gets the last two, and for an owner none at all, so the result can be
 * empty.
 */
export function getMemberActions(
  member: UserModel,
  group: GroupModel,
  store: GroupMembersStore,
): SheetAction[] {
  const { i18n, log } = serviceLocator;
  const isOwner = Boolean(group['is:owner']);
  const canExpel = isOwner || Boolean(group['is:moderator']);
  const canAppoint = isOwner && group.can(FLAG_APPOINT_MODERATOR);
  // Kick and ban depend on this, so somebody with a role has to lose it before these entries
  // appear.
  const isPlain = !member['is:owner'] && !member['is:moderator'];

  const run = async (action: Moderation) => {
    try {
      // The await belongs inside the try: without it a rejection would pass the catch by, and the
      // handlers that drop the promise would leave it unhandled.
      await store[action](member);
    } catch (failure) {
      log.exception(`[GroupMembers] ${action}`, failure);
    }
  };

  return compact<SheetAction | false | undefined>([
    isOwner &&
      member['is:owner'] && {
        title: i18n.t('groups.removeAdmin'),
        iconName: 'delete',
        iconType: 'material-community',
        onPress: () => run('revokeOwner'),
      },
    isOwner &&
      isPlain && {
        title: i18n.t('groups.makeAdmin'),
        iconName: 'person-circle-outline',
        iconType: 'ionicon',
        onPress: () => run('makeOwner'),
      },
    canAppoint &&
      isPlain && {
        title: i18n.t('groups.makeModerator'),
        iconName: 'add-moderator',
        onPress: () => run('makeModerator'),
      },
    canAppoint &&
      member['is:moderator'] &&
      !member['is:owner'] && {
        title: i18n.t('groups.removeModerator'),
        iconName: 'remove-moderator',
        onPress: () => run('revokeModerator'),
      },
    canExpel &&
      isPlain && {
        title: i18n.t('groups.kick'),
        iconName: 'exit-outline',
        iconType: 'ionicon',
        onPress: () =>
          askMember(i18n.t('confirm'), i18n.t('groups.confirmKick'), [
            { text: i18n.t('no'), style: 'cancel' },
            { text: i18n.t('yes'), onPress: () => void run('kick') },
          ]),
      },
    canExpel &&
      isPlain && {
        title: i18n.t('groups.ban'),
        iconName: 'prohibited',
        iconType: 'foundation',
        onPress: async () => {
          if (await confirm({ title: i18n.t('groups.banConfirm') })) await run('ban');
        },
      },
  ]);
}

/** Ends with a whole word where there is one. */
function shortenName(name: string): string {
  if (name.length <= LONGEST_NAME) return name;
  const limit = LONGEST_NAME - ELLIPSIS.length;
  const start = name.slice(0, limit);
  // Of the 25 characters the dots take 3, so 22 are left for the name. If the 23rd is a space, the
  // cut already falls on the end of a word; otherwise it goes back to the last space before it.
  // One word of 30 letters has no space and is cut after 22. A space at the very start does not
  // count either, as nothing but dots would remain.
  const wordEnd = name[limit] === ' ' ? -1 : start.lastIndexOf(' ');
  return (wordEnd > 0 ? start.slice(0, wordEnd) : start) + ELLIPSIS;
}
