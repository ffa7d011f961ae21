import { deliver } from '../changes/deliver';
import type { ApiService } from '../rest/ApiService';
import type { SessionService } from '../sessions/SessionService';

/** The settings of the account, as the server keeps them. Some can only be written. */
export interface AccountSettings {
  email: string;
  mature: boolean;
  /** 1: only safe content may be boosted to the member; 2: open content too. */
  boost_rating: 1 | 2;
  boost_autorotate: boolean;
  liquidity_spot_opt_out: 0 | 1;
  /** 1: no boosts on the member's channel; 2: only safe ones; 3: controversial ones too. */
  boost_partner_suitability: 1 | 2 | 3;
  disabled_boost: boolean;
}

export interface SettingsChanges extends Partial<Omit<AccountSettings, 'disabled_boost'>> {
  language?: string;
  disable_autoplay_videos?: boolean;
  opt_out_analytics?: boolean;
  password?: string;
  new_password?: string;
}

const BOOST_PATH = 'api/v1/zuro/boost';

export class SettingsApiService {
  constructor(
    private readonly api: ApiService,
    private readonly session: SessionService,
  ) {}

  getSettings(): Promise<{ channel: AccountSettings }> {
    return this.api.get('api/v1/settings');
  }

  submitSettings(changes: SettingsChanges): Promise<unknown> {
    return this.api.post('api/v1/settings', changes);
  }

  /** Fails only if the account keeps its address. The new one is not confirmed. */
  async changeEmail(typed: string): Promise<void> {
    const email = typed.trim();
    await deliver(
      () => this.submitSettings({ email }),
      async () => {
        const { channel } = await this.getSettings();
        return channel.email.toLowerCase() === email.toLowerCase() || undefined;
      },
    );
  }

  /** Does nothing, and answers nothing, for a member without Zuro. */
  async showBoosts(): Promise<unknown> {
    return this.session.getUser().zuro ? this.api.delete(BOOST_PATH) : undefined;
  }

  /** Does nothing, and answers nothing, for a member without Zuro. */
  async hideBoosts(): Promise<unknown> {
    return this.session.getUser().zuro ? this.api.put(BOOST_PATH) : undefined;
  }
}
