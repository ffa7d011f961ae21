import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isApiError } from '@/foundation/errors/ApiError';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { deliver } from '@/network/changes/deliver';
import { useApiFetch } from '@/network/rest/useApiFetch';
import { runAfterInteractions } from '@/platform/runAfterInteractions';

/** What the payment processor tells about the account to which it sends a member's dollars. */
export interface StripeAccount {
  requirements?: {
    /** Why it takes and sends no money; empty while all is well. */
    disabled_reason?: string | null;
  };
}

const ACCOUNT = 'api/v3/payments/stripe/connect/account';
const ONBOARDING = 'api/v3/payments/stripe/connect/onboarding';

/** Where the processor sends its visitor in the end. */
const RETURN_URL = `${APP_URI}wallet/cash/settings`;

const getRestriction = (account?: StripeAccount) =>
  account?.requirements?.disabled_reason || undefined;

const TOO_MANY_REQUESTS = 429;

/** A refusal says that there is none. A server that is busy, in trouble or out of reach has said nothing. */
const isNone = (failure: unknown) =>
  isApiError(failure) && failure.status < 500 && failure.status !== TOO_MANY_REQUESTS;

/** The member's account at the payment processor, and the ways to its pages. For an observer. */
export function useStripeConnect() {
  const { api, i18n, log } = serviceLocator;
  const navigation = useNavigation<AppNavigation>();
  const lookup = useApiFetch<StripeAccount>(ACCOUNT, {
    updateState: (account) => account,
    // Whoever closes the processor's page by hand may have answered all its questions.
    refreshOnFocus: true,
  });
  const [isBusy, setBusy] = useState(false);
  const { result: account, error } = lookup;
  const restrictedReason = getRestriction(account);

  const onRedirect = async () => {
    const now = await lookup.refresh().catch(() => undefined);
    // Many come back with questions left open.
    if (!now || getRestriction(now)) return;
    runAfterInteractions(() => showNotification(i18n.t('wallet.usd.setupSuccess'), 'success'));
  };

  const openPage = async () => {
    try {
      const { redirect_url: url } = await api.get<{ redirect_url?: string }>(ONBOARDING);
      if (!url) throw new Error('The server has sent no link');
      // Nobody is taken there from a screen that they have opened meanwhile.
      if (!navigation.isFocused()) return;
      navigation.navigate('WebView', { url, redirectUrl: RETURN_URL, onRedirect });
    } catch (failure) {
      if (isHandled(failure)) return;
      log.exception('[StripeConnect] onboarding', failure);
      showNotification('Something went wrong while connecting to stripe', 'danger');
    }
  };

  const create = async () => {
    try {
      await deliver<unknown>(
        () => api.post(ACCOUNT),
        () => findAccount(),
      );
    } catch (failure) {
      log.exception('[StripeConnect] creation', failure);
      return;
    }
    void lookup.refresh().catch(() => undefined);
    await openPage();
  };

  const whileBusy = (work: () => Promise<void>) => async () => {
    setBusy(true);
    await work();
    setBusy(false);
  };

  return {
    account,
    // Also before the look-up has begun.
    loading: lookup.loading || isBusy || (!account && !error),
    restricted: restrictedReason !== undefined,
    restrictedReason,
    /** Nobody knows whether there is an account. */
    unknown: !account && Boolean(error) && !isNone(error),
    lookUp: () => void lookup.fetch().catch(() => undefined),
    createAccount: useSingleTap(whileBusy(create)),
    openStripe: useSingleTap(whileBusy(openPage)),
  };
}

async function findAccount(): Promise<StripeAccount | undefined> {
  try {
    return await serviceLocator.api.get<StripeAccount>(ACCOUNT);
  } catch (failure) {
    if (isNone(failure)) return undefined;
    throw failure;
  }
}
