import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { confirm } from '@/kit/sheets/Confirm';
import { B1 } from '@/kit/typography/texts';

import { ZuroTermsLink } from './ZuroTermsLink';

/** Asks whether the post may be sold with the network's own membership. */
export function confirmZuroTerms(): Promise<boolean> {
  const { i18n } = serviceLocator;
  const link = <ZuroTermsLink>{i18n.t('monetize.terms.linkTitle', { TENANT })}</ZuroTermsLink>;
  return confirm({
    title: i18n.t('composer.audienceSelector.zuro.title'),
    description: (
      <>
        <B1 bottom="M">{i18n.to('monetize.terms.title', {}, { 'terms-link': link })}</B1>
        <B1 bottom="S">{`• ${i18n.t('monetize.terms.originalContent')}`}</B1>
        <B1 bottom="M">{`• ${i18n.t('monetize.terms.exclusive')}`}</B1>
        <B1>{i18n.t('monetize.terms.violations')}</B1>
      </>
    ),
    actionText: i18n.t('composer.audienceSelector.zuro.action'),
  });
}
