/*
 * Draws the part of a notification below its sentence: a button for a gift, otherwise the excerpt
 * of a comment, a quoted comment and a preview, as far as there are any. `Preview` picks a card by
 * the class of the mapped entity. For a post, `PostPreview` also follows changes made through
 * other models of it, so it goes away once deleted while an excerpt above it stays.
 */
import { observer } from 'mobx-react-lite';
import { memo, useEffect } from 'react';
import { View } from 'react-native';

import { BlogCard } from '@/channels/blogs/BlogCard';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { decodeText } from '@/foundation/text/decodeText';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import { GroupListItem } from '@/kit/groups/GroupListItem';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ReadMore } from '@/kit/text/ReadMore';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { BaseModel } from '@/models/entities/BaseModel';
import { BlogModel } from '@/models/entities/BlogModel';
import { GroupModel } from '@/models/entities/GroupModel';
import { UserModel } from '@/models/entities/UserModel';
import { followChanges } from '@/models/entities/viewerChanges';
import { Activity } from '@/posts/activity/Activity';
import type { NotificationModel } from './NotificationModel';
import { NotificationType } from './NotificationType';
import { sentence } from './sentence';
import type { NotificationRouter } from './useNotificationRouter';

const LINES = 6;

const styles = themedStyleSheet({
  preview: [{ marginTop: 24 }],
  gift: [{ marginTop: 40 }],
  excerpt: [{ marginBottom: 16 }],
  frame: ['bcolorPrimaryBorder', { borderWidth: 1, borderRadius: 10, overflow: 'hidden' }],
});

interface NotificationContentProps {
  notification: NotificationModel;
  router: NotificationRouter;
}

/** What a notification is about, below its sentence. */
export const NotificationContent = memo(function NotificationContent({
  notification,
  router,
}: NotificationContentProps) {
  const { data, entity, kind, mappedEntity, type } = notification;
  // Comes before the check for an entity, because the button is shown whether or not there is one.
  if (kind.opens === 'gift') {
    return (
      <View style={styles.gift}>
        <Button align="center" mode="outline" onPress={router.navigateToObject} type="action">
          {serviceLocator.i18n.t('notification.claimGiftButton')}
        </Button>
      </View>
    );
  }
  // It may outlive what was commented on.
  const excerpt = type === NotificationType.comment && data?.comment_excerpt;
  // A comment whose entity is null but whose excerpt is "Take me along" passes and shows the quote
  // alone. A vote without an entity has no excerpt either and shows nothing.
  if (kind.hidesEntity || entity?.type === 'user' || !(entity || excerpt)) return null;
  // The excerpt gets its bottom margin when there is an entity, and ends the block without one
  // otherwise.
  return (
    <View style={styles.preview}>
      {!!excerpt && (
        <View style={entity && styles.excerpt}>
          <Quote navigation={router.navigation}>{excerpt}</Quote>
        </View>
      )}
      {entity?.type === 'comment' && (
        <Quote navigation={router.navigation}>{decodeText(entity.description)}</Quote>
      )}
      {mappedEntity && <Preview entity={mappedEntity} navigation={router.navigation} />}
    </View>
  );
});

interface PreviewProps {
  entity: BaseModel;
  navigation: AppNavigation;
}

function Preview({ entity, navigation }: PreviewProps) {
  // An entity of type "user" is turned away above, so this serves an entity of another type that
  // maps to a user.
  if (entity instanceof UserModel) {
    return <ChannelListItem channel={entity} navigation={navigation} />;
  }
  if (entity instanceof GroupModel) {
    // The frame hides what overflows, which cuts the item to the rounded corners.
    return (
      <View style={styles.frame}>
        <GroupListItem group={entity} />
      </View>
    );
  }
  if (entity instanceof BlogModel) {
    return <BlogCard entity={entity} navigation={navigation} showOnlyContent />;
  }
  // A model of another class gets no preview.
  return entity instanceof ActivityModel ? (
    <PostPreview entity={entity} navigation={navigation} />
  ) : null;
}

/**
 * A component of its own, since hooks could not follow the early returns of `Preview`. What
 * `followChanges` returns serves as the effect's cleanup, run when the entity changes or the
 * preview unmounts.
 */
const PostPreview = observer(function PostPreview({
  entity,
  navigation,
}: PreviewProps & { entity: ActivityModel }) {
  // Several notifications may be about one post, and the viewer edit or delete it meanwhile.
  useEffect(() => followChanges(entity), [entity]);
  // Stands below the effect because hooks must run in each render, also for a deleted post.
  // `observer` draws this anew when the flag changes.
  if (entity.is_deleted) return null;
  return <Activity autoHeight={false} entity={entity} navigation={navigation} showOnlyContent />;
});

function Quote({ children, navigation }: { children: string; navigation: AppNavigation }) {
  return (
    <ReadMore
      navigation={navigation}
      numberOfLines={LINES}
      style={sentence.text}
      text={`“${children}”`}
    />
  );
}
