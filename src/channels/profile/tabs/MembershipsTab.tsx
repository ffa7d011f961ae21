import { observer } from 'mobx-react-lite';

import { getScreen } from '@/frame/navigation/screens';
import { TierManagement } from '../../tiers/TierManagement';
import type { ChannelTabsProps } from './ChannelTabs';

/** The memberships that the channel offers: to its owner for a change, to others for sale. */
export const MembershipsTab = observer(function MembershipsTab({
  store: { channel, tiers },
  navigation,
  route,
}: ChannelTabsProps) {
  const JoinMembership = getScreen('JoinMembership');
  if (channel?.isOwner()) return <TierManagement navigation={navigation} />;
  const sale = { navigation, route: { ...route, params: { user: channel, tiers } } };
  return <JoinMembership {...sale} />;
});
