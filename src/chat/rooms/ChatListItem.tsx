/*
 * Draws one row for a conversation or a chat request: faces, name, time, last message and a dot
 * for unread ones. The row knows nothing of where a tap leads; it hands the whole entry back
 * through `onPress`, so different lists can share it. The export is memoized, which helps only
 * while callers keep `chat` and `onPress` the same between renders.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { APP_URI } from '@/foundation/config/constants';
import { UNIT } from '@/foundation/styles/tokens';
import { Avatar } from '@/kit/avatar/Avatar';
import { MPressable } from '@/kit/buttons/MPressable';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, B2 } from '@/kit/typography/texts';
import { ChatRoomTypeEnum } from '@/network/graphql/enumerations';

import { ChatDate } from '../ChatDate';
import { listRow } from './listRow';
import type { ChatRequestEntry } from './useChatRequestListQuery';
import type { ChatRoomEntry } from './useChatRoomListQuery';

const DOT = 8;

/**
 * Both faces stick out of their box by `UNIT.XS`, at opposite corners. The `zIndex` keeps the
 * first on top; without it the second, drawn later, would cover it.
 */
const styles = StyleSheet.create({
  avatars: { width: UNIT.XL2, height: UNIT.XL2 },
  first: { position: 'absolute', left: -UNIT.XS, top: -UNIT.XS, zIndex: 1 },
  second: { position: 'absolute', right: -UNIT.XS, bottom: -UNIT.XS },
  text: { flex: 1 },
});

const themed = themedStyleSheet({
  dot: ['bgLink', { width: DOT, height: DOT, borderRadius: DOT / 2, marginLeft: UNIT.S }],
});

/**
 * Fields that both kinds of entry share can be read directly; others need an `in` check first, as
 * with the unread count.
 */
export type ChatListEntry = ChatRoomEntry | ChatRequestEntry;

interface ChatListItemProps {
  chat: ChatListEntry;
  onPress: (chat: ChatListEntry) => void;
}

function PlainChatListItem({ chat, onPress }: ChatListItemProps) {
  const { node, lastMessagePlainText, lastMessageCreatedTimestamp } = chat;
  // The `in` check narrows the union, and an entry without a count is shown as read.
  const isUnread = 'unreadMessagesCount' in chat && chat.unreadMessagesCount > 0;
  const press = useSingleTap(() => onPress(chat), node.guid);
  // The time falls back to the room's creation when there is no usable message time: `Number`
  // makes 0 of null and NaN of undefined, and `||` passes over both.
  return (
    <MPressable onPress={press} style={listRow}>
      <Faces chat={chat} />
      <Column flex>
        <Row align="centerBetween">
          <B1 font="medium" numberOfLines={1} style={styles.text}>
            {node.name}
          </B1>
          <B2 color="secondary" left="S">
            <ChatDate short time={Number(lastMessageCreatedTimestamp) || node.timeCreatedUnix} />
          </B2>
        </Row>
        <Row align="centerBetween">
          <B2 color="secondary" numberOfLines={1} style={styles.text}>
            {lastMessagePlainText}
          </B2>
          {isUnread && <View accessibilityLabel="Unread" style={themed.dot} />}
        </Row>
      </Column>
    </MPressable>
  );
}

/** Whom the member talks with. */
function Faces({ chat: { node, members } }: { chat: ChatListEntry }) {
  // Just the first two members matter here, in the order of the edges, and either can be undefined
  // when there are fewer.
  const [first, second] = members.edges.map((edge) => edge.node);
  const isOwnedByGroup = node.roomType === ChatRoomTypeEnum.GroupOwned && 'groupGuid' in node;
  // One picture is shown for a group's room, a one-to-one room, or a room with fewer than two
  // members listed. A room of another type with three members gets the faces of the first two.
  if (isOwnedByGroup || !second || node.roomType === ChatRoomTypeEnum.OneToOne) {
    // The `in` check above is what lets `groupGuid` be read here. With no group and no members the
    // address is undefined.
    const uri = isOwnedByGroup ? `${APP_URI}fs/v1/avatars/${node.groupGuid}/large` : first?.iconUrl;
    return <Avatar recyclingKey={node.guid} size="small" source={{ uri }} />;
  }
  // `second` exists from here on, and it comes from the same array as `first`, so the assertion on
  // `first` holds.
  return (
    <View style={styles.avatars}>
      <View style={styles.first}>
        <Avatar
          border="primary"
          recyclingKey={node.guid}
          size="micro"
          source={{ uri: first!.iconUrl }}
        />
      </View>
      <View style={styles.second}>
        <Avatar recyclingKey={node.guid} size="micro" source={{ uri: second.iconUrl }} />
      </View>
    </View>
  );
}

/** A conversation in a list of them. */
export const ChatListItem = withErrorBoundary(memo(PlainChatListItem), 'ChatListItem');
