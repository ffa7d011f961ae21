import type { Navigator } from '@/frame/navigation/routes';
import type { ScreenLoaders } from '@/frame/navigation/screens';

declare module '@/frame/navigation/routes' {
  interface Screens {
    ChatListStack: Navigator;
    ChatsList: undefined;
    ChatStack: Navigator;
    Chat: { roomGuid: string; members?: object[]; isRequest?: boolean; hideBack?: boolean };
    ChatNew: undefined;
    Notifications: Navigator;
  }
}

export const chatScreens: ScreenLoaders = {};
