/*
 * Lists the members of a room and offers a menu on each row. The screen puts
 * ChatRoomMembersProvider around the list, so Members and the rows share one paged query and one
 * removal mutation through its context. A row hands both its member and that context to
 * showMemberMenu, and watches the mutation to show when its own member is being removed.
 */
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { IconButton } from '@/kit/icons/IconButton';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { ErrorLoading } from '@/kit/status/ErrorLoading';

import { describeFailure } from '../data/describeFailure';
import { ChatRoomList } from '../rooms/ChatRoomList';
import { ChatRoomMembersProvider, useChatRoomMembersContext } from './ChatRoomMembersProvider';
import ChatUserItem, { type ChatMember } from './ChatUserItem';
import { showMemberMenu } from './showMemberMenu';

/** Who is in a room. */
export default function ChatMembersScreen({ route }: RouteScreenProps<'ChatMembers'>) {
  const { roomGuid, chatRoom } = route.params;
  if (!roomGuid) throw new Error('roomGuid is required');
  return (
    <Screen safe>
      <ScreenHeader back title="Chat Members" />
      <ChatRoomMembersProvider chatRoom={chatRoom} roomGuid={roomGuid}>
        <Members />
      </ChatRoomMembersProvider>
    </Screen>
  );
}

function Members() {
  const { error, isLoading, isRefetching, members, refetch, fetchNextPage } =
    useChatRoomMembersContext();
  // Checked before the list, so a failure while reading a later page also replaces the rows
  // already shown, until a new try succeeds.
  if (error) {
    return (
      <ErrorLoading message={describeFailure(error, 'Error loading data')} tryAgain={refetch} />
    );
  }
  return (
    <ChatRoomList
      data={members}
      isLoading={isLoading}
      onEndReached={fetchNextPage}
      onRefresh={refetch}
      refreshing={isRefetching}
      renderItem={renderMember}
    />
  );
}

/**
 * Kept outside the component so that the list gets the same function on each render. The row is a
 * component of its own because it reads the context with a hook.
 */
const renderMember = ({ item }: { item: ChatMember }) => <Member member={item} />;

function Member({ member }: { member: ChatMember }) {
  const members = useChatRoomMembersContext();
  const { isPending, variables } = members.removeMemberMutation;
  // The mutation is shared by the rows, so being pending is not enough. Comparing the guid puts
  // the spinner on the one row whose member is leaving.
  const isLeaving = isPending && variables.memberGuid === member.node.guid;
  return (
    <ChatUserItem
      extra={
        isLeaving ? (
          <ActivityIndicator />
        ) : (
          <IconButton
            accessibilityLabel="Menu"
            name="more-horiz"
            onPress={() => showMemberMenu(member, members)}
          />
        )
      }
      user={member}
    />
  );
}
