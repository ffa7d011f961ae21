import { useEffect } from 'react';

import { TabDot } from '@/frame/navigation/tabs/dots';

import { resumeSending } from './data/outbox';
import { useIncrementUnreadOnNewMessage, useUnreadMessages } from './data/unreadMessages';

/** Says that there are unread messages, and sends what was left to send: it is there as long as the tabs. */
export default function ChatBadge() {
  const { count } = useUnreadMessages();
  useIncrementUnreadOnNewMessage();
  useEffect(resumeSending, []);
  return count > 0 && <TabDot />;
}
