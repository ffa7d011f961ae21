import { View } from 'react-native';

import { BlogCard } from '@/channels/blogs/BlogCard';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { BlogModel } from '@/models/entities/BlogModel';
import { Activity } from '@/posts/activity/Activity';

const styles = themedStyleSheet({
  frame: [
    'marginVertical3x',
    'border',
    'bcolorPrimaryBorder',
    { borderRadius: 12, overflow: 'hidden' },
  ],
});

/** The post or blog that is quoted, as it will stand in the new post. From here it leads nowhere. */
export const RevelmPreview = ({ entity }: { entity: ActivityModel }) => (
  <View style={styles.frame}>
    {entity.subtype === 'blog' ? (
      <BlogCard entity={entity as BlogModel} hideTabs />
    ) : (
      <Activity entity={entity} hideTabs isRevelmed />
    )}
  </View>
);
