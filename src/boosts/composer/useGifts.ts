import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { showNotification } from '@/foundation/toasts/showNotification';
import { GiftCardProductIdEnum, useFetchPaymentMethodsQuery } from '@/network/graphql/generated';
import { useTranslation } from '../useTranslation';

/** The gift credits that can pay for boosts, in dollars. They may be claimed or spent elsewhere meanwhile. */
export function useGifts() {
  const t = useTranslation();
  const navigation = useNavigation();
  const { data, isError } = useFetchPaymentMethodsQuery(
    { giftCardProductId: GiftCardProductIdEnum.Boost },
    { staleTime: 1000, refetchInterval: useIsFocused() && 2500 },
  );
  useEffect(() => {
    // The step below has heard of it as well.
    if (!isError || !navigation.isFocused()) return;
    showNotification(t('Gifts could not be retrieved. Please try again.'), 'info');
  }, [isError, navigation, t]);
  const [method] = data?.paymentMethods ?? [];
  return { creditPaymentMethod: method?.id, balance: method?.balance ?? undefined };
}
