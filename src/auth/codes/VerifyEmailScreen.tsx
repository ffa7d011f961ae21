import type { RouteScreenProps } from '@/frame/navigation/routes';
import { EmailCodeScreen } from './EmailCodeScreen';
import { use2FAEmailVerification } from './use2FAEmailVerification';

/** Confirms the e-mail address of a member who uses the app already. */
export default function VerifyEmailScreen({ navigation }: RouteScreenProps<'VerifyEmail'>) {
  const store = use2FAEmailVerification();
  const verify = async () => {
    if (await store.submit()) navigation.goBack();
  };
  return <EmailCodeScreen onBack={() => navigation.goBack()} onVerify={verify} store={store} />;
}
