import { serviceLocator } from '@/foundation/container/serviceLocator';
import { OffsetList } from '@/kit/lists/OffsetList';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';

import { MANAGED_GROUPS } from './managedGroups';
import { renderGroup } from './renderGroup';

/** All groups that the member manages. */
export default function GroupsManageScreen() {
  return (
    <Screen onlyTopEdge safe>
      <ScreenHeader back title={serviceLocator.i18n.t('groups.manage')} />
      <OffsetList
        endpointData="groups"
        fetchEndpoint="api/v1/groups/member"
        offsetPagination
        params={MANAGED_GROUPS}
        renderItem={renderGroup}
      />
    </Screen>
  );
}
