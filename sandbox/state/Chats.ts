/*
 * Keeps chat rooms as table rows and their messages in a separate map under the room's guid, so
 * removing a room has to clear both. Calls that act on an existing room pass through getJoined or
 * getOwned, which refuse before anything changes. Each member entry in a room carries its own
 * role, request flag and read mark, and these decide what the member sees listed and counted.
 * Message lists are replaced, not altered in place, and stay in the order of sending, on which the
 * sorting of rooms depends. Sending and deleting a message are announced through the events of the
 * shared state.
 */
import type { ChatMember, ChatMessage, ChatRoom, ChatRoomType, Guid, Link } from '../data/records';
import type { SandboxState } from '../state';
import { Refusal } from './Refusal';
import { Table } from './Table';

export class Chats extends Table<ChatRoom> {
  /** By room, the earliest first. */
  private readonly messages = new Map<Guid, ChatMessage[]>();

  constructor(private readonly state: SandboxState) {
    super('Chat room');
  }

  /** The member's rooms, or the requests that wait for an answer; the latest talk first. */
  of(viewer: Guid, requests = false): ChatRoom[] {
    // For a viewer outside the room the flag is undefined, which equals neither true nor false, so
    // the room drops out in both modes.
    return this.all()
      .filter((room) => room.members.get(viewer)?.request === requests)
      .sort((a, b) => this.lastActivity(b) - this.lastActivity(a));
  }

  /** The room, if the viewer belongs to it. */
  getJoined(viewer: Guid, guid: Guid): ChatRoom {
    const room = this.get(guid);
    if (!room.members.has(viewer)) throw new Refusal(403, 'You are not a member of this chat');
    return room;
  }

  /** The earliest first. */
  messagesOf(guid: Guid): ChatMessage[] {
    return this.messages.get(guid) ?? [];
  }

  /** In whatever room it was said. */
  findMessage(guid: Guid): ChatMessage | undefined {
    return [...this.messages.values()].flat().find((message) => message.guid === guid);
  }

  /**
   * Compares guids as text, so it relies on later messages having greater guids. With 105 read
   * last, messages 104, 105 and 106 from others count as one unread.
   */
  unreadCount(viewer: Guid, room: ChatRoom): number {
    // What was read last may have been deleted since. The guids are all of one length.
    const read = room.members.get(viewer)?.read_guid ?? '';
    return this.messagesOf(room.guid).filter(
      ({ guid, senderGuid }) => senderGuid !== viewer && guid > read,
    ).length;
  }

  /** Two members have one room of their own; asking for it again opens the same one. */
  create(owner: Guid, others: Guid[], type?: ChatRoomType, groupGuid?: Guid): ChatRoom {
    // Duplicates and the owner go first, because the number of guests picks the type: owner A with
    // B, B and A leaves just B, hence ONE_TO_ONE.
    const guests = [...new Set(others)].filter((guid) => guid !== owner);
    const roomType = type ?? (guests.length === 1 ? 'ONE_TO_ONE' : 'MULTI_USER');
    if (roomType !== 'GROUP_OWNED' && !guests.length) {
      throw new Refusal(400, 'A chat needs at least one other member');
    }
    // Runs through the whole list before anything is stored, so one refused guest prevents the
    // room.
    for (const guest of guests) {
      this.state.members.get(guest);
      if (this.state.members.areApart(owner, guest)) {
        throw new Refusal(403, 'You can not chat with this user');
      }
    }
    if (groupGuid && !this.state.groups.get(groupGuid).members.has(owner)) {
      throw new Refusal(403, 'You are not a member of this group');
    }
    // Comes before the check for a disabled conversation, which therefore concerns only the
    // opening of a new room.
    const earlier = this.findEarlier(owner, guests, roomType, groupGuid);
    if (earlier) {
      // Only the room of a group can be without them: they joined the group after it was opened.
      if (!earlier.members.has(owner)) {
        earlier.members.set(owner, newMember(owner, 'MEMBER', false));
      }
      return earlier;
    }
    const group = groupGuid ? this.state.groups.get(groupGuid) : null;
    // Called for its refusal alone: once the conversation is disabled, only those who manage the
    // group get past here.
    if (group?.conversationDisabled) this.state.groups.getManaged(owner, group.guid);
    // The group's owner hosts the room even when another member opens it, and the members come
    // from the group instead of the guests passed in.
    const host = group?.owner_guid ?? owner;
    const guids = group ? [...group.members.keys()].filter((guid) => guid !== host) : guests;
    // Outside groups, a guest who does not subscribe to the owner gets the room as a request. If B
    // subscribes to A and C does not, A's new room is open for B and a request for C.
    return this.add({
      guid: this.state.newGuid(),
      name: '',
      roomType,
      groupGuid: groupGuid ?? null,
      time_created: this.state.now(),
      members: new Map([
        [host, newMember(host, 'OWNER', false)],
        ...guids.map((guid): [Guid, ChatMember] => [
          guid,
          newMember(guid, 'MEMBER', !group && !this.state.members.subscriptions.has(guid, owner)),
        ]),
      ]),
    });
  }

  /** Writing into a room also accepts it. */
  send(
    sender: Guid,
    roomGuid: Guid,
    plainText: string,
    image_guid: Guid | null = null,
  ): ChatMessage {
    const room = this.getJoined(sender, roomGuid);
    if (!plainText.trim() && !image_guid) throw new Refusal(400, 'A message needs a text');
    const message: ChatMessage = {
      guid: this.state.newGuid(),
      roomGuid,
      senderGuid: sender,
      plainText,
      time_created: this.state.now(),
      image_guid,
      link: linkIn(plainText),
    };
    // A new array is stored instead of pushing, so a list that messagesOf handed out earlier does
    // not change under its reader.
    this.messages.set(roomGuid, [...this.messagesOf(roomGuid), message]);
    const member = room.members.get(sender);
    // Moves the read mark to the sender's own message, so everything before it counts as read too.
    if (member) Object.assign(member, { request: false, read_guid: message.guid });
    this.state.events.emit('chat', roomGuid, 'NEW_MESSAGE', sender, message.guid);
    return message;
  }

  /** Puts in what was said before the start. */
  restore(messages: ChatMessage[]): void {
    // Appends in the order given, without events, read marks or membership checks. Callers must
    // pass each room's messages earliest first, since lastActivity takes the last one as the
    // latest.
    for (const message of messages) {
      this.messages.set(message.roomGuid, [...this.messagesOf(message.roomGuid), message]);
    }
  }

  deleteMessage(viewer: Guid, roomGuid: Guid, messageGuid: Guid): void {
    const room = this.getJoined(viewer, roomGuid);
    const message = this.messagesOf(roomGuid).find(({ guid }) => guid === messageGuid);
    if (!message) throw new Refusal(404, 'Message not found');
    // Either the sender or the room's owner may delete; other members are refused.
    if (message.senderGuid !== viewer && room.members.get(viewer)?.role !== 'OWNER') {
      throw new Refusal(403, 'You are not allowed to delete this message');
    }
    this.messages.set(
      roomGuid,
      this.messagesOf(roomGuid).filter((other) => other !== message),
    );
    this.state.events.emit('chat', roomGuid, 'MESSAGE_DELETED', viewer, messageGuid);
  }

  markRead(viewer: Guid, roomGuid: Guid, messageGuid: Guid): void {
    const member = this.getJoined(viewer, roomGuid).members.get(viewer);
    if (!this.messagesOf(roomGuid).some(({ guid }) => guid === messageGuid)) {
      throw new Refusal(404, 'Message not found');
    }
    // The mark only moves forward: with 106 read, marking 104 changes nothing.
    if (member && messageGuid > (member.read_guid ?? '')) member.read_guid = messageGuid;
  }

  /**
   * Declining is the same as leaving, so the room disappears too if nobody else is left in it.
   */
  answerRequest(viewer: Guid, guid: Guid, accept: boolean): void {
    const member = this.getJoined(viewer, guid).members.get(viewer);
    if (!member?.request) throw new Refusal(404, 'Request not found');
    if (accept) member.request = false;
    else this.leave(viewer, guid);
  }

  rename(viewer: Guid, guid: Guid, name: string): void {
    this.getOwned(viewer, guid).name = name;
  }

  addMembers(viewer: Guid, guid: Guid, guests: Guid[]): void {
    const room = this.getOwned(viewer, guid);
    if (room.roomType !== 'MULTI_USER') throw new Refusal(400, 'Nobody can be added to this chat');
    for (const guest of guests) {
      this.state.members.get(guest);
      // Present members are skipped, since a new entry would reset their role, read mark and
      // accepted request.
      if (!room.members.has(guest)) room.members.set(guest, newMember(guest, 'MEMBER', true));
    }
  }

  removeMember(viewer: Guid, guid: Guid, member: Guid): void {
    this.getOwned(viewer, guid).members.delete(member);
  }

  leave(viewer: Guid, guid: Guid): void {
    const room = this.getJoined(viewer, guid);
    room.members.delete(viewer);
    // A room without members could not be reached through getJoined any more, so it goes along
    // with its messages.
    if (!room.members.size) this.drop(guid);
  }

  delete(viewer: Guid, guid: Guid): void {
    const room = this.getJoined(viewer, guid);
    // Either member of a ONE_TO_ONE room may delete it, and it is then gone for both. Other rooms
    // need their owner.
    if (room.roomType !== 'ONE_TO_ONE') this.getOwned(viewer, guid);
    this.drop(guid);
  }

  /** For those who manage the group. */
  deleteOfGroup(viewer: Guid, groupGuid: Guid): void {
    this.state.groups.getManaged(viewer, groupGuid).conversationDisabled = true;
    for (const room of this.all()) if (room.groupGuid === groupGuid) this.drop(room.guid);
  }

  /**
   * Both maps must be cleared together, or findMessage would still find messages of a room that is
   * gone.
   */
  private drop(guid: Guid): void {
    this.rows.delete(guid);
    this.messages.delete(guid);
  }

  private getOwned(viewer: Guid, guid: Guid): ChatRoom {
    const room = this.getJoined(viewer, guid);
    if (room.members.get(viewer)?.role !== 'OWNER') {
      throw new Refusal(403, 'Only the owner of the chat can do this');
    }
    return room;
  }

  /**
   * A MULTI_USER room is not reused, so the same guests can share several. A group's room is found
   * by the group alone, a ONE_TO_ONE room by its members, whichever of them asks. If one has left,
   * no match remains and create opens a new room.
   */
  private findEarlier(owner: Guid, guests: Guid[], type: ChatRoomType, groupGuid?: Guid) {
    if (type === 'MULTI_USER') return undefined;
    return this.all().find((room) =>
      type === 'GROUP_OWNED'
        ? room.groupGuid === groupGuid
        : room.roomType === type && [owner, ...guests].every((guid) => room.members.has(guid)),
    );
  }

  private lastActivity(room: ChatRoom): number {
    // A room without messages is ranked by its creation time.
    return this.messagesOf(room.guid).at(-1)?.time_created ?? room.time_created;
  }
}

function newMember(guid: Guid, role: ChatMember['role'], request: boolean): ChatMember {
  return { guid, role, request, notifications: 'ALL', read_guid: null };
}

/** The first address in a text, for its preview. */
export function linkIn(text: string): Link | null {
  const url = /https?:\/\/\S+/.exec(text)?.[0];
  // Without this check, the URL constructor below would throw on a malformed address and the
  // message would not be sent.
  if (!url || !URL.canParse(url)) return null;
  return { perma_url: url, title: new URL(url).hostname, description: '', thumbnail_src: '' };
}
