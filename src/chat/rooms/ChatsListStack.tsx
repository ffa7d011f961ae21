/*
 * Puts the conversation list and the requests list into one ScreenStack.
 */
import { ScreenStack } from '@/frame/navigation/ScreenStack';

const ROUTES = { ChatsList: {}, ChatRequestsList: {} };

/** The chat section. */
export default function ChatsListStack() {
  return <ScreenStack routes={ROUTES} />;
}
