/*
 * Shows which paywall the post has and leads to the screens that set one. Only the first row
 * changes the store, by clearing the threshold; the others navigate to a screen with its own save
 * button. The marks are all derived from the support tier in the store.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Icon } from '@/kit/icons/Icon';
import { Row } from '@/kit/layout/Row';
import { MenuItem } from '@/kit/menus/MenuItem';
import { MenuSubtitle } from '@/kit/menus/MenuSubtitle';
import { B1 } from '@/kit/typography/texts';

import { useComposeContext } from '../store/ComposeContext';
import { getZuroTier } from '../store/getZuroTier';
import { PosterScreen } from './PosterScreen';
import type { PosterNavigation } from './posterRoutes';

/** What it takes to see the post. */
export const MonetizeSelector = observer(function MonetizeSelector() {
  const { i18n } = serviceLocator;
  const navigation = useNavigation<PosterNavigation>();
  const store = useComposeContext();
  const tier = store?.wire_threshold.support_tier;
  // Without this urn the row that compares with it is not drawn, and the memberships row below
  // takes over the top border.
  const zuroTier = getZuroTier();
  // No tier checks the first row. A tier whose urn equals zuroTier checks the second, and any
  // other public tier checks the memberships. A tier that is neither public nor zuroTier checks
  // none of them.
  return (
    <PosterScreen title={i18n.t('monetize.title')}>
      <B1 color="secondary" horizontal="L" vertical="M">
        {i18n.t('capture.paywallDescription')}
      </B1>
      <MenuItem
        icon={tier ? 'chevron-right' : 'check'}
        onPress={() => store?.clearWireThreshold()}
        title={i18n.t('monetize.none')}
      />
      <MenuSubtitle>{i18n.t('monetize.options')}</MenuSubtitle>
      {zuroTier && (
        <MenuItem
          icon={<WayOn isChosen={tier?.urn === zuroTier} />}
          onPress={() => navigation.navigate('ZuroMonetize')}
          title={i18n.t('monetize.zuro')}
        />
      )}
      {!IS_IOS && (
        <MenuItem
          icon={<WayOn isChosen={Boolean(tier?.public && tier.urn !== zuroTier)} />}
          noBorderTop={Boolean(zuroTier)}
          onPress={() => navigation.navigate('MembershipMonetize')}
          title={i18n.t('monetize.memberships')}
        />
      )}
    </PosterScreen>
  );
});

/**
 * The chevron stays beside the check, since a chosen row still opens its screen.
 */
const WayOn = ({ isChosen }: { isChosen: boolean }) => (
  <Row>
    {isChosen && <Icon name="check" />}
    <Icon name="chevron-right" />
  </Row>
);
