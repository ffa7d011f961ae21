import { observer } from 'mobx-react-lite';

import { IS_TENANT } from '@/foundation/config/constants';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { Actions } from '../actions/Actions';
import { Pending } from '../overlays/Pending';
import { Scheduled } from '../overlays/Scheduled';
import { ActivityMembershipJoinButton } from './ActivityMembershipJoinButton';
import { useComments } from './useComments';

export interface BottomContentProps {
  entity: ActivityModel;
  showOnlyContent?: boolean;
  /** No buttons. The states of the post show all the same. */
  hideActions?: boolean;
  hideTabs?: boolean;
}

/** What stands under a post: what can be done with it, and what it waits for. */
export const BottomContent = observer(function BottomContent({
  entity,
  showOnlyContent,
  hideActions,
  hideTabs,
}: BottomContentProps) {
  const openComments = useComments(entity);
  if (showOnlyContent) return null;
  return (
    <>
      {IS_TENANT && !!entity.site_membership && (
        <ActivityMembershipJoinButton activityGuid={entity.guid} title="MEMBERS-ONLY" />
      )}
      {!hideActions && (
        <Actions entity={entity} hideTabs={hideTabs} onPressComment={openComments} />
      )}
      {entity.isOwner() && (
        <Scheduled isScheduled={entity.isScheduled()} time_created={entity.time_created} />
      )}
      <Pending isPending={entity.isPending()} />
    </>
  );
});
