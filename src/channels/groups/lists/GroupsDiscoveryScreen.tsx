/*
 * Frames the list of groups with a title and a way back; what is listed and how it loads is left
 * to `GroupsList`.
 */
import { GroupsList } from '@/feeds/discovery/GroupsList';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';

/** Groups to join. */
export default function GroupsDiscoveryScreen() {
  return (
    <Screen onlyTopEdge safe>
      <ScreenHeader back title={serviceLocator.i18n.t('discovery.discoverGroups')} />
      <GroupsList />
    </Screen>
  );
}
