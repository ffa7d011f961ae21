import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { BOOSTS_ENABLED, SUPERVELM_ENABLED, WIRE_ENABLED } from '@/foundation/config/constants';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { BaseModel } from '@/models/entities/BaseModel';

import { BoostAction } from './BoostAction';
import { CommentsAction, type CommentsActionProps } from './CommentsAction';
import { canPassOn } from './pushRevelmActionSheet';
import { RevelmAction } from './RevelmAction';
import { SupervelmAction } from './SupervelmAction';
import { ThumbAction } from './ThumbAction';
import { WireAction } from './WireAction';

const styles = themedStyleSheet({
  bar: ['borderTopHair', 'bcolorPrimaryBorder', { flexDirection: 'row', minHeight: 64 }],
});

export interface ActionsProps extends Pick<CommentsActionProps, 'onPressComment'> {
  entity?: ActivityModel;
  hideCount?: boolean;
  hideTabs?: boolean;
}

/** The row of buttons under a post. */
export const Actions = observer(function Actions({
  entity,
  onPressComment,
  hideCount,
  hideTabs,
}: ActionsProps) {
  if (hideTabs || !entity) return null;
  const isOwner = entity.isOwner();
  const isScheduled = BaseModel.isScheduled(Number(entity.time_created) * 1000);
  return (
    <View style={styles.bar}>
      <ThumbAction entity={entity} hideCount={hideCount} />
      <ThumbAction direction="down" entity={entity} hideCount={hideCount} />
      <CommentsAction entity={entity} hideCount={hideCount} onPressComment={onPressComment} />
      {canPassOn() && <RevelmAction entity={entity} hideCount={hideCount} />}
      {!isOwner && WIRE_ENABLED && <WireAction owner={entity.ownerObj} />}
      {isOwner && !isScheduled && BOOSTS_ENABLED && <BoostAction entity={entity} />}
      {!isOwner && SUPERVELM_ENABLED && <SupervelmAction entity={entity} />}
    </View>
  );
});
