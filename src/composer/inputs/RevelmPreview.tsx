import { View } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { Activity } from '@/posts/activity/Activity';

const styles = themedStyleSheet({
  frame: [
    'marginVertical3x',
    'border',
    'bcolorPrimaryBorder',
    { borderRadius: 12, overflow: 'hidden' },
  ],
});

/** The post that is quoted, as it will stand in the new one. From here it leads nowhere. */
export const RevelmPreview = ({ entity }: { entity: ActivityModel }) => (
  <View style={styles.frame}>
    <Activity entity={entity} hideTabs isRevelmed />
  </View>
);
