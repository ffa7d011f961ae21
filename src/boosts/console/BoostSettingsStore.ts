/*
 * Holds the boost settings in the form the screen shows and saves each of them on its own. One
 * function turns the server's fields into values and a table of senders turns a value back into a
 * request, so the two have to mirror each other. A choice is given to its RemoteValue, shown, and
 * then awaited; after a failure the value that the remote holds is shown instead. Values change
 * through a single action, which also brings the session's user up to date.
 */
import { mapValues } from 'es-toolkit/object/mapValues';
import { action, makeObservable, observable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { RemoteValue } from '@/network/changes/RemoteValue';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import type { AccountSettings, SettingsChanges } from '@/network/settings/SettingsApiService';

/** Which boosts may run on the member's channel. */
export enum BoostPartnerSuitability {
  DISABLED = 1,
  SAFE = 2,
  CONTROVERSIAL = 3,
}

export interface BoostSettings {
  viewBoostedContent: boolean;
  showBoostChannel: BoostPartnerSuitability;
  boostAutoRotation: boolean;
  openContent: boolean;
  liquiditySpot: boolean;
}

type Name = keyof BoostSettings;

/**
 * Two fields say the opposite of their setting and are negated. Fields that are missing get a
 * default here: an empty channel reads as viewBoostedContent true, showBoostChannel CONTROVERSIAL,
 * boostAutoRotation false, openContent false and liquiditySpot true.
 */
const read = (channel: Partial<AccountSettings>): BoostSettings => ({
  viewBoostedContent: !channel.disabled_boost,
  showBoostChannel: channel.boost_partner_suitability || BoostPartnerSuitability.CONTROVERSIAL,
  boostAutoRotation: Boolean(channel.boost_autorotate),
  openContent: channel.boost_rating === 2,
  liquiditySpot: !channel.liquidity_spot_opt_out,
});

const getApi = () => serviceLocator.resolve('settingsApi');
const submit = (changes: SettingsChanges) => getApi().submitSettings(changes);

/**
 * The reverse of read, one request for each setting. Opening content sends a boost_rating of 2,
 * which read takes for true, and closing it sends 1; taking part in the liquidity spot sends an
 * opt-out of 0.
 */
const SENDERS: { [Each in Name]: (value: BoostSettings[Each]) => Promise<unknown> } = {
  viewBoostedContent: (isShown) => (isShown ? getApi().showBoosts() : getApi().hideBoosts()),
  showBoostChannel: (boost_partner_suitability) => submit({ boost_partner_suitability }),
  boostAutoRotation: (boost_autorotate) => submit({ boost_autorotate }),
  openContent: (isOpen) => submit({ boost_rating: isOpen ? 2 : 1 }),
  liquiditySpot: (isIn) => submit({ liquidity_spot_opt_out: isIn ? 0 : 1 }),
};

/** What the member wants to see of boosts. A choice shows at once, and is taken back if it is refused. */
export class BoostSettingsStore {
  readonly values: BoostSettings;
  private readonly remotes: { [Each in Name]: RemoteValue<BoostSettings[Each]> };
  /**
   * Started as the store is built, so it is the account of that moment that later ones are
   * compared with.
   */
  private readonly isSameAccount = new LoadGuard().start();

  /**
   * The values are assigned before makeObservable, which works on fields that exist. 'show' is
   * named as a type argument because it is private and would not be accepted otherwise.
   */
  constructor(channel: Partial<AccountSettings>) {
    this.values = read(channel);
    this.remotes = mapValues(this.values, (value) => new RemoteValue<unknown>(value)) as never;
    makeObservable<this, 'show'>(this, { values: observable, show: action });
  }

  /** Whether settings that came at that time may have been read before the last choice. */
  isNewerThan(time: number): boolean {
    // One setting with a newer choice is enough, because the settings are read together.
    return Object.values(this.remotes).some((remote) => remote.isNewerThan(time));
  }

  /** Never fails. */
  async choose<Chosen extends Name>(name: Chosen, value: BoostSettings[Chosen]): Promise<void> {
    const { i18n, log } = serviceLocator;
    const remote = this.remotes[name];
    const saving = remote.set(value, {
      send: SENDERS[name],
      // The server answers with the whole settings, so they are read again and only the chosen one
      // is picked out.
      fetch: async () => read((await getApi().getSettings()).channel)[name],
    });
    this.show(name, value);
    try {
      if (await saving) showNotification(i18n.t('settings.saved'), 'info');
    } catch (failure) {
      // The remote is asked for its value, rather than a copy kept from before the choice, since
      // other choices may have been made while this one was on its way.
      this.show(name, remote.value);
      // The value has been taken back by now; only the log entry and the message are left out.
      if (isHandled(failure)) return;
      log.exception('[BoostSettings]', failure);
      if (name === 'viewBoostedContent') showNotification(i18n.t('errorMessage'), 'info');
      else showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'danger');
    }
  }

  private show<Shown extends Name>(name: Shown, value: BoostSettings[Shown]): void {
    this.values[name] = value;
    // The store's own value changes in either case. What the guard prevents is writing one
    // account's choice to the user of another.
    if (!this.isSameAccount()) return;
    const user = serviceLocator.session.getUser();
    user.toggleDisabledBoost(!this.values.viewBoostedContent);
    user.setLiquiditySpotOptOut(!this.values.liquiditySpot);
  }
}
