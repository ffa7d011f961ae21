import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { showNotification } from '@/foundation/toasts/showNotification';
import { useTranslation } from '../useTranslation';
import { useBoostStore } from './createBoostStore';

/** Leaves the composer if the network has not said what it allows. Answers whether it has. */
export function useBoostConfig(): boolean {
  const t = useTranslation();
  const navigation = useNavigation();
  const hasConfig = Boolean(useBoostStore().config);
  useEffect(() => {
    if (hasConfig) return;
    showNotification(t('Boost config not found'), 'danger');
    navigation.goBack();
  }, [hasConfig, navigation, t]);
  return hasConfig;
}
