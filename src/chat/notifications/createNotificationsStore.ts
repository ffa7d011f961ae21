import { runInAction } from 'mobx';
import { AppState } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { deliver } from '@/network/changes/deliver';
import { path } from '@/network/rest/path';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import {
  EmailNotificationsSettingModel,
  fetchEmailSettings,
} from './EmailNotificationsSettingModel';
import type { NotificationsFilter } from './filters';
import type { NotificationModel } from './NotificationModel';
import { fetchPushSettings, PushNotificationsSettingModel } from './PushNotificationsSettingModel';

const POLL_INTERVAL = 30_000;

/** How many notifications the member has not seen, and what they want to be told. */
export function createNotificationsStore() {
  const { log, resolve, session } = serviceLocator;
  const counts = new LoadGuard();
  const pushSettings = new LoadGuard();
  const mailSettings = new LoadGuard();
  let isHooked = false;
  /** By the server, which goes on counting what the member has scrolled past in the list; none at first. */
  let lastCount: number | undefined;

  return {
    unread: 0,
    filter: '' as NotificationsFilter,
    /** Nothing while nobody is signed in. */
    pollInterval: undefined as ReturnType<typeof setInterval> | undefined,
    /** Empty while they load, nothing if they could not be loaded or there are none. */
    pushNotificationsSettings: [] as PushNotificationsSettingModel[] | undefined,
    mailsNotificationsSettings: [] as EmailNotificationsSettingModel[] | undefined,

    /** Counts for whoever is signed in, from now on. */
    init(): void {
      if (isHooked) return;
      isHooked = true;
      session.onSession((token) => {
        if (!token) {
          this.unlisten();
          this.stopPollCount();
          return;
        }
        void this.loadUnreadCount();
        this.startPollCount();
        this.listen();
        void this.loadPushNotificationsSettings();
        void this.loadMailNotificationsSettings();
      });
    },

    setFilter(filter: NotificationsFilter): void {
      this.filter = filter;
    },

    setUnread(count: number): void {
      this.unread = count;
      // Whoever has looked at the list by then learns nothing from the first count.
      if (count === 0) lastCount ??= Infinity;
      const push = resolve('push');
      push.setBadgeCount(count);
      if (count === 0) push.clearNotifications();
    },

    onSocket(): void {
      this.setUnread(this.unread + 1);
    },

    listen(): void {
      resolve('socket').subscribe('notification', this.onSocket);
    },

    unlisten(): void {
      resolve('socket').unsubscribe('notification', this.onSocket);
    },

    async loadUnreadCount(): Promise<void> {
      const isWanted = counts.start();
      try {
        const { count } = await serviceLocator.api.get<{ count?: number }>(
          'api/v3/notifications/unread-count',
        );
        if (!isWanted() || count === undefined) return;
        const isFirst = lastCount === undefined;
        // Whoever has looked at the list is told of what is new, and not again of the rest.
        const isNews = this.unread > 0 || count > (lastCount ?? 0);
        lastCount = count;
        if (isNews && count !== this.unread) this.setUnread(count);
        // The icon still has the number of the last run, and all may have been read elsewhere since.
        else if (isFirst) resolve('push').setBadgeCount(this.unread);
      } catch (failure) {
        log.exception('[NotificationsStore] unread-count', failure);
      }
    },

    startPollCount(): void {
      this.stopPollCount();
      this.pollInterval = setInterval(() => {
        // While a song plays, an iPhone runs timers in the pocket, too.
        if (AppState.currentState !== 'background') void this.loadUnreadCount();
      }, POLL_INTERVAL);
    },

    stopPollCount(): void {
      clearInterval(this.pollInterval);
      this.pollInterval = undefined;
    },

    async markAsRead(notification: NotificationModel): Promise<void> {
      const isSameAccount = new LoadGuard().start();
      notification.read = true;
      if (this.unread > 0) this.setUnread(this.unread - 1);
      const send = () =>
        serviceLocator.api.put(path`api/v3/notifications/read/${notification.urn}`);
      try {
        // A second time changes nothing, so that is how to find out.
        await deliver(send, send);
      } catch (failure) {
        log.exception('[NotificationsStore] markAsRead', failure);
        notification.read = false;
        if (isSameAccount()) this.setUnread(this.unread + 1);
      }
    },

    async loadPushNotificationsSettings(): Promise<void> {
      const isWanted = pushSettings.start();
      this.pushNotificationsSettings = [];
      const settings = await fetchPushSettings().catch((failure: unknown) =>
        log.exception('[NotificationsStore] loadSettings', failure),
      );
      if (!isWanted()) return;
      runInAction(() => {
        this.pushNotificationsSettings = settings?.length
          ? settings.map((setting) => new PushNotificationsSettingModel(setting))
          : undefined;
      });
    },

    async loadMailNotificationsSettings(): Promise<void> {
      const isWanted = mailSettings.start();
      this.mailsNotificationsSettings = [];
      const settings = await fetchEmailSettings().catch((failure: unknown) =>
        log.exception('[NotificationsStore] loadMailNotificationsSettings', failure),
      );
      if (!isWanted()) return;
      runInAction(() => {
        this.mailsNotificationsSettings = settings?.length
          ? settings.map((setting) => new EmailNotificationsSettingModel(setting))
          : undefined;
      });
    },

    reset(): void {
      this.filter = '';
      this.unlisten();
      this.stopPollCount();
      this.setUnread(0);
      lastCount = undefined;
    },
  };
}

export type NotificationsStore = ReturnType<typeof createNotificationsStore>;
