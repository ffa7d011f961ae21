import { observer } from 'mobx-react-lite';

import { getScreen } from '@/frame/navigation/screens';
import { TierManagement } from '../../tiers/TierManagement';
import type { ChannelTabsProps } from './ChannelTabs';

/** The memberships that the channel offers: to its owner for a change, to others for sale. */
export const MembershipsTab = observer(function MembershipsTab({
  store,
  navigation,
  route,
}: ChannelTabsProps) {
  const { channel, tiers } = store;
  const JoinMembership = getScreen('JoinMembership');
  if (channel?.isOwner()) return <TierManagement navigation={navigation} />;
  const sale = {
    navigation,
    // The menu of the channel offers more to who holds one.
    route: {
      ...route,
      params: { user: channel, tiers, onComplete: () => void store.loadTiers() },
    },
  };
  return <JoinMembership {...sale} />;
});
