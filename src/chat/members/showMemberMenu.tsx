/*
 * Opens a bottom sheet titled with a member's name. It offers the way to their channel and, when
 * the viewer's rights in the room allow it, their removal. Both actions are wrapped anew on each
 * call, so one opened sheet runs each of them at most once.
 */
import { once } from 'es-toolkit/function/once';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BottomSheetMenuItem } from '@/kit/sheets/BottomSheetMenuItem';
import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';

import { getRoomRights } from '../data/getRoomRights';
import type { ChatRoomMembers } from './ChatRoomMembersProvider';
import type { ChatMember } from './ChatUserItem';

/** What can be done with somebody in the room. */
export function showMemberMenu(
  { node: { guid, name } }: ChatMember,
  { chatRoom, roomGuid, removeMemberMutation }: ChatRoomMembers,
): void {
  // A quick second tap still meets the sheet while it falls.
  const openProfile = once(() => serviceLocator.navigation.push('Channel', { guid }));
  const remove = once(() => removeMemberMutation.mutate({ roomGuid, memberGuid: guid }));
  pushBottomSheet({
    title: name,
    safe: true,
    component: ({ close }) => (
      <>
        <BottomSheetMenuItem
          iconName="person"
          onPress={() => void close().then(openProfile)}
          title="View Profile"
        />
        {getRoomRights(chatRoom).canRemoveMembers && (
          <BottomSheetMenuItem
            iconName="person-remove"
            onPress={() => {
              // The removal starts before the sheet closes and does not wait for it. The profile,
              // by contrast, is pushed after `close` has resolved.
              remove();
              void close();
            }}
            title="Remove"
          />
        )}
      </>
    ),
  });
}
