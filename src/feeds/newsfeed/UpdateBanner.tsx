import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { scriptUpdateService } from '@/frame/updates/ScriptUpdateService';

import { ActionBanner } from './ActionBanner';

/** The member has come to read: looking for updates can wait, in milliseconds. */
const CHECK_DELAY = 5000;

/** Offers a restart as soon as a newer app was loaded. */
export function UpdateBanner() {
  const [isReady, setIsReady] = useState(false);
  const isFetching = useRef(false);

  useFocusEffect(
    useCallback(() => {
      const check = async () => {
        if (isFetching.current) return;
        isFetching.current = true;
        // A later check no longer finds what is on the device already.
        if (await fetchUpdate()) setIsReady(true);
        isFetching.current = false;
      };
      const timer = setTimeout(() => void check(), CHECK_DELAY);
      return () => clearTimeout(timer);
    }, []),
  );

  if (!isReady) return null;
  return (
    <ActionBanner
      actionText="Update"
      onAction={() => {
        setIsReady(false);
        void scriptUpdateService.reload();
      }}
      text={serviceLocator.i18n.t('banners.update.title')}
    />
  );
}

async function fetchUpdate(): Promise<boolean> {
  try {
    await scriptUpdateService.checkForUpdate();
    const update = await scriptUpdateService.update();
    return Boolean(update?.isNew && update.manifest);
  } catch (failure) {
    serviceLocator.log.error('[UpdateBanner]', failure);
    return false;
  }
}
