import { observer } from 'mobx-react-lite';

import { InitialOnboardingButton } from '@/auth/onboarding/progress/InitialOnboardingButton';
import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { TopbarTabbar, type TopbarTab } from '@/kit/topbar/TopbarTabbar';

import type { DiscoveryTab } from './DiscoveryV2Store';
import { useDiscoveryV2Store } from './useDiscoveryV2Store';

const styles = themedStyleSheet({ header: ['bgPrimaryBackground'] });

/** Each list has a header of its own, but to the member they are one. */
const offset = { current: 0 };

/** Above what each tab lists, and sliding away with it: the way to the other tabs. */
export const DiscoveryHeader = observer(function DiscoveryHeader() {
  const store = useDiscoveryV2Store();
  return (
    <Column containerStyle={styles.header}>
      {!IS_TENANT && <InitialOnboardingButton />}
      <TopbarTabbar
        current={store.activeTabId}
        offset={offset}
        onChange={(id) => store.setTabId(id)}
        tabs={getTabs()}
      />
    </Column>
  );
});

function getTabs(): TopbarTab<DiscoveryTab>[] {
  const { i18n } = serviceLocator;
  return [
    ...(IS_TENANT ? [{ id: 'latest', title: i18n.t('discovery.latest') } as const] : []),
    { id: 'top', title: i18n.t('discovery.topV2') },
    { id: 'trending-tags', title: i18n.t('discovery.trendingV2') },
    { id: 'channels', title: 'Channels' },
    { id: 'groups', title: 'Groups' },
  ];
}
