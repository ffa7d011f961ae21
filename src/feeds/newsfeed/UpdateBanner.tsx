import { useFocusEffect } from '@react-navigation/native';
import { debounce } from 'es-toolkit/function/debounce';
import { useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { scriptUpdateService } from '@/frame/updates/ScriptUpdateService';

import { ActionBanner } from '../lists/ActionBanner';

/** The member has come to read: looking for updates can wait, in milliseconds. */
const CHECK_DELAY = 5000;

/** Offers a restart as soon as a newer app was loaded. */
export function UpdateBanner() {
  const [isFetching, setIsFetching] = useState(false);
  const [isReady, setIsReady] = useState(false);

  const [scheduleCheck] = useState(() => {
    let isBusy = false;
    const check = async () => {
      if (isBusy) return;
      isBusy = true;
      try {
        await scriptUpdateService.checkForUpdate();
        setIsFetching(true);
        const update = await scriptUpdateService.update();
        // A later check no longer finds what is on the device already.
        if (update?.isNew && update.manifest) setIsReady(true);
      } catch (failure) {
        serviceLocator.log.error('[UpdateBanner]', failure);
      }
      setIsFetching(false);
      isBusy = false;
    };
    return debounce(() => void check(), CHECK_DELAY);
  });
  useFocusEffect(scheduleCheck);
  useEffect(() => scheduleCheck.cancel, [scheduleCheck]);

  if (!isReady || isFetching) return null;
  return (
    <ActionBanner
      actionText="Update"
      onAction={() => {
        setIsReady(false);
        return scriptUpdateService.reload();
      }}
      text={serviceLocator.i18n.t('banners.update.title')}
    />
  );
}
