/*
 * Draws a blog as a card with banner, title, owner line and action buttons. Whatever comes in is
 * first made into a BlogModel, and everything below reads from that. As an observer the card
 * renders again when an observable value it has read changes. The card opens its blog only if it
 * was given a navigation and the blog may be viewed.
 */
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Avatar } from '@/kit/avatar/Avatar';
import { MPressable } from '@/kit/buttons/MPressable';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { B2 } from '@/kit/typography/texts';
import { BlogModel } from '@/models/entities/BlogModel';
import type { EntityRecord } from '@/models/entities/records';
import { FLAG_VIEW } from '@/network/config/permissionFlags';
import { Image } from '@/platform/Image';
import { Actions } from '@/posts/actions/Actions';
import { useComments } from '@/posts/footer/useComments';
import { getCurrentOwner } from '@/posts/owner/getCurrentOwner';
import { BlogActionSheet } from './BlogActionSheet';
import { getBlogTitle } from './getBlogTitle';

/**
 * The short title has padding below it too, because no owner line follows to make the gap.
 */
const styles = themedStyleSheet({
  card: ['alignSelfCenterMaxWidth', 'bgPrimaryBackground', 'borderBottom4x', 'bcolorPrimaryBorder'],
  banner: ['bgTertiaryBackground', { height: 150, width: '100%' }],
  title: ['fontXL', 'fontMedium', 'paddingHorizontal4x', 'paddingTop3x'],
  shortTitle: ['fontL', 'fontMedium', 'paddingHorizontal4x', 'paddingVertical3x'],
  owner: ['rowJustifyStart', 'alignCenter', 'paddingHorizontal4x', 'paddingVertical3x'],
  name: ['fontL', { flexShrink: 1, flexGrow: 1, marginHorizontal: 10 }],
});

interface BlogCardProps {
  /**
   * A plain record will do as well, since the card turns it into a model itself.
   */
  entity: BlogModel | EntityRecord;
  /** Without it the card opens nothing. */
  navigation?: AppNavigation;
  /** Only the picture and the title. */
  showOnlyContent?: boolean;
  /** Leaves out the buttons under it. */
  hideTabs?: boolean;
}

/** A blog in a list. */
export const BlogCard = observer(function BlogCard({
  entity,
  navigation,
  showOnlyContent,
  hideTabs,
}: BlogCardProps) {
  // Remembered per entity, so that the menu, the comments and the buttons keep working on one
  // model from render to render.
  const blog = useMemo(() => BlogModel.checkOrCreate(entity), [entity]);
  const openComments = useComments(blog);
  const { ownerObj } = blog;
  // Without an owner the avatar is left out and the name stays empty, but the date and the menu
  // keep their places.
  const owner = ownerObj && getCurrentOwner({ ownerObj });
  const open = () => {
    // The right is checked at the press, not at rendering, so a change in between counts.
    if (blog.can(FLAG_VIEW, true)) navigation?.push('BlogView', { blog });
  };
  // The action buttons lie outside the pressable part, so a touch between them does not open the
  // blog. Without a navigation onPress is undefined. The time of creation is in seconds and the
  // date wants milliseconds: 1,700,000,000 becomes 1,700,000,000,000.
  return (
    <View style={styles.card}>
      <MPressable
        accessibilityRole="none"
        // A screen reader has to reach the menu inside.
        accessible={false}
        onPress={navigation && open}
      >
        <Image
          contentFit="cover"
          recyclingKey={blog.guid}
          source={blog.getBannerSource()}
          style={styles.banner}
        />
        <MText numberOfLines={2} style={showOnlyContent ? styles.shortTitle : styles.title}>
          {getBlogTitle(blog)}
        </MText>
        {!showOnlyContent && (
          <View style={styles.owner}>
            {owner && (
              <Avatar recyclingKey={owner.guid} size="tiny" source={owner.getAvatarSource()} />
            )}
            <MText numberOfLines={1} style={styles.name}>
              {owner?.username}
            </MText>
            <B2 color="secondary">{serviceLocator.i18n.date(Number(blog.time_created) * 1000)}</B2>
            <BlogActionSheet entity={blog} />
          </View>
        )}
      </MPressable>
      {!showOnlyContent && (
        <Actions entity={blog} hideTabs={hideTabs} onPressComment={openComments} />
      )}
    </View>
  );
});
