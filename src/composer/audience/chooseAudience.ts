import { serviceLocator } from '@/foundation/container/serviceLocator';
import { upgradeToZuro } from '@/frame/navigation/upgradeToZuro';

import type { Audience } from '../store/Audience';
import type { ComposeStore } from '../store/createComposeStore';
import { getZuroTier } from '../store/getZuroTier';
import { refuse } from '../store/refuse';
import { confirmZuroTerms } from './confirmZuroTerms';

/** Gives the post its audience, unless the member does not accept what that takes. */
export async function chooseAudience(store: ComposeStore, audience: Audience): Promise<void> {
  if (audience.type === 'zuro') {
    const { i18n, session } = serviceLocator;
    // The post would be open to everybody.
    if (!getZuroTier()) return refuse(i18n.t('errorMessage'));
    if (!session.getUser().zuro) await upgradeToZuro();
    if (!(await confirmZuroTerms())) return;
  }
  store.setAudience(audience);
}
