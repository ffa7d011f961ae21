/*
 * Declares which parameters the chat screens take and maps screen names to the modules that hold
 * them. The declaration merges into the Screens interface of the navigation, so it takes effect
 * wherever that interface is used. The table holds functions, and a screen's module is imported
 * when its function is called, not when the table is loaded.
 */
import type { Navigator } from '@/frame/navigation/routes';
import type { ScreenLoaders } from '@/frame/navigation/screens';

import type { ChatPicture } from './conversation/ChatImage';
import type { ChatRoomInfo } from './data/ChatRoomProvider';

declare module '@/frame/navigation/routes' {
  interface Screens {
    ChatListStack: Navigator;
    /**
     * A screen typed as undefined takes no parameters.
     */
    ChatsList: undefined;
    ChatRequestsList: undefined;
    ChatStack: Navigator;
    Chat: {
      roomGuid: string;
      /** Those whom the opening list knows already. */
      members?: { node: { guid: string } }[];
      /** The member has not accepted the conversation yet. */
      isRequest?: boolean;
      hideBack?: boolean;
    };
    ChatDetails: { roomGuid: string };
    ChatMembers: { roomGuid: string; chatRoom: ChatRoomInfo };
    ChatAddUsers: { roomGuid: string; ignore?: string[] };
    ChatImageGallery: { images: ChatPicture[] };
    ChatNew: undefined;
    Notifications: Navigator;
  }
}

/**
 * The check with satisfies holds the table to ScreenLoaders and still keeps its own keys and
 * module types. The paths are written out as literals because the bundler has to resolve them at
 * build time.
 */
export const chatScreens = {
  ChatListStack: () => import('./rooms/ChatsListStack'),
  ChatsList: () => import('./rooms/ChatsListScreen'),
  ChatRequestsList: () => import('./rooms/ChatRequestsListScreen'),
  ChatStack: () => import('./conversation/ChatConversationStack'),
  Chat: () => import('./conversation/ChatScreen'),
  ChatNew: () => import('./members/ChatNewScreen'),
  ChatDetails: () => import('./members/ChatDetailsScreen'),
  ChatMembers: () => import('./members/ChatMembersScreen'),
  ChatAddUsers: () => import('./members/ChatAddUsersScreen'),
  ChatImageGallery: () => import('./conversation/ChatImageGalleryScreen'),
  Notifications: () => import('./notifications/NotificationsStack'),
  NotificationsScreen: () => import('./notifications/NotificationsScreen'),
} satisfies ScreenLoaders;
