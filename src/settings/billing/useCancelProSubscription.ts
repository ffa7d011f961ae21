/*
 * Loads the text for the end of the Pro plan and offers a cancel action for the screen. The action
 * asks first, sends the cancellation through deliver, brings the signed-in user's Pro mark up to
 * date and then closes the screen. A failed cancellation leaves the screen open, so the member can
 * try again.
 */
import { useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useService } from '@/foundation/container/useService';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { confirm } from '@/kit/sheets/Confirm';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import type { SubscriptionProService } from '@/models/services/SubscriptionProService';
import { deliver } from '@/network/changes/deliver';

/** Until when the member has the Pro plan, and how to end it. */
export function useCancelProSubscription() {
  const { i18n, log } = serviceLocator;
  const service = useService('subscriptionPro');
  const close = useCloseOnce();
  const [expiryString, setExpiryString] = useState('');
  useEffect(() => {
    // The text stays empty until the answer comes, and also if it fails, which is only logged.
    service
      .expiryString()
      .then(setExpiryString, (failure) => log.exception('[CancelPro]', failure));
  }, [service, log]);

  const cancel = useSingleTap(async () => {
    const isSure = await confirm({
      title: 'Confirm Cancellation',
      actionText: 'Yes, I’m sure',
      description: 'Are you sure you want to cancel your Pro subscription?',
    });
    if (!isSure) return;
    try {
      // The second function tells whether the cancellation took hold: true if no subscription is
      // left, undefined if there still is one.
      await deliver(
        () => service.disable(),
        async () => {
          await service.isActive();
          return (await service.hasSubscription()) ? undefined : true;
        },
      );
      // This catches its own errors, so the screen closes after a cancellation even if the status
      // cannot be read.
      await updatePlan(service);
      close();
    } catch (failure) {
      if (isHandled(failure)) return;
      log.exception('[CancelPro]', failure);
      showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'danger');
    }
  });
  return { expiryString, cancel };
}

/** What is paid for stays the member's until it ends. */
async function updatePlan(service: SubscriptionProService): Promise<void> {
  const { log, session } = serviceLocator;
  const member = session.getUser();
  try {
    // It toggles, so it may only run when the two differ. While paid time is left both are true
    // and nothing changes.
    if ((await service.isActive()) !== member.pro) member.togglePro();
  } catch (failure) {
    // It is cancelled all the same, and the next look at the member tells.
    log.exception('[CancelPro] status', failure);
  }
}
