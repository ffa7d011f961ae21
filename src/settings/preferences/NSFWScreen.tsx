/*
 * Reads from the server whether explicit content is shown, and lets the member change it. The
 * answer is kept as a `RemoteValue`, and `save` sends each change through it before the current
 * user is updated. A spinner replaces the switch while the value loads or is saved.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import useLatestCallback from 'use-latest-callback';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { type Remote, RemoteValue } from '@/network/changes/RemoteValue';
import { resumeChanges } from '@/network/changes/resumeChanges';
import { useApiFetch } from '@/network/rest/useApiFetch';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';
import type { AccountSettings } from '@/network/settings/SettingsApiService';
import { SwitchSetting } from './SwitchSetting';

const server: Remote<boolean> = {
  send: (mature) => serviceLocator.resolve('settingsApi').submitSettings({ mature }),
  fetch: async () => (await serviceLocator.resolve('settingsApi').getSettings()).channel.mature,
};

/** Whether the member sees explicit posts and channels without being asked each time. */
export default observer(function NSFWScreen() {
  const { i18n } = serviceLocator;
  const user = useCurrentUser();
  const [isSaving, setSaving] = useState(false);
  // `resumeChanges` may hand back a value whose change is still under way, which the effect below
  // then waits for.
  const settings = useApiFetch<RemoteValue<boolean>, { channel: AccountSettings }>(
    'api/v1/settings',
    { updateState: ({ channel }) => resumeChanges('mature', new RemoteValue(channel.mature)) },
  );
  const setting = settings.result;

  // Keeps one identity across renders, so the effect does not run again each time, yet it sees the
  // latest setting and user.
  const save = useLatestCallback(async (isShown: boolean) => {
    setSaving(true);
    try {
      // The user follows after the server, so a refused change leaves `user.mature` as it was.
      if (await setting?.set(isShown, server)) user?.setMature(isShown);
    } catch {
      // The switch is back where it was.
    } finally {
      setSaving(false);
    }
  });
  useEffect(() => {
    // The member has left with this change on its way, and waits for it now.
    if (setting && !setting.isSettled) void save(setting.value);
  }, [save, setting]);

  // The error is asked for first: a failed load leaves no setting, and the spinner would hide the
  // button to try again.
  return (
    <Screen>
      {settings.error ? (
        <ErrorLoading
          message={i18n.t('cantLoad')}
          tryAgain={() => void settings.fetch().catch(() => undefined)}
        />
      ) : !setting || isSaving ? (
        <CenteredLoading />
      ) : (
        <SwitchSetting
          onChange={save}
          title={i18n.t('settings.showMatureContent')}
          value={setting.value}
        />
      )}
    </Screen>
  );
});
