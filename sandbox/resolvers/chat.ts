/*
 * Answers the chat queries and mutations by turning rooms, members and messages into the edges and
 * nodes of the schema. Changes go largely through state.chats, which is told who the viewer is;
 * the answer is then `true` or an edge built from the state as it stands after the change. Queries
 * for a single room fetch it with chats.getJoined, lists start from chats.of. Members are paged by
 * offset, rooms and messages by time.
 */
import { checkPermission } from '../access';
import type { ChatMember, ChatMessage, ChatRoom, ChatRoomType, Guid } from '../data/records';
import type { Asker } from '../graphql';
import type { NetworkConfig } from '../networkConfig';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import { connect, connectByOffset, type PageArguments } from './connection';
import { userId, userNode } from './nodes';
import { viewerOf } from './viewer';

interface InRoom {
  roomGuid: Guid;
}

interface MessageInRoom extends InRoom {
  messageGuid: Guid;
}

export function chatResolvers(state: SandboxState, network: NetworkConfig) {
  const { chats, members, groups, media } = state;

  // The same room can have a different name for each viewer. One without a name or group, shared
  // by Ada, Hana and Ruth, is "Hana, Ruth" to Ada. An empty name counts as none, and a viewer who
  // is alone in such a room gets an empty text.
  function nameFor(viewer: Guid, room: ChatRoom): string {
    if (room.name) return room.name;
    if (room.groupGuid) return groups.get(room.groupGuid).name;
    const others = [...room.members.keys()].filter((guid) => guid !== viewer);
    return others.map((guid) => members.get(guid).name).join(', ');
  }

  // The cursor matters in lists; a room that is answered by itself falls back on its guid.
  function roomEdge(room: ChatRoom, asker: Asker, cursor = room.guid) {
    const viewer = viewerOf(asker);
    // Undefined when the viewer is not in the room; the fields taken from it then stay empty, and
    // the viewer is not its owner.
    const own = room.members.get(viewer);
    // Relies on messagesOf giving the oldest message first.
    const last = chats.messagesOf(room.guid).at(-1);
    return {
      id: room.guid,
      cursor,
      node: {
        id: `urn:chatroom:${room.guid}`,
        guid: room.guid,
        name: nameFor(viewer, room),
        roomType: room.roomType,
        groupGuid: room.groupGuid,
        isChatRequest: own?.request,
        isUserRoomOwner: own?.role === 'OWNER',
        chatRoomNotificationStatus: own?.notifications,
        ...creationTime(room),
      },
      /** Clients picture a room by the others in it. */
      members: (page: { first?: number; after?: number }) => memberEdges(room, page, asker, true),
      // Like the members above, messages are paged when a query selects them, with the arguments
      // given at that field.
      messages: (page: PageArguments) => messageEdges(room.guid, page, asker),
      totalMembers: room.members.size,
      unreadMessagesCount: chats.unreadCount(viewer, room),
      lastMessagePlainText: last?.plainText,
      lastMessageCreatedTimestamp: last?.time_created,
    };
  }

  // A room's time is that of its last message, or of its own creation while it has none, so a new
  // message changes its place in the list.
  function roomEdges(page: PageArguments, asker: Asker, requests: boolean) {
    return connect(
      chats.of(viewerOf(asker), requests),
      page,
      (room) => chats.messagesOf(room.guid).at(-1)?.time_created ?? room.time_created,
      (room, cursor) => roomEdge(room, asker, cursor),
    );
  }

  function memberEdges(
    room: ChatRoom,
    page: { first?: number | null; after?: number | string | null },
    asker: Asker,
    excludeSelf = false,
  ) {
    const viewer = viewerOf(asker);
    // The viewer is taken out before the paging, so that offsets count the members shown. The
    // room's totalMembers still includes the viewer: in a room of three the list has two entries
    // and the total is 3.
    const shown = [...room.members.values()].filter(({ guid }) => !excludeSelf || guid !== viewer);
    return connectByOffset(shown, page, ({ guid, role }, cursor) => ({
      cursor,
      role,
      node: userNode(asker.present, members.get(guid)),
    }));
  }

  function messageEdges(room: Guid, page: PageArguments, asker: Asker) {
    return connect(
      chats.messagesOf(room),
      page,
      ({ time_created }) => time_created,
      (message, cursor) => ({ cursor, node: presentMessage(message, asker) }),
      'ascending',
    );
  }

  // A link or picture that the message lacks, or a picture that media no longer finds, leaves its
  // field empty and the message is shown without it. The `|| null` turns an empty thumbnail
  // address into null as well.
  function presentMessage(message: ChatMessage, { present }: Asker) {
    const { guid, roomGuid, senderGuid, plainText, link, image_guid } = message;
    const picture = image_guid ? media.find(image_guid) : undefined;
    return {
      id: `urn:chatmessage:${guid}`,
      guid,
      roomGuid,
      plainText,
      sender: {
        id: userId(senderGuid),
        type: 'user',
        cursor: senderGuid,
        node: userNode(present, members.get(senderGuid)),
      },
      richEmbed: link && {
        id: `embed-${guid}`,
        url: link.perma_url,
        canonicalUrl: link.perma_url,
        title: link.title,
        thumbnailSrc: present.linkPicture(link) || null,
      },
      image: picture && {
        id: `image-${picture.guid}`,
        url: present.still(picture.guid, 'xlarge'),
        guid: picture.guid,
        width: picture.width,
        height: picture.height,
        blurhash: picture.blurhash,
      },
      ...creationTime(message),
    };
  }

  // The room starts without invited members, as it belongs to the group. The group's flag is
  // cleared after the room has been created, so a refusal there leaves the group as it was.
  function openGroupRoom(groupGuid: Guid, asker: Asker) {
    const room = chats.create(viewerOf(asker), [], 'GROUP_OWNED', groupGuid);
    groups.get(groupGuid).conversationDisabled = false;
    return roomEdge(room, asker);
  }

  /** In a room of two it is plain who is meant; elsewhere it is whoever opened the room. */
  function blockOther(viewer: Guid, room: ChatRoom): void {
    const others = [...room.members.values()].filter(({ guid }) => guid !== viewer);
    // If the viewer opened the room, there may be no owner among the others; the first of them in
    // the order of the room's map is then taken.
    const other = others.find(({ role }) => role === 'OWNER') ?? others[0];
    if (!other) throw new Refusal(400, 'There is nobody to block');
    members.block(viewer, other.guid, true);
  }

  return {
    Query: {
      chatUnreadMessagesCount(_: unknown, asker: Asker) {
        const viewer = viewerOf(asker);
        return chats.of(viewer).reduce((sum, room) => sum + chats.unreadCount(viewer, room), 0);
      },

      chatRoomList: (page: PageArguments, asker: Asker) => roomEdges(page, asker, false),

      chatRoomInviteRequests: (page: PageArguments, asker: Asker) => roomEdges(page, asker, true),

      totalRoomInviteRequests: (_: unknown, asker: Asker) => chats.of(viewerOf(asker), true).length,

      chatRoom: ({ roomGuid }: InRoom, asker: Asker) =>
        roomEdge(chats.getJoined(viewerOf(asker), roomGuid), asker),

      chatMessages: ({ roomGuid, ...page }: InRoom & PageArguments, asker: Asker) =>
        messageEdges(chats.getJoined(viewerOf(asker), roomGuid).guid, page, asker),

      chatRoomMembers: (
        { roomGuid, excludeSelf, ...page }: InRoom & PageArguments & { excludeSelf?: boolean },
        asker: Asker,
      ) => memberEdges(chats.getJoined(viewerOf(asker), roomGuid), page, asker, excludeSelf),
    },

    Mutation: {
      createChatRoom(
        args: { otherMemberGuids: Guid[]; roomType?: ChatRoomType; groupGuid?: Guid },
        asker: Asker,
      ) {
        const { otherMemberGuids, roomType, groupGuid } = args;
        // Group rooms branch off first, so the permission below applies to rooms among chosen
        // members.
        if (groupGuid) return openGroupRoom(groupGuid, asker);
        checkPermission(network, 'CAN_CREATE_CHAT_ROOM');
        return roomEdge(chats.create(viewerOf(asker), otherMemberGuids, roomType), asker);
      },

      createGroupChatRoom: ({ groupGuid }: { groupGuid: Guid }, asker: Asker) =>
        openGroupRoom(groupGuid, asker),

      deleteGroupChatRooms({ groupGuid }: { groupGuid: Guid }, asker: Asker) {
        chats.deleteOfGroup(viewerOf(asker), groupGuid);
        return true;
      },

      createChatMessage({ plainText, roomGuid }: InRoom & { plainText: string }, asker: Asker) {
        chats.send(viewerOf(asker), roomGuid, plainText);
        // The new message is read back as a page of one, which gives it the same edge and cursor
        // as in a list. This relies on such a page holding the newest message.
        return messageEdges(roomGuid, { first: 1 }, asker).edges[0];
      },

      deleteChatMessage({ roomGuid, messageGuid }: MessageInRoom, asker: Asker) {
        chats.deleteMessage(viewerOf(asker), roomGuid, messageGuid);
        return true;
      },

      deleteChatRoom({ roomGuid }: InRoom, asker: Asker) {
        chats.delete(viewerOf(asker), roomGuid);
        return true;
      },

      deleteChatRoomAndBlockUser({ roomGuid }: InRoom, asker: Asker) {
        const viewer = viewerOf(asker);
        // Blocking comes first because it needs the room's members. When there is nobody to block,
        // the refusal also stops the deletion, and the room stays.
        blockOther(viewer, chats.getJoined(viewer, roomGuid));
        chats.delete(viewer, roomGuid);
        return true;
      },

      leaveChatRoom({ roomGuid }: InRoom, asker: Asker) {
        chats.leave(viewerOf(asker), roomGuid);
        return true;
      },

      addMembersToChatRoom(
        { roomGuid, memberGuids }: InRoom & { memberGuids: Guid[] },
        asker: Asker,
      ) {
        chats.addMembers(viewerOf(asker), roomGuid, memberGuids);
        return true;
      },

      removeMemberFromChatRoom(
        { roomGuid, memberGuid }: InRoom & { memberGuid: Guid },
        asker: Asker,
      ) {
        chats.removeMember(viewerOf(asker), roomGuid, memberGuid);
        return true;
      },

      replyToRoomInviteRequest(
        {
          roomGuid,
          chatRoomInviteRequestActionEnum: action,
        }: InRoom & { chatRoomInviteRequestActionEnum: 'ACCEPT' | 'REJECT' | 'REJECT_AND_BLOCK' },
        asker: Asker,
      ) {
        const viewer = viewerOf(asker);
        // Fetched before the request is answered, since the viewer may not count as a member of
        // the room after a rejection, and blockOther still needs to know who is in it.
        const room = chats.getJoined(viewer, roomGuid);
        // Both kinds of rejection arrive here as false; the block is a separate step after it.
        chats.answerRequest(viewer, roomGuid, action === 'ACCEPT');
        if (action === 'REJECT_AND_BLOCK') blockOther(viewer, room);
        return true;
      },

      readReceipt({ roomGuid, messageGuid }: MessageInRoom, asker: Asker) {
        // Marked before the edge is built, so that the unread count in the answer already takes
        // the receipt into account.
        chats.markRead(viewerOf(asker), roomGuid, messageGuid);
        return roomEdge(chats.get(roomGuid), asker);
      },

      updateChatRoomName({ roomGuid, roomName }: InRoom & { roomName: string }, asker: Asker) {
        chats.rename(viewerOf(asker), roomGuid, roomName);
        return true;
      },

      updateNotificationSettings(
        {
          roomGuid,
          notificationStatus,
        }: InRoom & { notificationStatus: ChatMember['notifications'] },
        asker: Asker,
      ) {
        const viewer = viewerOf(asker);
        // The setting is written straight onto the viewer's entry, which relies on getJoined
        // handing out the stored room and not a copy. The check below is there because a map may
        // have no entry for a key.
        const own = chats.getJoined(viewer, roomGuid).members.get(viewer);
        if (own) own.notifications = notificationStatus;
        return true;
      },
    },
  };
}

/**
 * Times are kept in seconds, but Date wants milliseconds: 90 becomes '1970-01-01T00:01:30.000Z' in
 * one field and the text '90' in the other.
 */
function creationTime({ time_created }: ChatRoom | ChatMessage) {
  return {
    timeCreatedISO8601: new Date(time_created * 1000).toISOString(),
    timeCreatedUnix: String(time_created),
  };
}
