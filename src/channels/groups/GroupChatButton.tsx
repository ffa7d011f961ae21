/*
 * Shows the button that leads to a group's chat room, disabled while the room is being fetched.
 */
import { observer } from 'mobx-react-lite';

import { SmallCircleButton } from '@/kit/buttons/SmallCircleButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import type { GroupModel } from '@/models/entities/GroupModel';

import { useCreateGroupChatRoom } from './useCreateGroupChatRoom';

/** Opens the chat of a group. Its owner also has it where there is none. */
export const GroupChatButton = observer(function GroupChatButton({ group }: { group: GroupModel }) {
  const { createChatRoom, isLoading } = useCreateGroupChatRoom(group);
  const press = useSingleTap(createChatRoom);
  // Comes after the hooks, which must run on each render. With the conversation disabled, a plain
  // member gets no button, while the owner still does.
  if (group.conversationDisabled && !group.isOwner()) return null;
  return (
    <SmallCircleButton
      accessibilityLabel="Chat"
      disabled={isLoading}
      name="message"
      onPress={press}
      testID="createChat"
    />
  );
});
