/*
 * Lays out the buttons under a post and decides which of them this viewer gets. The votes and the
 * comments button are handed the post in either case, while the others hang on who owns it, on the
 * feature constants and on permissions. As long as a post is shown, the row also follows changes
 * made to it elsewhere.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';

import { BOOSTS_ENABLED, SUPERVELM_ENABLED, WIRE_ENABLED } from '@/foundation/config/constants';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { BaseModel } from '@/models/entities/BaseModel';
import { followChanges } from '@/models/entities/viewerChanges';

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
  // Hidden tabs count as having no post, so nothing is followed and nothing is drawn.
  const post = hideTabs ? undefined : entity;
  // The viewer may vote for it where another list shows it.
  useEffect(() => post && followChanges(post), [post]);
  // Stands after the hook, because React needs the same hooks in the same order at each render.
  if (!post) return null;
  const isOwner = post.isOwner();
  // Undefined for the viewer's own post, which keeps the tip and the paid offer out of its row.
  const payee = isOwner ? undefined : post.getOwner();
  // From seconds to milliseconds: 1700000000 becomes 1700000000000.
  const isScheduled = BaseModel.isScheduled(Number(post.time_created) * 1000);
  return (
    <View style={styles.bar}>
      <ThumbAction entity={post} hideCount={hideCount} />
      <ThumbAction direction="down" entity={post} hideCount={hideCount} />
      <CommentsAction entity={post} hideCount={hideCount} onPressComment={onPressComment} />
      {canPassOn() && <RevelmAction entity={post} hideCount={hideCount} />}
      {payee && WIRE_ENABLED && <WireAction owner={payee} />}
      {isOwner && !isScheduled && BOOSTS_ENABLED && <BoostAction entity={post} />}
      {payee && SUPERVELM_ENABLED && <SupervelmAction entity={post} />}
    </View>
  );
});
