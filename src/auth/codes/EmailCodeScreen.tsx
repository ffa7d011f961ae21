import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CodeConfirmScreen } from './CodeConfirmScreen';
import { ResendLine } from './ResendLine';
import type { createEmailVerificationStore } from './use2FAEmailVerification';

interface EmailCodeScreenProps {
  store: ReturnType<typeof createEmailVerificationStore>;
  onVerify: () => Promise<unknown>;
  onBack?: () => void;
  /** Below the link for another mail. */
  children?: ReactNode;
}

/** Asks for the code that was mailed to the member. */
export const EmailCodeScreen = observer(function EmailCodeScreen({
  store,
  onVerify,
  onBack,
  children,
}: EmailCodeScreenProps) {
  const { i18n } = serviceLocator;
  return (
    <CodeConfirmScreen
      autoComplete="one-time-code"
      description={i18n.t('auth.2faEmailDescription', { TENANT })}
      detail={
        <>
          <ResendLine store={store.resender} />
          {children}
        </>
      }
      error={store.error ? i18n.t('auth.2faInvalid') : ''}
      isVerifying={store.inProgress}
      keyboardType="numeric"
      maxLength={6}
      onBack={onBack}
      onChangeText={store.setCode}
      onVerify={onVerify}
      placeholder={i18n.t('auth.authCode')}
      selectTextOnFocus
      title={i18n.t('onboarding.verifyEmailAddress')}
      value={store.code}
    />
  );
});
