import { APP_URI, TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Link } from '@/kit/text/Link';
import { B1 } from '@/kit/typography/texts';

/** What a member says who sells a post with the network's own membership. */
export function ZuroAgreement() {
  const { i18n } = serviceLocator;
  const link = (
    <Link url={`${APP_URI}p/monetization-terms`}>
      {i18n.t('monetize.terms.linkTitle', { TENANT })}
    </Link>
  );
  return <B1>{i18n.to('monetize.terms.title', {}, { 'terms-link': link })}</B1>;
}

/** What that means for the post. */
export function ZuroConditions() {
  const { i18n } = serviceLocator;
  return (
    <>
      <B1 vertical="S">{`• ${i18n.t('monetize.terms.originalContent')}`}</B1>
      <B1 bottom="M">{`• ${i18n.t('monetize.terms.exclusive')}`}</B1>
      <B1>{i18n.t('monetize.terms.violations')}</B1>
    </>
  );
}
