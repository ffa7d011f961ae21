import { observer } from 'mobx-react-lite';

import { IconDot } from '@/frame/navigation/tabs/dots';

import { useDiscoveryV2Store } from './useDiscoveryV2Store';

/** Says that the member has not looked around for a day. */
export default observer(function DiscoveryBadge() {
  return useDiscoveryV2Store().badgeVisible && <IconDot />;
});
