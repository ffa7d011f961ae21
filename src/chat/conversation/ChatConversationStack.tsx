import type { RouteParams } from '@/frame/navigation/routes';
import { ScreenStack, type StackRoutes } from '@/frame/navigation/ScreenStack';

/** A conversation, and what is opened from it. */
export default function ChatConversationStack() {
  return <ScreenStack routes={routes} />;
}

const routes: StackRoutes = {
  Chat: {
    getId: ({ params }) => (params as RouteParams['Chat'] | undefined)?.roomGuid,
    hasSheets: true,
  },
  ChatDetails: {},
  ChatMembers: {},
  ChatAddUsers: {},
  ChatImageGallery: {},
};
