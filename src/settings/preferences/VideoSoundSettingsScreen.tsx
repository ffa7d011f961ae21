import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CheckBoxSetting } from './CheckBoxSetting';

/** Whether a video is still heard while the member uses another app. */
export default observer(function VideoSoundSettingsScreen() {
  const { i18n } = serviceLocator;
  const player = serviceLocator.resolve('videoPlayer');
  return (
    <CheckBoxSetting
      checked={player.backgroundSound}
      description={i18n.t('settings.backgroundsound.description')}
      onPress={() => player.toggleBackgroundSound()}
      title={i18n.t('settings.backgroundsound.enable')}
    />
  );
});
