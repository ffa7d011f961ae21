/*
 * Lists the pending chat requests and opens the chosen one as a chat marked as a request. The
 * query hook supplies rows, paging and refresh state, and `ChatRoomList` decides between spinner,
 * rows and the `Empty` element.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { DoubleTapShield } from '@/kit/buttons/DoubleTapShield';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B1 } from '@/kit/typography/texts';

import { type ChatListEntry, ChatListItem } from './ChatListItem';
import { ChatRoomList } from './ChatRoomList';
import { type ChatRequestEntry, useChatRequestListQuery } from './useChatRequestListQuery';

/** Who would like to talk with the member. */
export default function ChatRequestsListScreen() {
  const { chats, isError, isLoading, isRefetching, refetch, fetchNextPage } =
    useChatRequestListQuery();
  // The error shows only in place of an empty list, so a refresh that fails while rows are there
  // leaves them in view without a message.
  return (
    <Screen onlyTopEdge safe>
      <ScreenHeader back title="Chat Requests" />
      <ChatRoomList
        Empty={
          isError ? (
            <ErrorLoading message={serviceLocator.i18n.t('cantLoad')} tryAgain={refetch} />
          ) : (
            <B1 align="center" top="XL">
              No chats
            </B1>
          )
        }
        data={chats}
        isLoading={isLoading}
        onEndReached={fetchNextPage}
        onRefresh={refetch}
        refreshing={isRefetching}
        renderItem={renderRequest}
      />
      <DoubleTapShield />
    </Screen>
  );
}

/**
 * `isRequest` is what sets this apart from opening an ordinary chat. It goes through the service
 * locator's navigation because no hook can be called out here.
 */
const openRequest = ({ node, members }: ChatListEntry) =>
  serviceLocator.navigation.push('ChatStack', {
    screen: 'Chat',
    params: { roomGuid: node.guid, members: members.edges, isRequest: true },
  });

/**
 * Defined outside the component so that the function and its `onPress` stay the same between
 * renders; the memoized row could not skip renders otherwise.
 */
const renderRequest = ({ item }: { item: ChatRequestEntry }) => (
  <ChatListItem chat={item} onPress={openRequest} />
);
