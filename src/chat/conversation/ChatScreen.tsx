/*
 * Shows a conversation, or a request for one with a sheet that asks for an answer. The screen
 * holds whether the request was accepted and how much the sheet covers, while Body reads the room
 * from ChatRoomProvider and lays out header and messages. An acceptance turns Body into an
 * ordinary conversation at once and can be taken back by the sheet. Leaving the screen refreshes
 * the unread messages.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation, RouteParams, RouteScreenProps } from '@/frame/navigation/routes';
import { Icon } from '@/kit/icons/Icon';
import { IconButton } from '@/kit/icons/IconButton';
import { Row } from '@/kit/layout/Row';
import { Screen } from '@/kit/screens/Screen';

import { ChatRoomProvider, useChatRoomContext } from '../data/ChatRoomProvider';
import { useRefreshRoomsIds } from '../data/chatRoomEvents';
import { getRoomRights } from '../data/getRoomRights';
import { useRefetchUnreadMessages } from '../data/unreadMessages';
import { ChatEditName } from './ChatEditName';
import { ChatHeader } from './ChatHeader';
import { ChatRequestSheet } from './ChatRequestSheet';
import { MessageList } from './MessageList';
import { useChatroomViewAnalytic } from './useChatroomViewAnalytic';

const styles = StyleSheet.create({ buttons: { gap: 16, marginLeft: 8 } });

/** A conversation, or the request for one. */
export default function ChatScreen({ route }: RouteScreenProps<'Chat'>) {
  const { isRequest = false, ...params } = route.params;
  // The sheet may set this back to false if the server refuses. It therefore depends on the
  // route's isRequest alone and stays mounted after an acceptance, whereas Body is given both
  // values combined.
  const [isAccepted, setAccepted] = useState(false);
  // This becomes the height of an empty view below the messages, which pushes them up from behind
  // the sheet. It is 0 until the sheet reports its position.
  const [coveredHeight, setCoveredHeight] = useState(0);
  const refetchUnreadMessages = useRefetchUnreadMessages();
  useRefreshRoomsIds(params.roomGuid);
  // The function is returned and not called, so it runs as the effect's cleanup, when the screen
  // is unmounted, and not when it opens.
  useEffect(() => refetchUnreadMessages, [refetchUnreadMessages]);
  const { hideBack: isSection } = params;
  // Here, too, the refresh is the cleanup, which runs when the screen loses focus. Other
  // conversations return undefined, because the effect above serves them when they close.
  useFocusEffect(
    // A section of the app is left without being closed.
    useCallback(
      () => (isSection ? refetchUnreadMessages : undefined),
      [isSection, refetchUnreadMessages],
    ),
  );
  return (
    <Screen safe>
      <ChatRoomProvider roomGuid={params.roomGuid}>
        <Body {...params} isRequest={isRequest && !isAccepted} />
      </ChatRoomProvider>
      {isRequest && (
        <>
          {/* What is asked about can be read meanwhile. */}
          <View style={{ height: coveredHeight }} />
          <ChatRequestSheet
            onAccept={setAccepted}
            onCover={setCoveredHeight}
            roomGuid={params.roomGuid}
          />
        </>
      )}
    </Screen>
  );
}

/**
 * A component of its own because the room's context can only be read below the provider that
 * ChatScreen renders.
 */
function Body({
  roomGuid,
  members,
  isRequest,
  hideBack,
}: RouteParams['Chat'] & { isRequest: boolean }) {
  useChatroomViewAnalytic();
  const navigation = useNavigation<AppNavigation>();
  const room = useChatRoomContext().data?.chatRoom;
  // Undefined until the room has loaded, so the buttons for renaming and adding members appear
  // only once the rights are known.
  const rights = room && getRoomRights(room);
  // Adding members and opening the details are counted under the same name.
  const track = () =>
    serviceLocator.resolve('analytics').trackClick('data-velms-chat-room-settings-button');

  // A pending request has no button for the details; it appears as soon as the request counts as
  // accepted.
  const buttons = (
    <Row align="centerEnd" containerStyle={styles.buttons}>
      {room && rights?.canRename && (
        <ChatEditName currentName={room.node.name} roomGuid={roomGuid}>
          <Icon name="pencil" size={20} />
        </ChatEditName>
      )}
      {rights?.canAddMembers && (
        <IconButton
          accessibilityLabel="Add members"
          name="zuro"
          onPress={() => {
            track();
            // The members to leave out come from the route's parameters and not from the loaded
            // room, so the list is undefined if the conversation was opened without them.
            navigation.navigate('ChatAddUsers', {
              roomGuid,
              ignore: members?.map((member) => member.node.guid),
            });
          }}
          size={20}
        />
      )}
      {!isRequest && (
        <IconButton
          accessibilityLabel="Chat details"
          name="info-circle"
          onPress={() => {
            track();
            // Only the guid is handed over, not the room that is already loaded here.
            navigation.navigate('ChatDetails', { roomGuid });
          }}
          size={20}
        />
      )}
    </Row>
  );
  return (
    <>
      <ChatHeader extra={buttons} hideBack={hideBack} />
      <MessageList isRequest={isRequest} roomGuid={roomGuid} />
    </>
  );
}
