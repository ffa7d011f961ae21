/*
 * Shows one checkbox for autoplay. The user's flag says the opposite of the box, so a flag of
 * false is a tick.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';
import { CheckBoxSetting } from './CheckBoxSetting';

/** Whether the videos of a feed play by themselves. */
export default observer(function AutoplaySettingsScreen() {
  const { i18n } = serviceLocator;
  // Without a user the box is ticked and a press does nothing.
  const user = useCurrentUser();
  return (
    <CheckBoxSetting
      checked={!user?.disable_autoplay_videos}
      description={i18n.t('settings.autoplay.description')}
      onPress={() => user?.toggleDisableAutoplayVideos()}
      title={i18n.t('settings.autoplay.enable')}
    />
  );
});
