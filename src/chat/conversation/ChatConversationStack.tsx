/*
 * Hosts the conversation and its related screens in a nested stack, and hands them one function
 * for leaving all of it at once. What that does depends on the navigator around it: on a stack
 * this route is closed, while tabs switch to their first section and renew this one.
 */
import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';

import type { RouteParams } from '@/frame/navigation/routes';
import { ScreenStack, type StackRoutes } from '@/frame/navigation/ScreenStack';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';

import { CloseConversationContext } from './CloseConversationContext';

/** A conversation, and what is opened from it. */
export default function ChatConversationStack() {
  return (
    <CloseConversationContext value={useCloseConversation()}>
      <ScreenStack routes={routes} />
    </CloseConversationContext>
  );
}

const routes: StackRoutes = {
  Chat: {
    // Makes the room the identity of the screen, so that two rooms do not share one.
    getId: ({ params }) => (params as RouteParams['Chat'] | undefined)?.roomGuid,
    hasSheets: true,
  },
  ChatDetails: {},
  ChatMembers: {},
  ChatAddUsers: {},
  ChatImageGallery: {},
};

/** A tenant's network may have a conversation among its sections. That one begins anew, out of sight. */
function useCloseConversation(): () => unknown {
  const navigation = useNavigation();
  const { key } = useRoute();
  const close = useCloseOnce();
  return () => {
    const parent = navigation.getState();
    if (!parent || parent.type === 'stack') return close();
    // Goes first, so the reset happens once the section is out of sight.
    navigation.dispatch(CommonActions.navigate(parent.routes[0]!.name));
    // The function form gets the state as it is after the switch, so the reset keeps the first
    // section in focus.
    return navigation.dispatch(({ routes: sections, ...state }) => {
      // Without its key and nested state the route is mounted afresh from its params, for example
      // with 'Chat' in room 7. The other sections keep their route objects, and so their state.
      const renew = (route: (typeof sections)[number]) =>
        route.key === key ? { name: route.name, params: route.params } : route;
      return CommonActions.reset({ ...state, routes: sections.map(renew) });
    });
  };
}
