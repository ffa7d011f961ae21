import { reaction } from 'mobx';
import { useEffect } from 'react';
import useLatestCallback from 'use-latest-callback';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type {
  AllRoomsListener,
  ChatRoomEvent,
  GlobalChatSocketService,
  RoomListener,
} from '@/network/live/GlobalChatSocketService';

/** Listens on the present connection, and on each that takes its place. Answers how to stop. */
export function followChat(listen: (chat: GlobalChatSocketService) => () => void): () => void {
  let stop: (() => void) | undefined;
  const unfollow = reaction(
    () => serviceLocator.socket.chat,
    (chat) => {
      stop?.();
      stop = chat && listen(chat);
    },
    { fireImmediately: true },
  );
  return () => {
    unfollow();
    stop?.();
  };
}

export function useChatRoomEvent(roomGuid: string, handler: RoomListener): void {
  const listener = useLatestCallback(handler);
  useEffect(
    () =>
      followChat((chat) => {
        chat.on(roomGuid, listener);
        return () => chat.off(roomGuid, listener);
      }),
    [roomGuid, listener],
  );
}

/** Whether the member did it themselves, here or on another device. */
export const isOwnEvent = ({ metadata }: ChatRoomEvent): boolean =>
  metadata?.senderGuid === serviceLocator.session.guid;

/** @param ignoreOwn whether what the member did themselves is left out */
export function useChatRoomEventByType(
  roomGuid: string,
  types: readonly string[],
  handler: RoomListener,
  ignoreOwn = false,
): void {
  useChatRoomEvent(roomGuid, (event) => {
    if (types.includes(event.type) && !(ignoreOwn && isOwnEvent(event))) handler(event);
  });
}

export function useAllChatRoomsEvent(handler: AllRoomsListener): void {
  const listener = useLatestCallback(handler);
  useEffect(
    () =>
      followChat((chat) => {
        chat.onAny(listener);
        return () => chat.offAny(listener);
      }),
    [listener],
  );
}

/** The last is that of an app that starts without a network. */
const LOSSES = ['disconnect', 'connect_error'];

/** Calls the function when chat is connected again: nobody has heard what was written meanwhile. */
export function useChatReconnect(catchUp: () => unknown): void {
  const callLatest = useLatestCallback(catchUp);
  useEffect(
    () =>
      followChat(() => {
        const { socket } = serviceLocator;
        let wasLost = false;
        const onLoss = () => {
          wasLost = true;
        };
        const onConnect = () => {
          if (wasLost) callLatest();
        };
        socket.subscribe('connect', onConnect);
        LOSSES.forEach((event) => socket.subscribe(event, onLoss));
        return () => {
          socket.unsubscribe('connect', onConnect);
          LOSSES.forEach((event) => socket.unsubscribe(event, onLoss));
        };
      }),
    [callLatest],
  );
}

/** The server sends events of the rooms that it has listed: a new room is not among them yet. */
export function useRefreshRoomsIds(roomGuid?: string): void {
  useEffect(() => {
    const { chat } = serviceLocator.socket;
    if (!roomGuid || !chat?.getRooms().includes(roomGuid)) chat?.refreshRoomList();
  }, [roomGuid]);
}
