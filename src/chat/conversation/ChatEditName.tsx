import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useRef, useState } from 'react';
import { Pressable } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { showNotification } from '@/foundation/toasts/showNotification';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { FloatingInput, type FloatingInputControls } from '@/kit/sheets/FloatingInput';
import { useUpdateChatRoomNameMutation } from '@/network/graphql/generated';

import { getChatRoomInfoKey } from '../data/ChatRoomProvider';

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
  const { isPending, mutateAsync } = useUpdateChatRoomNameMutation();

  const open = () => {
    setRoomName(currentName);
    input.current?.show();
  };
  const update = useSingleTap(async () => {
    try {
      await mutateAsync({ roomGuid, roomName });
      input.current?.hide();
      showNotification('Chat name updated');
      await queryClient.invalidateQueries({ queryKey: getChatRoomInfoKey(roomGuid) });
    } catch (failure) {
      if (isAbort(failure)) return;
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
        progress={isPending}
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
