import { Linking } from 'react-native';

import { ANDROID_CHAT_APP } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { deliver } from '@/network/changes/deliver';
import { path } from '@/network/rest/path';
import { isAppInstalled } from '@/platform/installedApps';

interface RoomReply {
  room?: { id?: string };
}

/** The way to the network's separate chat app, where members talked before this one had conversations. */
export function createChatStore() {
  return {
    /** Where it is found on the web. */
    chatUrl: '',
    /** Whether a room is being opened. */
    createInProgress: false,

    /** @param opensStorePage whether a member without the app is led to where it can be had */
    async checkAppInstalled(opensStorePage = true): Promise<boolean> {
      try {
        const isInstalled = await isAppInstalled(ANDROID_CHAT_APP);
        if (!isInstalled && opensStorePage) {
          await Linking.openURL(`market://details?id=${ANDROID_CHAT_APP}`);
        }
        return isInstalled;
      } catch (failure) {
        serviceLocator.log.exception('[ChatStore] checkAppInstalled', failure);
        return false;
      }
    },

    async directMessage(channelGuid: string): Promise<void> {
      if (this.createInProgress) return;
      this.createInProgress = true;
      const { api, config, i18n, log } = serviceLocator;
      try {
        // Asking twice opens the same room.
        const open = () => api.put<RoomReply>(path`api/v3/matrix/room/${channelGuid}`);
        const { room } = await deliver(open, open);
        if (!room?.id) throw new Error('Error: api/v3/matrix/room failed');
        this.chatUrl = config.getSettings()?.matrix?.chat_url ?? '';
        await Linking.openURL(`${this.chatUrl}/#/room/${room.id}`);
      } catch (failure) {
        if (isHandled(failure)) return;
        log.exception('[ChatStore] directMessage', failure);
        showNotification(i18n.t('messenger.errorDirectMessage'), 'danger');
      } finally {
        this.createInProgress = false;
      }
    },
  };
}

export type ChatStore = ReturnType<typeof createChatStore>;
