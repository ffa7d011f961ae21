/*
 * Draws one row of the notifications: avatar and icon, sentence, time and unread mark, and the
 * content below. The notification supplies the words, and one router made from it supplies the
 * targets, which `Merged` and `NotificationContent` share. The sender's name, the noun and the
 * avatar have presses of their own; the row itself leads to the entity.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MPressable } from '@/kit/buttons/MPressable';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { hairline } from '@/kit/layout/hairline';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { Image } from '@/platform/Image';
import { Merged } from './Merged';
import { NotificationContent } from './NotificationContent';
import { NotificationIcon } from './NotificationIcon';
import type { NotificationModel } from './NotificationModel';
import { sentence } from './sentence';
import { useNotificationRouter } from './useNotificationRouter';

/**
 * Sentence and aside share the width that the avatar leaves, 9 to 2. A radius of half the side
 * makes the avatar round, 18.5 for 37, and likewise the unread mark, 5 for 10.
 */
const styles = themedStyleSheet({
  row: ['alignSelfCenterMaxWidth', { paddingVertical: 16, paddingHorizontal: 20 }],
  columns: [{ flexDirection: 'row' }],
  avatar: ['bgTertiaryBackground', { width: 37, height: 37, borderRadius: 18.5 }],
  sentence: [{ flex: 9, paddingHorizontal: 12 }],
  aside: [{ flex: 2, alignItems: 'flex-end' }],
  time: ['colorSecondaryText', 'fontS', 'textRight'],
  unread: ['bgLink', { width: 10, height: 10, borderRadius: 5, marginTop: 8 }],
});

interface NotificationItemProps {
  notification: NotificationModel;
  /**
   * Handed to the router, for when several subscribers open as a list instead of one channel.
   */
  onShowSubscribers: () => void;
}

/** Tells one notification. Each part of its sentence leads to what it names. */
export function NotificationItem({ notification, onShowSubscribers }: NotificationItemProps) {
  const router = useNotificationRouter(notification, onShowSubscribers);
  const { from, isImperative, Subject, Verb, Pronoun, Noun } = notification;
  const openSender = useSingleTap(() => router.navToChannel(from));
  // Has to stay below the hooks, which must run in the same order in each render. It also keeps
  // types that fail the check from `NotificationIcon`, which looks its icon up by type.
  if (!notification.isOfNotificationType()) return null;

  // The name usually leads, as in "Ruth Abrams voted up your post", and brings the space after it.
  // In an imperative it follows the verb, as in "Don't forget to review Hana Park's Supervelm
  // offer", and brings the space before it. Without a Subject, as in "Your Boost is now running",
  // nothing is drawn here.
  const subject = !!Subject && (
    <MText onPress={() => router.navToChannel(from)} style={sentence.emphasis}>
      {isImperative ? ` ${Subject}'s` : `${Subject} `}
    </MText>
  );
  return (
    <MPressable
      accessibilityRole="none"
      // A screen reader has to reach the links inside.
      accessible={false}
      // Whoever holds a comment to copy it does not want to leave it.
      onLongPress={() => {}}
      onPress={router.navToEntity}
      style={[styles.row, hairline.bottom]}
      testID="notification"
    >
      <View style={styles.columns}>
        <View>
          <MPressable accessibilityLabel={from?.shownName} onPress={openSender}>
            <Image
              recyclingKey={from?.guid}
              source={from?.getAvatarSource()}
              style={styles.avatar}
            />
          </MPressable>
          <NotificationIcon type={notification.type} />
        </View>
        <View style={styles.sentence}>
          <MText style={sentence.text}>
            {!isImperative && subject}
            <Merged notification={notification} router={router} />
            {Verb}
            {isImperative && subject}
            {!!Pronoun && ` ${Pronoun}`}
            {!!Noun && (
              <>
                {' '}
                <MText onPress={router.navigateToObject} style={sentence.emphasis}>
                  {Noun}
                </MText>
              </>
            )}
          </MText>
        </View>
        <Aside notification={notification} />
      </View>
      <NotificationContent notification={notification} router={router} />
    </MPressable>
  );
}

/** Observed by itself, so that nothing else of the row is drawn anew. */
const Aside = observer(function Aside({
  notification: { created_timestamp, read },
}: Pick<NotificationItemProps, 'notification'>) {
  // The timestamp is in seconds and is turned into milliseconds for the date. The mark needs
  // `read` to be exactly false, so a notification that does not say counts as read.
  return (
    <View style={styles.aside}>
      <MText style={styles.time}>
        {serviceLocator.i18n.date(created_timestamp * 1000, 'friendly')}
      </MText>
      {read === false && <View style={styles.unread} testID="unread" />}
    </View>
  );
});
