/*
 * Checks the settings as observers see them and as the device keeps them. A restart is played by a
 * second service on the same storages: device settings come back in its constructor, those of the
 * account only with `loadUserSettings`.
 */
import { autorun, observable, runInAction } from 'mobx';
import { Storages } from '../storages/Storages';
import { SettingsService } from './SettingsService';

const onWifi = { connectionInfo: { type: 'wifi', isConnected: true } };

test('the data saver follows its switches and the connection', () => {
  const connectivity = observable({ connectionInfo: { type: 'wifi', isConnected: true } });
  const settings = new SettingsService(new Storages(), connectivity);
  const seen: boolean[] = [];
  const stop = autorun(() => seen.push(settings.dataSaverEnabled));

  settings.setDataSaverMode(true);
  settings.setDataSaverModeDisablesOnWiFi(true);
  runInAction(() => (connectivity.connectionInfo.type = 'cellular'));
  settings.setDataSaverMode(false);
  // On at first; off once Wi-Fi is exempt; on again with cellular; off with the switch. The
  // leading false is the first run of the autorun.
  expect(seen).toEqual([false, true, false, true, false]);
  stop();
});

test('preferences survive a restart', () => {
  const storages = new Storages();
  const settings = new SettingsService(storages, onWifi);
  const until = new Date('2030-01-02T03:04:05.678Z');
  settings.setIgnoreBestLanguage('de');
  settings.setIgnoreOnboarding(until);
  expect(settings.ignoreOnboarding).toEqual(until);

  // No account was active before, so the date was held in memory only and loading replaces it with
  // false.
  storages.initStores('123');
  settings.loadUserSettings();
  expect(settings.ignoreOnboarding).toBe(false);
  settings.setIgnoreOnboarding(until);

  const afterRestart = new SettingsService(storages, onWifi);
  expect(afterRestart.ignoreBestLanguage).toBe('de');
  afterRestart.loadUserSettings();
  expect(afterRestart.ignoreOnboarding).toEqual(until);
  afterRestart.setIgnoreOnboarding(false);
  afterRestart.loadUserSettings();
  expect(afterRestart.ignoreOnboarding).toBe(false);
});
