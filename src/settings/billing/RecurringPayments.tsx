/*
 * Lists the monthly payments from a query, each with a button to cancel it. Cancelling puts a
 * spinner in place of the list, delivers the request and then fetches the list again. That fresh
 * list, and not the request alone, decides whether a failure is worth telling.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useService } from '@/foundation/container/useService';
import { isAbort } from '@/foundation/errors/isAbort';
import { isUserError } from '@/foundation/errors/UserError';
import { showNotification } from '@/foundation/toasts/showNotification';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { MenuItem } from '@/kit/menus/MenuItem';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B1, H3 } from '@/kit/typography/texts';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import type { RecurringPayment } from '@/models/services/PaymentService';
import { deliver } from '@/network/changes/deliver';
import { describePayment } from './describePayment';

/** What the member pays to other channels every month, to be cancelled. */
export default function RecurringPayments() {
  const { i18n, log } = serviceLocator;
  const service = useService('payment');
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ['recurringPayments'],
    queryFn: () => service.subscriptions(),
  });
  // Covers the time of the cancelling request itself, during which the query is not fetching.
  const [isCancelling, setCancelling] = useState(false);

  const cancel = useSingleTap(async ({ id }: RecurringPayment) => {
    setCancelling(true);
    // Kept instead of shown at once, since only the list fetched afterwards tells whether it still
    // matters.
    let failure: unknown;
    try {
      // Both functions give true for a payment that is over. The second looks for the id in a
      // fresh list and gives undefined while it is still there.
      await deliver<unknown>(
        async () => {
          await service.cancelSubscriptions(id);
          return true;
        },
        async () =>
          (await service.subscriptions()).some((payment) => payment.id === id) ? undefined : true,
      );
    } catch (refusal) {
      if (isAbort(refusal)) return;
      log.exception('[RecurringPayments]', refusal);
      failure = refusal;
    }
    // Whatever came of it, the member sees what is paid from now on.
    const { data: now } = await refetch();
    // What was cancelled on another device cannot be cancelled here, and is over all the same.
    const isOver = now && !now.some((payment) => payment.id === id);
    // A refusal for a payment that is gone from the list stays silent, and so does a user error.
    // If no list came, `isOver` is undefined and the failure is told.
    if (failure && !isOver && !isUserError(failure)) {
      showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'danger');
    }
    setCancelling(false);
  });

  // `isFetching` is also true when a list is fetched again, so no old row can be tapped meanwhile.
  if (isCancelling || isFetching) {
    return (
      <Screen>
        <CenteredLoading />
      </Screen>
    );
  }
  // An error wins even if an older list is still held. Past this point `data` is certain to be
  // there.
  if (isError || !data) {
    return (
      <Screen>
        <ErrorLoading message={i18n.t('cantLoad')} tryAgain={refetch} />
      </Screen>
    );
  }
  if (data.length === 0) {
    return (
      <Screen>
        <H3 align="center" color="secondary" horizontal="L" top="XXXL">
          {i18n.t('settings.subscriptionListEmpty')}
        </H3>
      </Screen>
    );
  }
  return (
    <Screen edges={['bottom']} safe scroll>
      <B1 color="secondary" horizontal="L" vertical="L">
        {i18n.t('settings.recurringPaymentsDescription')}
      </B1>
      {data.map((payment, index) => {
        // Also part of the button's label, so that a screen reader tells which payment would be
        // cancelled.
        const title = describePayment(payment);
        return (
          <MenuItem
            key={payment.guid}
            icon={
              <LegacyButton
                accessibilityLabel={`${i18n.t('cancel')}: ${title}`}
                onPress={() => cancel(payment)}
                small
                text={i18n.t('cancel')}
              />
            }
            isRightIconButton
            multiLine
            noBorderTop={index > 0}
            title={title}
          />
        );
      })}
    </Screen>
  );
}
