/*
 * Tracks one view event once the room's data is there, and holds the room's properties as global
 * ones until the effect is cleaned up.
 */
import { useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { useChatRoomContext } from '../data/ChatRoomProvider';

/** Counts the look at a conversation. While it lasts, all events tell of which kind it is. */
export function useChatroomViewAnalytic(): void {
  const room = useChatRoomContext();
  useEffect(() => {
    if (!room.data) return;
    const analytics = serviceLocator.resolve('analytics');
    const { node, lastMessageCreatedTimestamp: time } = room.data.chatRoom;
    // The timestamp comes in seconds and Date takes milliseconds: 1700000000 becomes
    // 2023-11-14T22:13:20.000Z. Without a last message the key is left out.
    const properties = {
      chat_room_guid: node.guid,
      chat_room_type: node.roomType,
      ...(time && { chat_last_message_created_timestamp: new Date(time * 1000).toISOString() }),
    };
    // Set before `trackView`, so that the view itself carries them too.
    for (const [key, value] of Object.entries(properties)) analytics.setGlobalProperty(key, value);
    analytics.trackView('chat_room_view');
    return () => Object.keys(properties).forEach((key) => analytics.unsetGlobalProperty(key));
  }, [room]);
}
