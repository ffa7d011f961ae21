import EventEmitter from 'eventemitter3';

import type { LogService } from '@/foundation/log/LogService';
import type { AnyEventHandler, SocketService } from './SocketService';

export const ChatRoomEventType = {
  NewMessage: 'NEW_MESSAGE',
  MessageDeleted: 'MESSAGE_DELETED',
} as const;

export interface ChatRoomEvent {
  type: string;
  metadata: { senderGuid: string; messageGuid: string };
}

export type RoomListener = (event: ChatRoomEvent) => void;
export type AllRoomsListener = (roomGuid: string, event: ChatRoomEvent) => void;

const ROOM_PREFIX = 'chat:';

/** Hands the chat events of one live connection to those who listen to a room, or to all of them. */
export class GlobalChatSocketService {
  private roomGuids: string[] = [];
  private readonly roomsEventEmitter = new EventEmitter<Record<string, RoomListener>>();
  private readonly allRoomsEventEmitter = new EventEmitter<{ event: AllRoomsListener }>();

  constructor(
    private readonly socket: SocketService,
    private readonly log: LogService,
  ) {
    this.listen();
  }

  /** The rooms whose events the server sends. */
  getRooms(): string[] {
    return this.roomGuids;
  }

  /** Asks the server for the present list of rooms, say after one was opened. */
  refreshRoomList(): void {
    this.socket.emit('chat_refresh_rooms');
  }

  on(roomGuid: string, listener: RoomListener): void {
    this.roomsEventEmitter.on(roomGuid, listener);
  }

  off(roomGuid: string, listener: RoomListener): void {
    this.roomsEventEmitter.off(roomGuid, listener);
  }

  onAny(listener: AllRoomsListener): void {
    this.allRoomsEventEmitter.on('event', listener);
  }

  offAny(listener: AllRoomsListener): void {
    this.allRoomsEventEmitter.off('event', listener);
  }

  /** However often it is called, each event is handed on once. */
  listen(): void {
    this.log.info('[GlobalChatSocketService] listen');
    this.socket.unsubscribeAny(this.allSocketEvents).subscribeAny(this.allSocketEvents);
  }

  private readonly allSocketEvents: AnyEventHandler = (name: string, payload) => {
    if (name === 'chat_rooms') this.roomGuids = payload;
    if (!name.startsWith(ROOM_PREFIX)) return;
    const roomGuid = name.slice(ROOM_PREFIX.length);
    this.attempt(() => {
      const event = JSON.parse(payload) as ChatRoomEvent;
      for (const listener of this.roomsEventEmitter.listeners(roomGuid)) {
        this.attempt(() => listener(event));
      }
      for (const listener of this.allRoomsEventEmitter.listeners('event')) {
        this.attempt(() => listener(roomGuid, event));
      }
    });
  };

  /** What fails in one screen is not in the way of the others. */
  private attempt(step: () => void): void {
    try {
      step();
    } catch (failure) {
      this.log.exception('[GlobalChatSocketService]', failure);
    }
  }
}
