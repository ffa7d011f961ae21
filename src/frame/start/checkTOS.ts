import { serviceLocator } from '@/foundation/container/serviceLocator';
import { whenAppIsOpen } from '../navigation/readiness';

/** Asks the member to accept the terms if they have changed since the last time. */
export async function checkTOS(): Promise<void> {
  if (!hasNewTerms()) return;
  await whenAppIsOpen();
  // The device may not have heard yet that they were accepted, here or elsewhere.
  await serviceLocator.session.loadUser();
  if (hasNewTerms()) serviceLocator.navigation.navigate('TosScreen');
}

/** Members whose acceptance was never recorded are not asked. */
function hasNewTerms(): boolean {
  const { config, session } = serviceLocator;
  if (!session.userLoggedIn || session.switchingAccount) return false;
  const changed = config.getSettings()?.last_accepted_tos;
  const accepted = session.getUser().last_accepted_tos;
  return Boolean(changed && accepted && accepted < changed);
}
