import { makeObservable, observableRef, reaction, runInAction } from 'mobx';

import {
  IS_REVIEW,
  IS_TENANT,
  POSTHOG_API_KEY,
  POSTHOG_HOST,
  TENANT_ID,
} from '@/foundation/config/constants';
import { tryStorage } from '@/foundation/storages/tryStorage';
import type { FlagValue } from '@/network/config/featureFlags';
import type { VelmsConfigService } from '@/network/config/VelmsConfigService';
import { perAccount } from '@/network/sessions/accountBoundary';
import type { SessionService } from '@/network/sessions/SessionService';
import { startAnalytics, type AnalyticsEvent } from '@/platform/productAnalytics';
import { redactEvent } from './redactEvent';

interface EntityContext {
  schema: 'entity_context';
  entity_guid: string | null;
  entity_type: string | null;
  entity_subtype: string | null;
  entity_owner_guid: string | null;
  entity_access_id: string | number | null;
  entity_container_guid: string | null;
}

interface ClientMetaContext {
  schema: 'client_meta';
  metadata: object;
}

/** What surrounds an event: the post that it happened on, the list that shows the post. */
export type AnalyticsContext = EntityContext | ClientMetaContext;

interface Entity {
  guid?: string | null;
  type?: string | null;
  subtype?: string | null;
  owner_guid?: string | null;
  access_id?: string | number | null;
  container_guid?: string | null;
}

/** Sheets, which count as part of the screen below them. */
const NO_SCREENS = ['Comments'];
/** Screens whose parameters open an account, a gift or a payment, or name the member who does. */
const PRIVATE_SCREENS = [
  'ResetPassword',
  'GifCardClaim',
  'TwoFactorConfirmation',
  'VerifyAuthAppScreen',
  'DisableTFA',
  'WebView',
];

const DAY = 24 * 60 * 60 * 1000;

/** Tells the outside analytics what is done in the app, and the app which features are on. */
export class AnalyticsService {
  private readonly use = startAnalytics({
    key: POSTHOG_API_KEY,
    host: POSTHOG_HOST,
    beforeSend: redactEvent,
  });
  private readonly store = perAccount(({ user }) => user);
  private flags: Record<string, FlagValue> = {};
  private screen?: string;

  constructor(
    session: Pick<SessionService, 'onLogout'>,
    private readonly config: VelmsConfigService,
  ) {
    makeObservable<this, 'flags'>(this, { flags: observableRef });
    this.registerTenant();
    session.onLogout(() => {
      void this.use((client) => client.reset());
      this.registerTenant();
    });
    reaction(
      () => config.settings?.posthog,
      (posthog) =>
        posthog &&
        void this.use((client) => {
          if (posthog.opt_out) void client.optOut();
          else if (client.optedOut) void client.optIn();
        }),
      { fireImmediately: true },
    );
  }

  setUserId(id: string): void {
    if (id) void this.use((client) => client.identify(id));
  }

  /** The member wants to be counted, or not. The settings tell the server. */
  setOptOut(opt_out: boolean): void {
    const { settings } = this.config;
    if (settings) this.config.settings = { ...settings, posthog: { ...settings.posthog, opt_out } };
  }

  /** Called whenever another route comes into view, or the same with other parameters. */
  onNavigatorStateChange(name?: string, params: object = {}): void {
    if (name && name !== this.screen && !NO_SCREENS.includes(name)) {
      const told = PRIVATE_SCREENS.includes(name) ? {} : params;
      const screen_params = Object.fromEntries(
        Object.entries(told).filter(([, value]) => ['string', 'number'].includes(typeof value)),
      );
      const previous_screen = this.screen ?? null;
      void this.use((client) => client.screen(name, { previous_screen, screen_params }));
    }
    this.screen = name;
    void this.use((client) => client.register({ $screen_name: name ?? null }));
  }

  /** Goes with every event from now on. */
  setGlobalProperty(key: string, value: string): void {
    void this.use((client) => client.register({ [key]: value }));
  }

  unsetGlobalProperty(key: string): void {
    void this.use((client) => client.unregister(key));
  }

  capture(event: string, properties: AnalyticsEvent['properties']): void {
    void this.use((client) => client.capture(event, properties));
  }

  trackPushNotificationOpenedEvent(link: string): void {
    this.trackLink('push_notification_opened', link);
  }

  trackDeepLinkReceivedEvent(link: string): void {
    this.trackLink('deeplink_opened', link);
  }

  trackView(ref: string, contexts: AnalyticsContext[] = []): void {
    this.trackReference('dataref_view', ref, contexts);
  }

  trackClick(ref: string, contexts: AnalyticsContext[] = []): void {
    this.trackReference('dataref_click', ref, contexts);
  }

  buildEntityContext(entity: Entity): EntityContext {
    return {
      schema: 'entity_context',
      entity_guid: entity.guid ?? null,
      entity_type: entity.type ?? null,
      entity_subtype: entity.subtype ?? null,
      entity_owner_guid: entity.owner_guid ?? null,
      entity_access_id: entity.access_id ?? null,
      entity_container_guid: entity.container_guid ?? null,
    };
  }

  buildClientMetaContext(metadata: object): ClientMetaContext {
    return { schema: 'client_meta', metadata: { ...metadata } };
  }

  /** Takes the flags over from the configuration; they stay as they are until the next call. */
  initFeatureFlags(): void {
    runInAction(() => {
      this.flags = this.config.settings?.posthog?.feature_flags ?? {};
    });
  }

  /** Observable. Tells the analytics, once a day, that the member takes part in the experiment. */
  getFeatureFlag(name: string): FlagValue {
    const value = this.flags[name] ?? false;
    this.reportExposure(name, value);
    return value;
  }

  private reportExposure(flag: string, value: FlagValue): void {
    const key = `experiment:${flag}`;
    const store = this.store();
    const lastReport = store?.getNumber(key);
    if (lastReport && lastReport > Date.now() - DAY) return;
    const isNoted = tryStorage(key, () => {
      store?.set(key, Date.now());
      return true;
    });
    // Without the note it would be told at every look.
    if (!isNoted || IS_REVIEW) return;
    this.capture('$feature_flag_called', {
      $feature_flag: flag,
      $feature_flag_response: value,
    });
  }

  /**
   * Marketing links say in "utm_" parameters where they were found. The other parameters are between the
   * member and the network.
   */
  private trackLink(event: string, link: string): void {
    if (!URL.canParse(link)) return;
    const { protocol, host, pathname, searchParams } = new URL(link);
    const origin = [...searchParams].filter(([name]) => name.startsWith('utm_'));
    this.capture(event, {
      $current_url: `${protocol}//${host}${pathname}`,
      $set: Object.fromEntries(origin),
      $set_once: Object.fromEntries(origin.map(([name, value]) => [`initial_${name}`, value])),
      ...Object.fromEntries(origin),
    });
  }

  private trackReference(event: string, ref: string, contexts: AnalyticsContext[]): void {
    const entity = contexts.findLast((context) => context.schema === 'entity_context');
    this.capture(event, {
      ref,
      ...(entity && {
        entity_guid: entity.entity_guid,
        entity_type: entity.entity_type,
        entity_subtype: entity.entity_subtype,
        entity_owner_guid: entity.entity_owner_guid,
      }),
    });
  }

  private registerTenant(): void {
    if (IS_TENANT) void this.use((client) => client.register({ tenant_id: TENANT_ID ?? null }));
  }
}
