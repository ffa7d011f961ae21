/*
 * Lets the member pick people and creates a chat with them. UserSearchAndSelect keeps the
 * selection and renders CreateButton with it, and the button passes the guids to
 * useCreateChatRoom.
 */
import { useCreateChatRoom } from '@/channels/buttons/useCreateChatRoom';
import { Button } from '@/kit/buttons/Button';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';

import { type ActionButtonProps, UserSearchAndSelect } from './UserSearchAndSelect';

/** Begins a conversation with one member or several. */
export default function ChatNewScreen() {
  return (
    <Screen safe>
      <ScreenHeader back title="New chat" />
      <UserSearchAndSelect
        ActionButton={CreateButton}
        description="Try searching for people to send a chat."
      />
    </Screen>
  );
}

/**
 * Stays disabled until somebody is picked, so createChatRoom is not called from here with an empty
 * list.
 */
function CreateButton({ selectedUsers }: ActionButtonProps) {
  const { createChatRoom, isLoading } = useCreateChatRoom(true);
  return (
    <Button
      disabled={selectedUsers.length === 0}
      loading={isLoading}
      onPress={() => createChatRoom(selectedUsers.map(({ guid }) => guid))}
      type="action"
    >
      Create chat
    </Button>
  );
}
