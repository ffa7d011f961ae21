/*
 * Shows three discovery tabs under one header, with a banner on top for members without the plan.
 * The store holds the active tab: the tab bar reports a choice to it, the observed change renders
 * the screen again, and `renderTab` picks the matching list.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';

import { IS_IOS, IS_IPAD } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { OnboardingOverlay } from '@/frame/explainer/OnboardingOverlay';
import { Part } from '@/frame/navigation/parts';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { upgradeToZuro } from '@/frame/navigation/upgradeToZuro';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { TopbarTabbar } from '@/kit/topbar/TopbarTabbar';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';

import { ActionBanner } from '../lists/ActionBanner';
import { DiscoveryTagsList } from './DiscoveryTagsList';
import { DiscoveryTrendsList } from './DiscoveryTrendsList';
import type { DiscoveryTab, DiscoveryV2Store } from './DiscoveryV2Store';
import { useVelmsZuroV2Store } from './useDiscoveryV2Store';

/** What only members with the Zuro plan can read, and the way to the plan for all others. */
function ZuroDiscoveryScreen({ route: { params } }: RouteScreenProps<'ZuroDiscoveryScreen'>) {
  const { i18n } = serviceLocator;
  // Not the store that `useDiscoveryV2Store` gives, so the active tab and the tags here are
  // separate from the ones there.
  const store = useVelmsZuroV2Store();
  // While there is no user the banner shows too, because a missing `zuro` counts as not having the
  // plan.
  const user = useCurrentUser();
  // Read during render, which is how the observer learns to render again after a switch.
  const { activeTabId } = store;
  return (
    <Screen onlyTopEdge={IS_IOS} safe>
      <ScreenHeader back={params?.backEnable ?? true} title={i18n.t('zuroTabTitleDiscovery')} />
      {!user?.zuro && (
        <ActionBanner
          actionIdentifier="discovery:plus:upgrade"
          actionText="Upgrade"
          onAction={() => void upgradeToZuro()}
          text="Access exclusive Velms+ content"
          typography="B2"
        />
      )}
      <TopbarTabbar<DiscoveryTab>
        current={activeTabId}
        onChange={(id) => store.setTabId(id)}
        tabs={[
          { id: 'foryou', title: i18n.t('discovery.justForYou') },
          { id: 'your-tags', title: i18n.t('discovery.yourTags') },
          { id: 'trending-tags', title: i18n.t('discovery.trending') },
        ]}
      />
      {renderTab(activeTabId, store)}
      {!IS_IPAD && <Part name="CaptureFab" />}
      <OnboardingOverlay type="velms_zuro" />
    </Screen>
  );
}

/**
 * The wrapper is what makes the screen follow the store. The bare function would keep showing the
 * tab it first rendered.
 */
export default observer(ZuroDiscoveryScreen);

function renderTab(tab: DiscoveryTab, store: DiscoveryV2Store): ReactNode {
  switch (tab) {
    case 'foryou':
      return <DiscoveryTrendsList store={store} zuro />;
    case 'your-tags':
      // This tab and the next render the same component in the same place. The key makes React
      // mount a new list on a switch, so scroll position and local state do not carry over.
      return <DiscoveryTagsList key={tab} store={store} type="your" zuro />;
    case 'trending-tags':
      return <DiscoveryTagsList key={tab} store={store} type="trending" zuro />;
    default:
      // The type allows every tab of the store, but the bar above offers just three of them.
      return null;
  }
}
