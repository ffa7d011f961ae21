import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { findScreen } from '@/frame/navigation/screens';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { Actions } from '../actions/Actions';
import { Pending } from '../overlays/Pending';
import { Scheduled } from '../overlays/Scheduled';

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
  if (showOnlyContent) return null;
  const openComments = () => serviceLocator.navigation.push('Activity', { entity });
  return (
    <>
      {!hideActions && (
        <Actions
          entity={entity}
          hideTabs={hideTabs}
          onPressComment={findScreen('ActivityScreen') && openComments}
        />
      )}
      {entity.isOwner() && (
        <Scheduled isScheduled={entity.isScheduled()} time_created={entity.time_created} />
      )}
      <Pending isPending={entity.isPending()} />
    </>
  );
});
