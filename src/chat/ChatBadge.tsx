import { useEffect } from 'react';

import { TabDot } from '@/frame/navigation/tabs/dots';

import { resumeSending } from './data/outbox';
import { useIncrementUnreadOnNewMessage, useUnreadMessages } from './data/unreadMessages';
import { usePrefetchChatRoomList } from './rooms/useChatRoomListQuery';

/**
 * Says that there are unread messages. Since it is there as long as the tabs, it also sends what was left
 * to send, and has the conversations ready for whoever opens the tab.
 */
export default function ChatBadge() {
  const { count } = useUnreadMessages();
  useIncrementUnreadOnNewMessage();
  useEffect(resumeSending, []);
  usePrefetchChatRoomList();
  return count > 0 && <TabDot />;
}
