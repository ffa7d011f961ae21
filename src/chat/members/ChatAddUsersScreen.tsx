/*
 * Lets the member search for people and add those picked to the room named by the route. The
 * screen hands AddButton to UserSearchAndSelect, which renders it with the current selection. Both
 * read roomGuid from the route, since the search component passes on nothing but the selected
 * users. A press runs the mutation through addMembers. Success marks the room info as stale and
 * closes the screen, while failure leaves it open with the selection intact.
 */
import { useRoute } from '@react-navigation/native';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppRoute } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { fetchChatMemberGuids } from '@/models/services/fetchChatMemberGuids';
import { deliver } from '@/network/changes/deliver';
import { useAddMembersToChatRoomMutation } from '@/network/graphql/generated';

import { getChatRoomInfoKey } from '../data/ChatRoomProvider';
import { describeFailure } from '../data/describeFailure';

import { type ActionButtonProps, UserSearchAndSelect } from './UserSearchAndSelect';

/**
 * A route opened without params reads as an empty object, so destructuring does not throw and the
 * effect below can deal with the missing roomGuid.
 */
const useParams = () => useRoute<AppRoute<'ChatAddUsers'>>().params ?? {};

/** Brings more members into a conversation. */
export default function ChatAddUsersScreen() {
  const { roomGuid, ignore } = useParams();
  const close = useCloseOnce();
  // Closing is a side effect, so it waits until after the render. The form is therefore drawn
  // briefly even when there is no room to add to.
  useEffect(() => {
    if (roomGuid) return;
    showNotification('Room id not provided');
    close();
  }, [roomGuid, close]);
  return (
    <Screen safe>
      <ScreenHeader back title="Add users" />
      <UserSearchAndSelect
        ActionButton={AddButton}
        description="Try searching for people to add to the chat."
        ignore={ignore}
      />
    </Screen>
  );
}

/**
 * Declared at module level so that its identity is the same on each render. A component created
 * inside the screen would be remounted each time and lose its pending state.
 */
function AddButton({ selectedUsers }: ActionButtonProps) {
  const { roomGuid } = useParams();
  const client = useQueryClient();
  const close = useCloseOnce();
  const { isPending, mutate } = useMutation({
    mutationFn: (memberGuids: string[]) => addMembers(roomGuid, memberGuids),
    onSuccess() {
      showNotification('Users added');
      // Not awaited, so the screen closes without waiting for the room to be read again.
      void client.invalidateQueries({ queryKey: getChatRoomInfoKey(roomGuid) });
      close();
    },
    onError(failure) {
      // A failure that counts as handled ends here, with neither a log entry nor a second
      // notification.
      if (isHandled(failure)) return;
      serviceLocator.log.exception('Error adding users chat room', failure);
      showNotification(describeFailure(failure, serviceLocator.i18n.t('errorMessage')));
    },
  });
  const add = useSingleTap(() => mutate(selectedUsers.map(({ guid }) => guid)));
  return (
    <Button disabled={selectedUsers.length === 0} loading={isPending} onPress={add} type="action">
      Add users
    </Button>
  );
}

/**
 * Resolves only on a truthy answer. The second callback looks the members up instead of sending
 * the change again.
 */
async function addMembers(roomGuid: string, memberGuids: string[]): Promise<void> {
  const areAdded = await deliver(
    async () => {
      const add = useAddMembersToChatRoomMutation.fetcher({ roomGuid, memberGuids });
      return (await add()).addMembersToChatRoom;
    },
    async () => {
      const present = await fetchChatMemberGuids(roomGuid);
      // Answers true or undefined, never false. Asked to add a and b, a room holding a, b and c
      // gives true, while one holding a and c gives undefined.
      return memberGuids.every((guid) => present.includes(guid)) || undefined;
    },
  );
  // A mutation function that returns normally counts as a success, so a refusal has to be thrown
  // to reach onError.
  if (!areAdded) throw new Error(serviceLocator.i18n.t('errorMessage'));
}
