/*
 * Adds the "and …" part to a notification's sentence. A single other member is named and leads to
 * their channel; several are counted and lead where a tap on the row does, through the same
 * router.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MText } from '@/kit/typography/MText';
import type { NotificationModel } from './NotificationModel';
import { sentence } from './sentence';
import type { NotificationRouter } from './useNotificationRouter';

interface MergedProps {
  notification: NotificationModel;
  router: NotificationRouter;
}

/** Those who did the same as the first one: their name, or how many they are. */
export function Merged({ notification, router }: MergedProps) {
  const { i18n } = serviceLocator;
  const { hasMerged, merged_count, merged_from: [other] = [] } = notification;
  // The first entry is needed even where the count alone is shown.
  if (!hasMerged || !other) return null;
  // The sender is not counted: 3 reads "and 3 others".
  const isOne = merged_count === 1;
  return (
    <>
      {`${i18n.t('and')} `}
      <MText
        onPress={isOne ? () => router.navToChannel(other) : router.navToEntity}
        style={sentence.emphasis}
      >
        {isOne ? `${other.shownName} ` : `${merged_count} ${i18n.t('others')} `}
      </MText>
    </>
  );
}
