/*
 * Changes what a room notifies of, first in the cached room query and then on the server.
 * `onMutate` prepares a RemoteValue and shows the choice, `mutationFn` hands that RemoteValue the
 * ways to send and to read back, and `onSettled` writes the value it ends with to the cache, after
 * success and failure alike.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { showNotification } from '@/foundation/toasts/showNotification';
import { RemoteValue } from '@/network/changes/RemoteValue';
import { ChatRoomNotificationStatusEnum as Status } from '@/network/graphql/enumerations';
import {
  type GetChatRoomQuery,
  useUpdateChatRoomNotificationSettingsMutation,
} from '@/network/graphql/generated';

import { getChatRoomInfoKey, getChatRoomInfoQuery } from '../data/ChatRoomProvider';

interface Change {
  roomGuid: string;
  notificationStatus: Status;
}

/** Chooses what a room notifies of. The room shows it at once. */
export function useChatNotificationMutation() {
  const client = useQueryClient();
  const setting = useRef(new RemoteValue<Status>(Status.All));

  // Copies each object on the way to the status instead of changing it in place. A room that is
  // not cached stays so, since an updater that returns undefined leaves the cache alone.
  const show = (roomGuid: string, chatRoomNotificationStatus: Status) =>
    client.setQueryData<GetChatRoomQuery>(
      getChatRoomInfoKey(roomGuid),
      (held) =>
        held && {
          chatRoom: {
            ...held.chatRoom,
            node: { ...held.chatRoom.node, chatRoomNotificationStatus },
          },
        },
    );

  return useMutation({
    onMutate({ roomGuid, notificationStatus }: Change) {
      const queryKey = getChatRoomInfoKey(roomGuid);
      // A fetch already under way could otherwise put the former status over the new one.
      void client.cancelQueries({ queryKey });
      const held = client.getQueryData<GetChatRoomQuery>(queryKey)?.chatRoom.node;
      // A choice made while another is unsettled joins the same RemoteValue. This has to come
      // before `show`, or a new one would start from the choice itself instead of the status
      // before it.
      if (setting.current.isSettled && held?.chatRoomNotificationStatus) {
        setting.current = new RemoteValue(held.chatRoomNotificationStatus);
      }
      show(roomGuid, notificationStatus);
    },
    mutationFn: ({ roomGuid, notificationStatus }: Change) =>
      setting.current.set(notificationStatus, {
        async send(status) {
          const variables = { roomGuid, notificationStatus: status };
          const update = useUpdateChatRoomNotificationSettingsMutation.fetcher(variables);
          // A reply can arrive without an error and still say no, so that is turned into a failure
          // too.
          if (!(await update()).updateNotificationSettings) throw new Error('Refused');
        },
        async fetch() {
          const { chatRoom } = await getChatRoomInfoQuery(roomGuid).queryFn();
          return chatRoom.node.chatRoomNotificationStatus ?? Status.All;
        },
      }),
    onSuccess(hasChanged) {
      if (hasChanged) showNotification('Notification settings updated', 'success');
    },
    onError(failure) {
      if (isAbort(failure)) return;
      serviceLocator.log.exception('[useChatNotificationMutation]', failure);
    },
    onSettled: (_hasChanged, _failure, { roomGuid }) => show(roomGuid, setting.current.value),
  });
}
