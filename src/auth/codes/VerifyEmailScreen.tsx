import { useCloseOnce } from '@/frame/navigation/useCloseOnce';

import { EmailCodeScreen } from './EmailCodeScreen';
import { use2FAEmailVerification } from './use2FAEmailVerification';

/** Confirms the e-mail address of a member who uses the app already. */
export default function VerifyEmailScreen() {
  const close = useCloseOnce();
  const store = use2FAEmailVerification();
  const verify = async () => {
    if (await store.submit()) close();
  };
  return <EmailCodeScreen onBack={close} onVerify={verify} store={store} />;
}
