import { delay } from 'es-toolkit/promise/delay';

import { IS_IOS } from '@/foundation/config/constants';
import type { LogService } from '@/foundation/log/LogService';
import type { ApiService } from '@/network/rest/ApiService';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import type { SessionService } from '@/network/sessions/SessionService';
import {
  deletePushToken,
  dismissNotifications,
  fetchPushToken,
  getLaunchNotification,
  type NotificationData,
  onNotificationOpened,
  setBadgeCount,
} from '@/platform/pushNotifications';
import type { AnalyticsService } from '../analytics/AnalyticsService';
import { openNotification } from './openNotification';

/** The first screens are drawn by then. */
const LAUNCH_DELAY = 500;

/** Receives the notifications of the signed-in accounts on this device. */
export class PushService {
  private readonly registrations = new LoadGuard();
  private deletion?: Promise<void>;

  constructor(
    private readonly api: Pick<ApiService, 'post'>,
    private readonly analytics: Pick<AnalyticsService, 'trackPushNotificationOpenedEvent'>,
    private readonly log: LogService,
    private readonly session: Pick<SessionService, 'deviceToken'>,
  ) {
    onNotificationOpened((data) => void this.open(data));
  }

  /** Has the notifications of the active account sent to this device. Never fails. */
  async registerToken(): Promise<void> {
    const isWanted = this.registrations.start();
    await this.deletion;
    try {
      const token = await this.fetchToken();
      if (!token) return;
      this.session.deviceToken = token;
      if (!isWanted()) return;
      const service = IS_IOS ? 'apns' : 'fcm';
      await this.api.post('api/v3/notifications/push/token', { service, token });
      this.log.info('[PushService]: Registered');
    } catch (failure) {
      this.log.exception('[PushService]', failure);
    }
  }

  /** Ends the notifications of this device, which nobody uses any more. Never fails. */
  deleteToken(): Promise<void> {
    this.session.deviceToken = '';
    this.deletion = deletePushToken().catch((failure) =>
      this.log.exception('[PushService] deleting the token', failure),
    );
    return this.deletion;
  }

  /** The address of this device; empty until the system has given one. */
  getToken(): string {
    return this.session.deviceToken;
  }

  /** Opens the notification whose tap has started the app. */
  async handleInitialNotification(): Promise<void> {
    const data = await getLaunchNotification();
    if (!data) return;
    await delay(LAUNCH_DELAY);
    await this.open(data);
  }

  setBadgeCount(count: number): void {
    setBadgeCount(count).catch((failure) => this.log.exception('[PushService] badge', failure));
  }

  /** Removes what the system still shows of the app's notifications. */
  clearNotifications(): void {
    dismissNotifications().catch((failure) => this.log.exception('[PushService]', failure));
  }

  /** Phones without the system's own services have none, which is nothing to report. */
  private async fetchToken(): Promise<string | undefined> {
    try {
      return await fetchPushToken();
    } catch (failure) {
      this.log.error('[PushService] registration failed', failure);
      return undefined;
    }
  }

  private async open(data: NotificationData): Promise<void> {
    if (typeof data.uri === 'string') this.analytics.trackPushNotificationOpenedEvent(data.uri);
    await openNotification(data);
  }
}
