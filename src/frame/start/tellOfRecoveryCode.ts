import { serviceLocator } from '@/foundation/container/serviceLocator';
import { whenAppIsOpen } from '../navigation/readiness';

/** Tells whoever has just signed in with a recovery code that their account has no second factor any more. */
export async function tellOfRecoveryCode(): Promise<void> {
  const { navigation, session } = serviceLocator;
  if (!session.recoveryCodeUsed) return;
  session.setRecoveryCodeUsed(false);
  await whenAppIsOpen();
  navigation.navigate('RecoveryCodeUsedScreen');
}
