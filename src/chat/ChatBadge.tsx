import { TabDot } from '@/frame/navigation/tabs/dots';

import { useIncrementUnreadOnNewMessage, useUnreadMessages } from './data/unreadMessages';
import { usePrefetchChatRoomList } from './rooms/useChatRoomListQuery';

/** Says that there are unread messages, and has the conversations ready for whoever opens the tab. */
export default function ChatBadge() {
  const { count } = useUnreadMessages();
  useIncrementUnreadOnNewMessage();
  usePrefetchChatRoomList();
  return count > 0 && <TabDot />;
}
