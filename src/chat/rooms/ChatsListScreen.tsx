/*
 * Shows the member's conversations, with the count of pending requests above them and ways to
 * start a new chat. The outer component deals with permissions, the header and the create buttons;
 * the inner one holds the query and its refreshes, so new rows do not render the header again.
 * What to show without conversations is built outside and passed in, since it depends on the same
 * permission as the floating button.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { useRefreshOnFocus } from '@/frame/navigation/useRefreshOnFocus';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButton } from '@/kit/icons/IconButton';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { BELOW_BUTTON } from '@/kit/lists/BELOW_BUTTON';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B1, B3, H3 } from '@/kit/typography/texts';

import { useChatReconnect } from '../data/chatRoomEvents';
import { useRefetchUnreadMessages } from '../data/unreadMessages';
import { type ChatListEntry, ChatListItem } from './ChatListItem';
import { ChatNewButton } from './ChatNewButton';
import { ChatRequestCount } from './ChatRequestCount';
import { ChatRoomList } from './ChatRoomList';
import { type ChatRoomEntry, useChatRoomListQuery } from './useChatRoomListQuery';

const styles = themedStyleSheet({
  alpha: ['bgTertiaryBackground', { borderRadius: 12, paddingHorizontal: 10, paddingVertical: 4 }],
});

/**
 * Resolves the analytics service at each click, so loading this module does not need it to be
 * registered yet.
 */
const trackClick = (ref: string) => serviceLocator.resolve('analytics').trackClick(ref);

/** The first screen of the chat section. */
export default observer(function ChatsListScreen() {
  const navigation = useNavigation<AppNavigation>();
  const { permissions } = serviceLocator;
  // Both create buttons share this one handler, and the argument records which of them was used.
  const create = useSingleTap((clickRef: string) => {
    // Asked at the tap, apart from whether the buttons are hidden. A refusal ends here, before the
    // click is tracked or a screen is pushed.
    if (!permissions.canCreateChatRoom(true)) return;
    trackClick(clickRef);
    navigation.push('ChatNew');
  });
  // Read while rendering inside `observer`, so a change in observable state behind it renders the
  // screen again. It hides the floating button as well as the invitation in the empty list, of
  // which only the title stays.
  const isCreateHidden = permissions.shouldHideCreateChatRoom();
  return (
    <Screen onlyTopEdge safe>
      <ScreenHeader
        extra={
          <B3 font="medium" style={styles.alpha}>
            Alpha
          </B3>
        }
        leftComponent={
          <IconButton
            accessibilityLabel="Menu"
            name="menu"
            onPress={() => navigation.push('More')}
            right="S"
            size="large"
          />
        }
        title="Chat"
      />
      <ChatList
        Empty={
          <Column align="centerStart" space="L">
            <H3 bottom="S">Say hello to chats!</H3>
            {!isCreateHidden && (
              <>
                <B1 bottom="L" color="secondary">
                  Start a direct conversation with a friend, stranger, or group of people.
                </B1>
                <Button
                  align="start"
                  onPress={() => create('data-velms-chat-no-chats-empty-list-button')}
                  type="action"
                >
                  New chat
                </Button>
              </>
            )}
          </Column>
        }
      />
      {!isCreateHidden && (
        <ChatNewButton onPress={() => create('data-velms-chat-room-list-new-chat-button')} />
      )}
    </Screen>
  );
});

/**
 * Takes `Empty` from the screen but replaces it with the error when the query has failed, so a
 * failed load does not look like having no chats.
 */
function ChatList({ Empty }: { Empty: React.ReactElement }) {
  const navigation = useNavigation<AppNavigation>();
  const { chats, isError, isLoading, refetch, fetchNextPage } = useChatRoomListQuery();
  const refetchUnreadMessages = useRefetchUnreadMessages();
  useRefreshOnFocus(refetch);
  // While another screen is in front, a reconnect fetches nothing; coming back is left to
  // `useRefreshOnFocus` above.
  useChatReconnect(() => navigation.isFocused() && refetch());

  // Used for pulling down and for trying again. Rows, the socket's room list and the unread count
  // are kept apart, so each is refreshed by its own call. None is waited for, and without a chat
  // socket that step is skipped.
  const refresh = () => {
    void refetch();
    serviceLocator.socket.chat?.refreshRoomList();
    refetchUnreadMessages();
  };
  // `refreshing` is fixed at false, so the pull indicator does not follow the refetch, unlike in
  // the list of requests. The request count is the list's header and thus scrolls away with the
  // rows.
  return (
    <ChatRoomList
      Empty={
        isError ? (
          <ErrorLoading message={serviceLocator.i18n.t('cantLoad')} tryAgain={refresh} />
        ) : (
          Empty
        )
      }
      ListHeaderComponent={
        <ChatRequestCount
          onPress={() => {
            // Tracked before the push, as with the other clicks on this screen.
            trackClick('data-velms-chat-pending-requests-button');
            navigation.push('ChatRequestsList');
          }}
        />
      }
      contentContainerStyle={BELOW_BUTTON}
      data={chats}
      isLoading={isLoading}
      onEndReached={fetchNextPage}
      onRefresh={refresh}
      refreshing={false}
      renderItem={renderChat}
    />
  );
}

/**
 * Stands outside the components, so it keeps its identity for the memoized rows and takes
 * navigation from the service locator instead of a hook. The edges of the members go along in the
 * params with the room's guid.
 */
function openChat({ node, members }: ChatListEntry): void {
  trackClick('data-velms-chat-room-list-item');
  serviceLocator.navigation.push('ChatStack', {
    screen: 'Chat',
    params: { roomGuid: node.guid, members: members.edges },
  });
}

/**
 * Kept out of `ChatList` so that its renders do not hand the list a new `renderItem`.
 */
const renderChat = ({ item }: { item: ChatRoomEntry }) => (
  <ChatListItem chat={item} onPress={openChat} />
);
