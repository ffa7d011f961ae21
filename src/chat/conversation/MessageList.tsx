import { useIsFocused } from '@react-navigation/native';
import { focusManager } from '@tanstack/react-query';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { FlatList, Platform, StyleSheet, View, type ViewToken } from 'react-native';
import useLatestCallback from 'use-latest-callback';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useRefreshOnFocus } from '@/frame/navigation/useRefreshOnFocus';
import { KeyboardSpacingView } from '@/kit/layout/KeyboardSpacingView';
import { toThreshold, useHeldPosition } from '@/kit/lists/useHeldPosition';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { Delayed } from '@/kit/status/Delayed';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { accountTexts } from '@/network/sessions/accountTexts';

import {
  ChatRoomMessagesProvider,
  useChatRoomMessageContext,
} from '../data/ChatRoomMessagesProvider';
import { useChatRoomContext } from '../data/ChatRoomProvider';
import { isNewerGuid } from '../data/chatMessages';
import type { ShownMessage } from '../data/useChatRoomMessagesQuery';
import { useAskAgain } from '../useAskAgain';
import { ChatInput } from './ChatInput';
import { Message } from './Message';
import { MessageCell } from './MessageCell';
import { showMessageMenu } from './showMessageMenu';
import { useSetReadReceipt } from './useSetReadReceipt';
import { useUploadChatImage } from './useUploadChatImage';

/** So close to the end, in points, the list follows new messages. */
const END_ZONE = 50;
/** How far before the oldest message the next ones are asked for. */
const SCREENS_AHEAD = 1;

const drafts = accountTexts('CHAT_DRAFTS');

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingVertical: 8 },
});

/** Browsers hold it by themselves. */
const HELD_POSITION =
  Platform.OS === 'web'
    ? undefined
    : { minIndexForVisible: 1, autoscrollToTopThreshold: toThreshold(END_ZONE) };

export interface MessageListProps {
  roomGuid: string;
  /** The member has not accepted the conversation yet, and only looks at it. */
  isRequest: boolean;
}

/** The messages of a room, and where new ones are written. */
export const MessageList = (props: MessageListProps) => (
  <ChatRoomMessagesProvider roomGuid={props.roomGuid}>
    <Conversation {...props} />
  </ChatRoomMessagesProvider>
);

function Conversation({ roomGuid, isRequest }: MessageListProps) {
  const conversation = useChatRoomMessageContext();
  const { data, refetch: refetchRoom } = useChatRoomContext();
  const room = data?.chatRoom;
  const { messages, error, isLoading, hasNextPage, fetchNextPage, refetch } = conversation;
  const { uploadImage } = useUploadChatImage(roomGuid);
  const { list, scrollToEnd, keepOffset } = useEndOfList(messages[0]?.node.guid);
  const heldPosition = useHeldPosition(HELD_POSITION);
  const askAgain = useAskAgain(fetchNextPage, SCREENS_AHEAD);
  const viewReports = useReadReceipts(roomGuid, isRequest);
  // What the member writes on another device does not come by itself.
  useRefreshOnFocus(conversation.loadNewMessages);
  const openMenu = useLatestCallback((message: ShownMessage) =>
    showMessageMenu(message, conversation, room),
  );

  const failure = (
    <ErrorLoading
      inverted
      message={serviceLocator.i18n.t('cantLoad')}
      tryAgain={() => {
        void refetchRoom();
        void refetch();
      }}
    />
  );

  return (
    <KeyboardSpacingView enabled safe style={styles.fill}>
      {messages.length === 0 && error ? (
        failure
      ) : isLoading && messages.length === 0 ? (
        <View style={styles.fill}>
          <Delayed>
            <CenteredLoading />
          </Delayed>
        </View>
      ) : (
        <FlatList
          ref={list}
          {...heldPosition}
          CellRendererComponent={MessageCell}
          contentContainerStyle={styles.content}
          data={messages}
          initialNumToRender={12}
          maxToRenderPerBatch={4}
          inverted
          keyboardShouldPersistTaps="handled"
          keyExtractor={getKey}
          ListFooterComponent={
            // What the member has written themselves is there all the same.
            error ? (
              failure
            ) : hasNextPage || isLoading ? (
              <ActivityIndicator accessibilityLabel="Loading older messages" />
            ) : null
          }
          onEndReached={fetchNextPage}
          onEndReachedThreshold={SCREENS_AHEAD}
          onScroll={(event) => {
            keepOffset(event.nativeEvent.contentOffset.y);
            askAgain(event);
          }}
          renderItem={({ item, index }) => (
            <Message
              isNextFromSameSender={isSameSender(item, messages[index - 1])}
              isPreviousFromSameSender={isSameSender(item, messages[index + 1])}
              message={item}
              onLongPress={openMenu}
            />
          )}
          scrollEventThrottle={16}
          // A tap on an iPhone's clock would lead to the newest message, away from what is being read.
          scrollsToTop={false}
          style={styles.fill}
          viewabilityConfigCallbackPairs={viewReports}
          windowSize={5}
        />
      )}
      {!isRequest && (
        <ChatInput
          initialText={drafts.get(roomGuid)}
          onChangeText={(text) => drafts.set(roomGuid, text)}
          onSendMessage={(text) => {
            scrollToEnd();
            conversation.send(text);
          }}
          onUploadImage={async (picture) => {
            scrollToEnd();
            const isSent = await uploadImage(picture);
            await conversation.loadNewMessages();
            return isSent;
          }}
        />
      )}
    </KeyboardSpacingView>
  );
}

const getKey = ({ node }: ShownMessage) => node.guid;

const isSameSender = ({ node }: ShownMessage, other?: ShownMessage) =>
  node.sender.id === other?.node.sender.id;

/** Keeps the newest message in view for those who have it in view. */
function useEndOfList(newestGuid?: string) {
  const list = useRef<FlatList<ShownMessage>>(null);
  const offset = useRef(0);
  const scrollToEnd = () => list.current?.scrollToOffset({ offset: 0, animated: false });
  useLayoutEffect(() => {
    if (Platform.OS === 'web' && offset.current <= END_ZONE) scrollToEnd();
  }, [newestGuid]);
  return {
    list,
    scrollToEnd,
    keepOffset: (newOffset: number) => {
      offset.current = newOffset;
    },
  };
}

/** Half of the message is in view, or the message is so tall that it fills half of the view. */
const READ = [
  { itemVisiblePercentThreshold: 50, minimumViewTime: 1500 },
  { viewAreaCoveragePercentThreshold: 50, minimumViewTime: 1500 },
];

/**
 * Tells the server what was read, once the member wants the others to know.
 *
 * @returns what the list reports it with
 */
function useReadReceipts(roomGuid: string, isRequest: boolean) {
  const setReadReceipt = useSetReadReceipt();
  const newestRead = useRef('');
  const canTell = useIsFocused() && !isRequest;
  const tell = useLatestCallback(() => {
    // Messages also arrive while the phone is in a pocket.
    if (!canTell || !newestRead.current || !focusManager.isFocused()) return;
    setReadReceipt(roomGuid, newestRead.current);
  });
  useEffect(tell, [tell, canTell]);
  useEffect(() => focusManager.subscribe(tell), [tell]);

  const [reports] = useState(() =>
    READ.map((viewabilityConfig) => ({
      viewabilityConfig,
      onViewableItemsChanged({ viewableItems }: { viewableItems: ViewToken<ShownMessage>[] }) {
        // What is still being sent has no guid on the server.
        const guid = viewableItems.find(({ item }) => item.cursor)?.item.node.guid;
        if (guid && isNewerGuid(guid, newestRead.current)) newestRead.current = guid;
        tell();
      },
    })),
  );
  return reports;
}
