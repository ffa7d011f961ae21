import type { RouteParams } from '@/frame/navigation/routes';
import { ScreenStack, type StackRoutes } from '@/frame/navigation/ScreenStack';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';

import { CloseConversationContext } from './CloseConversationContext';

/** A conversation, and what is opened from it. */
export default function ChatConversationStack() {
  return (
    <CloseConversationContext value={useCloseOnce()}>
      <ScreenStack routes={routes} />
    </CloseConversationContext>
  );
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
