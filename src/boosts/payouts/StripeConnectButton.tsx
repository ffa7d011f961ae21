/*
 * Shows one button whose text and action follow from what useStripeConnect knows: open the
 * processor's page, look the account up again, or create one. A restriction on the account adds an
 * explanation above the button, and a look-up without a clear answer adds an error message. The
 * component keeps no state; the hook does the requests, the navigation and the toasts.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { Column, type ColumnProps } from '@/kit/layout/Column';
import type { SpacingProps } from '@/kit/layout/getSpacingStylesNext';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { B1 } from '@/kit/typography/texts';
import { useStripeConnect } from './useStripeConnect';

/** What the processor's reasons are called among the texts. */
const REASONS = {
  platform_paused: 'platform_paused',
  'requirements.past_due': 'past_due',
  'requirements.pending_verification': 'pending_verification',
  under_review: 'under_review',
} as const;

/**
 * Own keys only: with the in operator "constructor" would pass, and REASONS would then yield a
 * function instead of a part of a text key.
 */
const isKnown = (reason: string): reason is keyof typeof REASONS => Object.hasOwn(REASONS, reason);

type StripeConnectButtonProps = SpacingProps & Pick<ColumnProps, 'background'>;

/** The way to the page where a member says to which bank their dollars go. */
export const StripeConnectButton = observer(function StripeConnectButton(
  columnProps: StripeConnectButtonProps,
) {
  const { i18n } = serviceLocator;
  const stripe = useStripeConnect();
  const { account, loading, restrictedReason } = stripe;
  // Without an account the spinner takes the place of the button, during creation too. Once there
  // is an account, a refresh leaves the button in place and spins inside it.
  if (!account && loading) return <ActivityIndicator />;

  // For example, "requirements.past_due" becomes "past_due", a reason missing from REASONS becomes
  // "other", and no restriction stays undefined, which hides the explanation.
  const reason =
    restrictedReason && (isKnown(restrictedReason) ? REASONS[restrictedReason] : 'other');
  // The order matters: unknown is asked before creation is offered, so a failed look-up never
  // invites a member to create an account that they may already have.
  const button = account
    ? {
        text: i18n.t(reason ? 'wallet.usd.complete' : 'wallet.usd.update'),
        onPress: stripe.openStripe,
      }
    : stripe.unknown
      ? { text: i18n.t('tryAgain'), onPress: stripe.lookUp }
      : { text: i18n.t('wallet.usd.createAccount'), onPress: stripe.createAccount };
  return (
    <Column horizontal="L" spacingType="padding" {...columnProps}>
      {reason && (
        <>
          <B1 color="danger">{i18n.t(`wallet.usd.restrictedReasons.${reason}.title`)}</B1>
          <B1 bottom="L" color="secondary">
            {i18n.t(`wallet.usd.restrictedReasons.${reason}.description`)}
          </B1>
        </>
      )}
      {stripe.unknown && (
        <B1 align="center" bottom="L" color="secondary">
          {i18n.t('errorMessage')}
        </B1>
      )}
      <LegacyButton {...button} action loading={loading} testID="StripeConnectButton" />
    </Column>
  );
});
