/*
 * Spreads the shared settings of the member's groups into an offset list and narrows them by
 * membership level, so that endpoint, mapping and rows are the same as in the full list.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { OffsetList } from '@/kit/lists/OffsetList';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';

import { MANAGED_GROUPS, OWN_GROUPS } from './ownGroups';

/** All groups that the member manages. */
export default function GroupsManageScreen() {
  return (
    <Screen onlyTopEdge safe>
      <ScreenHeader back title={serviceLocator.i18n.t('groups.manage')} />
      <OffsetList {...OWN_GROUPS} offsetPagination params={MANAGED_GROUPS} />
    </Screen>
  );
}
