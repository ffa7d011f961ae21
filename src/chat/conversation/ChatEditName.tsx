/*
 * Wraps its children in a button that opens a floating field for the conversation's name. Pressing
 * Update passes the draft to rename, which sends the mutation through deliver and gives it a way
 * to look up the outcome. Success closes the field, shows a toast and refreshes the room's query,
 * while a failure keeps both field and draft. The draft lives in this component and starts from
 * currentName at each opening.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useRef, useState } from 'react';
import { Pressable } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { Button } from '@/kit/buttons/Button';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { FloatingInput, type FloatingInputControls } from '@/kit/sheets/FloatingInput';
import { deliver } from '@/network/changes/deliver';
import { useUpdateChatRoomNameMutation } from '@/network/graphql/generated';

import { getChatRoomInfoKey, getChatRoomInfoQuery } from '../data/ChatRoomProvider';

export interface ChatEditNameProps {
  roomGuid: string;
  currentName: string;
  /** What is pressed to change the name. */
  children: ReactNode;
}

/** Gives a conversation another name. */
export function ChatEditName({ roomGuid, currentName, children }: ChatEditNameProps) {
  const queryClient = useQueryClient();
  const input = useRef<FloatingInputControls>(null);
  const [roomName, setRoomName] = useState(currentName);

  const open = () => {
    // State outlives a closed field, so without this reset a cancelled draft, or a name that has
    // changed since, would show up at the next opening.
    setRoomName(currentName);
    input.current?.show();
  };
  const { isBusy: isSaving, press: update } = useBusyTap(async () => {
    try {
      await rename(roomGuid, roomName);
      // The field closes only after rename has resolved; a failure jumps to the catch and leaves
      // the typed text in place.
      input.current?.hide();
      showNotification('Chat name updated');
      // Other parts of the app read the name from this query, so its cached answer has to be
      // marked stale to show the new one.
      await queryClient.invalidateQueries({ queryKey: getChatRoomInfoKey(roomGuid) });
    } catch (failure) {
      // A handled failure gets neither a log entry nor a second message; the field simply stays
      // open.
      if (isHandled(failure)) return;
      serviceLocator.log.exception('[ChatEditName]', failure);
      showNotification('Error updating chat name', 'warning');
    }
  });

  return (
    <>
      <Pressable
        accessibilityLabel="Edit chat name"
        accessibilityRole="button"
        hitSlop={8}
        onPress={open}
      >
        {children}
      </Pressable>
      <FloatingInput
        ref={input}
        onChangeText={setRoomName}
        progress={isSaving}
        submitNewRow
        title="Edit chat name"
        value={roomName}
      >
        <Button horizontal="L" onPress={update} top="L" type="action">
          Update
        </Button>
      </FloatingInput>
    </>
  );
}

async function rename(roomGuid: string, roomName: string): Promise<void> {
  // The first function sends the change, the second reads the room to find out whether the change
  // took effect.
  const isRenamed = await deliver(
    async () => {
      const send = useUpdateChatRoomNameMutation.fetcher({ roomGuid, roomName });
      return (await send()).updateChatRoomName;
    },
    async () => {
      const { chatRoom } = await getChatRoomInfoQuery(roomGuid).queryFn();
      // A matching name proves the change, but a different one yields undefined and not false,
      // which would read as a refusal. After sending "Bread", reading "Bread" gives true and
      // reading "Bakers" gives undefined.
      return chatRoom.node.name === roomName || undefined;
    },
  );
  // The server can refuse with a plain false and no error, so this turns that answer into a
  // failure the caller's catch will see.
  if (!isRenamed) throw new Error('The server has refused the name');
}
