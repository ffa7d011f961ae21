import { BaseNotice } from '@/feeds/notices/BaseNotice';
import { serviceLocator } from '@/foundation/container/serviceLocator';

/** For a member who is in no group yet. */
export const GroupsEmpty = () => (
  <BaseNotice
    borderless
    btnText="Discover"
    description="Don't miss out on the discourse. Discover your community"
    dismissable={false}
    iconName="group"
    onPress={() => serviceLocator.navigation.navigate('GroupsDiscovery')}
    title="You are not in any groups at the moment"
  />
);
