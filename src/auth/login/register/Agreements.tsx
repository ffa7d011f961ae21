/*
 * Draws the checkboxes of the registration form with links to the pages they speak of. It keeps no
 * state: the ticks are read from the register store and a press calls the store's toggles, after
 * which the observer draws again. The promotions box is left out in a tenant's app.
 */
import { observer } from 'mobx-react-lite';

import { APP_URI, IS_TENANT, TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CheckBox } from '@/kit/controls/CheckBox';
import { Column } from '@/kit/layout/Column';
import { B1 } from '@/kit/typography/texts';
import { InlineLink } from '../../InlineLink';
import type { createRegisterStore } from './createRegisterStore';

/**
 * The keys serve twice, for the path here and for the translation `auth.<key>` in linkTo, so they
 * must match the translations. The paths have no leading slash and are appended directly to
 * APP_URI, which has to end with one.
 */
const PAGES = IS_TENANT
  ? {
      content: 'pages/community-guidelines',
      privacyPolicy: 'pages/privacy-policy',
      termsAndConditions: 'pages/terms-of-service',
    }
  : { content: 'p/content-policy', privacyPolicy: 'p/privacy', termsAndConditions: 'p/terms' };

/** What a new member has to accept, and may want to have. */
export const Agreements = observer(function Agreements({
  store,
}: {
  store: ReturnType<typeof createRegisterStore>;
}) {
  const { i18n } = serviceLocator;
  // The service that opens the page is resolved at the press, not while drawing.
  const linkTo = (page: keyof typeof PAGES) => (
    <InlineLink onPress={() => serviceLocator.resolve('openURL').open(APP_URI + PAGES[page])}>
      {i18n.t(`auth.${page}`)}
    </InlineLink>
  );
  const promotions = i18n.t('auth.promotions', { TENANT });

  // The titles are built from text and links, so the accessibility labels repeat the sentence as
  // one string for screen readers.
  return (
    <Column space="L">
      <CheckBox
        accessibilityLabel={`${i18n.t('auth.accept')} ${i18n.t('auth.content')} ${i18n.t('and')} ${i18n.t('auth.privacyPolicy')}`}
        checked={store.policiesAccepted}
        onPress={store.togglePolicies}
        testID="checkboxPolicies"
        title={
          <B1>
            {i18n.t('auth.accept')} {linkTo('content')} {i18n.t('and')} {linkTo('privacyPolicy')}
          </B1>
        }
      />
      <CheckBox
        accessibilityLabel={`${i18n.t('auth.accept')} ${i18n.t('auth.termsAndConditions')}`}
        checked={store.termsAccepted}
        onPress={store.toggleTerms}
        testID="checkboxTerms"
        title={
          <B1>
            {i18n.t('auth.accept')} {linkTo('termsAndConditions')}
          </B1>
        }
      />
      {!IS_TENANT && (
        <CheckBox
          accessibilityLabel={promotions}
          checked={store.exclusivePromotions}
          onPress={store.togglePromotions}
          title={<B1>{promotions}</B1>}
        />
      )}
    </Column>
  );
});
