import { serviceLocator } from '@/foundation/container/serviceLocator';
import { confirm } from '@/kit/sheets/Confirm';

import { ZuroAgreement, ZuroConditions } from './ZuroTerms';

/** Asks whether the post may be sold with the network's own membership. */
export function confirmZuroTerms(): Promise<boolean> {
  const { i18n } = serviceLocator;
  return confirm({
    title: i18n.t('composer.audienceSelector.zuro.title'),
    description: (
      <>
        <ZuroAgreement />
        <ZuroConditions />
      </>
    ),
    actionText: i18n.t('composer.audienceSelector.zuro.action'),
  });
}
