/*
 * Draws a small box that tells whether a post belongs to a membership and whether the reader has
 * it unlocked: filled while locked, only outlined once open.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';

const styles = themedStyleSheet({
  box: [{ maxWidth: '45%', paddingHorizontal: 8, paddingVertical: 2, borderRadius: 3 }],
  locked: ['border', 'bcolorLink', 'bgLink'],
  unlocked: ['border', 'bcolorPrimaryBorder'],
  text: ['fontMedium', { fontSize: 12 }],
  lockedText: ['colorButtonText'],
  unlockedText: ['colorPrimaryText'],
});

/** Marks what is for the members of the network's own membership. */
export const LockNetworkTag = observer(function LockNetworkTag({
  entity,
}: {
  entity: ActivityModel;
}) {
  // Zero, null and undefined all count as no membership, and nothing is drawn.
  if (!entity.site_membership) return null;
  // A value that is missing counts as locked, since only a truthy one picks the open look.
  const isOpen = entity.site_membership_unlocked;
  return (
    <View style={[styles.box, isOpen ? styles.unlocked : styles.locked]}>
      <MText
        numberOfLines={1}
        style={[styles.text, isOpen ? styles.unlockedText : styles.lockedText]}
      >
        Membership
      </MText>
    </View>
  );
});
