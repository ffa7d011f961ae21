import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { B1 } from '@/kit/typography/texts';
import { InlineLink } from '../InlineLink';
import { CodeConfirmScreen } from './CodeConfirmScreen';
import { CODE_LENGTH, createConfirmationStore } from './createConfirmationStore';
import { ResendLine } from './ResendLine';

const DESCRIPTIONS = {
  email: 'auth.2faEmailDescription',
  totp: 'auth.2faAppDescription',
  sms: 'auth.2faSmsDescription',
} as const;

/** Asks for the code that the server wants before it goes on with a request. */
export default observer(function TwoFactorConfirmationScreen({
  route,
}: RouteScreenProps<'TwoFactorConfirmation'>) {
  const { i18n } = serviceLocator;
  const { mfaType, showRecovery, title } = route.params;
  const close = useCloseOnce();
  const [store] = useState(() => createConfirmationStore(route.params, close));
  useEffect(() => store.giveUp, [store]);

  const kindOfCode = store.recovery
    ? ({ placeholder: i18n.t('auth.recoveryCode') } as const)
    : ({
        autoComplete: 'one-time-code',
        keyboardType: 'numeric',
        maxLength: CODE_LENGTH,
        placeholder: i18n.t('auth.authCode'),
      } as const);

  return (
    <CodeConfirmScreen
      {...kindOfCode}
      description={i18n.t(DESCRIPTIONS[mfaType], { TENANT })}
      detail={
        mfaType === 'email' ? (
          <ResendLine store={store.resender} />
        ) : mfaType === 'totp' && showRecovery ? (
          <B1 color="secondary" horizontal="L" vertical="XL">
            {i18n.t('auth.recoveryDesc')}{' '}
            <InlineLink onPress={store.toggleRecovery}>
              {i18n.t(store.recovery ? 'auth.authCode' : 'auth.recoveryCode')}
            </InlineLink>
          </B1>
        ) : null
      }
      error={store.error ? i18n.t('auth.2faInvalid') : ''}
      onBack={store.cancel}
      onChangeText={store.setCode}
      onVerify={store.submit}
      selectTextOnFocus
      title={
        title || i18n.t(mfaType === 'email' ? 'onboarding.verifyEmailAddress' : 'auth.2faRequired')
      }
      value={store.code}
    />
  );
});
