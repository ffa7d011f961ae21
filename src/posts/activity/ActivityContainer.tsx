import type { ReactNode } from 'react';
import { View } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { SupervelmBorderView } from './SupervelmBorderView';

const styles = themedStyleSheet({
  frame: ['marginHorizontal4x', 'marginVertical3x', { borderRadius: 12 }],
  // The rounded corners cut the content here, where they cut no shadow.
  content: ['border', 'bcolorPrimaryBorder', { borderRadius: 12, overflow: 'hidden' }],
  shadow: [{ boxShadow: '0 1px 5px rgba(0, 0, 0, 0.12)' }],
});

export interface ActivityContainerProps {
  /** The post that quotes. */
  entity: ActivityModel;
  /** The quoted post. */
  children: ReactNode;
}

/** The frame around a quoted post. */
export function ActivityContainer({ entity, children }: ActivityContainerProps) {
  if (entity.supervelm?.is_reply) return <SupervelmBorderView>{children}</SupervelmBorderView>;
  return (
    <View style={[styles.frame, styles.shadow]}>
      <View style={styles.content}>{children}</View>
    </View>
  );
}
