import { serviceLocator } from '@/foundation/container/serviceLocator';
import { B1 } from '@/kit/typography/texts';
import { EmailCodeScreen } from './EmailCodeScreen';
import { use2FAEmailVerification } from './use2FAEmailVerification';

/** Stands before the app of a new member, and gives way to it once the address is confirmed. */
export default function InitialEmailVerificationScreen() {
  const { navigation } = serviceLocator;
  const store = use2FAEmailVerification();
  const changeEmail = () =>
    navigation.push('ChangeEmail', { onSubmit: () => void store.resender.resend() });
  return (
    <EmailCodeScreen onVerify={store.submit} store={store}>
      <B1 color="link" horizontal="L" onPress={changeEmail}>
        Change email
      </B1>
    </EmailCodeScreen>
  );
}
