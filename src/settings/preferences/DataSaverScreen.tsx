/*
 * Offers two switches over the settings that the container holds, and redraws as an observer when
 * they change.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Screen } from '@/kit/screens/Screen';
import { SwitchSetting } from './SwitchSetting';

/** Lets the member load less on this device, everywhere or away from Wi-Fi. */
export default observer(function DataSaverScreen() {
  const { i18n } = serviceLocator;
  const settings = serviceLocator.resolve('settings');
  // While data saver is off, the second row keeps its text but loses its switch. Its value is left
  // alone, so the switch comes back as it was once data saver is on again.
  return (
    <Screen scroll>
      <SwitchSetting
        description={i18n.t('settings.dataSaverDescription')}
        onChange={(isOn) => settings.setDataSaverMode(isOn)}
        title={i18n.t('settings.networkOptions.1')}
        value={settings.dataSaverMode}
      />
      <SwitchSetting
        description={i18n.t('settings.dataSaverDisableOnWiFiDescription')}
        isIdle={!settings.dataSaverMode}
        onChange={(isOn) => settings.setDataSaverModeDisablesOnWiFi(isOn)}
        title={i18n.t('settings.dataSaverDisableOnWifi')}
        value={settings.dataSaverModeDisablesOnWiFi}
      />
    </Screen>
  );
});
