import { delay } from 'es-toolkit/promise/delay';
import { makeObservable, observableStruct, runInAction } from 'mobx';

import { isAbort } from '@/foundation/errors/isAbort';
import { isTokenExpired } from '@/foundation/errors/TokenExpiredError';
import type { Storage } from '@/foundation/storages/Storage';
import { tryStorage } from '@/foundation/storages/tryStorage';
import type { PermissionsEnum } from '../graphql/enumerations';
import type { ApiService } from '../rest/ApiService';
import { perAccount } from '../sessions/accountBoundary';
import { isGrantRefused } from '../sessions/isGrantRefused';
import type { SessionService } from '../sessions/SessionService';
import {
  readNetworkConfig,
  type NetworkConfig,
  type NetworkConfigReply,
  type PermissionIntent,
} from './NetworkConfig';

const STORAGE_KEY = 'velmsSettings';
const RETRIES = 15;

/** Knows the network's configuration for whoever uses the app; the last known one until it has loaded. */
export class VelmsConfigService {
  /** What belongs to the network itself, and so holds for an account that has no configuration yet. */
  private tenant?: NetworkConfig['tenant'];
  private readonly held = perAccount(({ user }) => new HeldConfig(user, this.tenant));

  constructor(
    private readonly api: Pick<ApiService, 'get'>,
    private readonly session: Pick<SessionService, 'userLoggedIn'>,
  ) {}

  /** Observable; null while nothing is known. */
  get settings(): NetworkConfig | null {
    return this.held().settings;
  }

  /** Replaces what is known until the next update. */
  set settings(settings: NetworkConfig | null) {
    this.held().keep(settings);
  }

  getSettings(): NetworkConfig | null {
    return this.settings;
  }

  /** Fetches the configuration anew. Whoever asks while that is under way waits for the same. */
  update(retries = RETRIES): Promise<void> {
    const held = this.held();
    held.update ??= this.load(held, retries).finally(() => {
      held.update = null;
    });
    return held.update;
  }

  clear(): void {
    this.settings = null;
  }

  /** Everything is granted while nothing is known: the server has the last word anyway. */
  hasPermission(permission: PermissionsEnum): boolean {
    const permissions = this.settings?.permissions;
    return !permissions || permissions[permission] === true;
  }

  getPermissionIntent(permission: PermissionsEnum): PermissionIntent | undefined {
    return this.settings?.permission_intents?.[permission];
  }

  private async load(held: HeldConfig, retries: number): Promise<void> {
    for (let retriesLeft = retries; ; retriesLeft -= 1) {
      try {
        const settings = readNetworkConfig(await this.fetchConfig());
        held.keep(settings);
        this.tenant = settings.tenant;
        return;
      } catch (failure) {
        if (retriesLeft <= 0 || isFinal(failure)) throw failure;
        await delay(retriesLeft > 10 ? 800 : 2000);
        // Another account has taken over meanwhile, and fetches its own.
        if (held !== this.held()) throw failure;
      }
    }
  }

  private async fetchConfig(): Promise<NetworkConfigReply> {
    const fetchOnce = () => this.api.get<NetworkConfigReply>('api/v1/velms/config');
    const reply = await fetchOnce();
    if (reply.LoggedIn !== false || !this.session.userLoggedIn) return reply;
    // The server lost track of who we are. This path makes sure of it, and renews the tokens if need be.
    const { channel } = await this.api.get<{ channel?: { guid?: string } }>('api/v1/channel/me');
    return channel?.guid ? fetchOnce() : reply;
  }
}

/** What is known for one account. It stays on the device, except for visitors, who have no store. */
class HeldConfig {
  settings: NetworkConfig | null;
  update: Promise<void> | null = null;

  constructor(
    private readonly store?: Storage,
    tenant?: NetworkConfig['tenant'],
  ) {
    this.settings = readStored(store) ?? (tenant ? { nsfw_enabled: true, tenant } : null);
    // Every post asks what its reader may do, and most answers bring nothing new.
    makeObservable(this, { settings: observableStruct });
  }

  keep(settings: NetworkConfig | null): void {
    if (settings) tryStorage(STORAGE_KEY, () => this.store?.setObject(STORAGE_KEY, settings));
    else this.store?.delete(STORAGE_KEY);
    runInAction(() => {
      this.settings = settings;
    });
  }
}

function readStored(store?: Storage): NetworkConfig | null {
  try {
    return store?.getObject<NetworkConfig>(STORAGE_KEY) ?? null;
  } catch {
    // It was damaged, and will be fetched again.
    return null;
  }
}

/** Asking again would not help: the account is gone, or its member has to sign in again. */
function isFinal(failure: unknown): boolean {
  return isAbort(failure) || isTokenExpired(failure) || isGrantRefused(failure);
}
