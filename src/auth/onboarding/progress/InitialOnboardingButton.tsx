import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { throttle } from 'es-toolkit/function/throttle';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Spacer } from '@/kit/layout/Spacer';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import { isOnboardingHidden } from './isOnboardingHidden';
import { ONGOING_GROUP, useOnboardingProgress } from './useOnboardingProgress';

/** In milliseconds. The server needs a moment to count what the member has just done. */
const CHECK_INTERVAL = 2000;
const SECOND_LOOK = 3000;

const styles = themedStyleSheet({ title: ['bold'] });

/** Leads a member who has not taken all the first steps to the rest of them. */
export const InitialOnboardingButton = observer(function InitialOnboardingButton() {
  const navigation = useNavigation<AppNavigation>();
  const store = useOnboardingProgress();

  const check = useMemo(() => {
    let timer: ReturnType<typeof setTimeout>;
    const load = () => {
      // A failure leaves the button as it is.
      if (!store.loading && !isOnboardingHidden()) store.fetch().catch(() => undefined);
    };
    const run = throttle(
      () => {
        load();
        clearTimeout(timer);
        timer = setTimeout(load, SECOND_LOOK);
      },
      CHECK_INTERVAL,
      { edges: ['leading'] },
    );
    return { run, cancel: () => clearTimeout(timer) };
  }, [store]);
  useFocusEffect(useCallback(() => void check.run(), [check]));
  useEffect(() => check.cancel, [check]);

  const { result: progress } = store;
  if (!progress || progress.is_completed || progress.id === ONGOING_GROUP || isOnboardingHidden()) {
    return null;
  }
  return (
    <Spacer bottom="S">
      <MenuItem
        onPress={() => navigation.navigate('Onboarding')}
        title={serviceLocator.i18n.t('onboarding.startEarning')}
        titleStyle={styles.title}
      />
    </Spacer>
  );
});
