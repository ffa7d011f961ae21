/*
 * Picks the view for one row of a blog feed by the class of its item: an injected item draws
 * itself, a blog becomes a card and an activity a post.
 */
import type { AppNavigation } from '@/frame/navigation/routes';
import { withErrorBoundary } from '@/kit/errors/withErrorBoundary';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { BlogModel } from '@/models/entities/BlogModel';
import type { FeedRow } from '@/models/feeds/feedRows';
import { InjectItem } from '@/models/feeds/InjectItem';
import { Activity } from '@/posts/activity/Activity';
import { BlogCard } from './BlogCard';

interface BlogRowProps {
  item: FeedRow;
  index: number;
  navigation: AppNavigation;
}

/** In a feed of blogs, between which other things may stand. */
export const BlogRow = withErrorBoundary(function BlogRow({
  item,
  index,
  navigation,
}: BlogRowProps) {
  // Called as a function, not rendered as an element, and given no navigation.
  if (item instanceof InjectItem) return item.component({ item, index });
  if (item instanceof BlogModel) return <BlogCard entity={item} navigation={navigation} />;
  // Any other kind of row is left empty.
  if (!(item instanceof ActivityModel)) return null;
  return <Activity displayBoosts="distinct" entity={item} navigation={navigation} />;
});
