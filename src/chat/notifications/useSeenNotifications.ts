import { useFocusEffect } from '@react-navigation/native';
import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

import type { AppNavigation } from '@/frame/navigation/routes';
import type { NotificationsStore } from './createNotificationsStore';
import type { NotificationModel } from './NotificationModel';

/** Most of the row is in view, or the row is so tall that it fills most of the view. */
const SEEN = [
  { itemVisiblePercentThreshold: 70, minimumViewTime: 500 },
  { viewAreaCoveragePercentThreshold: 70, minimumViewTime: 500 },
];

interface ViewableChange {
  viewableItems: ViewToken<NotificationModel>[];
}

/**
 * Marks the notifications that the member has had before them as read.
 *
 * @returns what the list reports them with
 */
export function useSeenNotifications(
  list: RefObject<FlashListRef<NotificationModel> | null>,
  rows: readonly NotificationModel[],
  navigation: AppNavigation,
  store: NotificationsStore,
) {
  const visible = useRef<NotificationModel[][]>([]);

  const markSeen = useCallback(() => {
    // Rows may also come in behind another screen.
    if (!navigation.isFocused() || AppState.currentState === 'background') return;
    for (const notification of visible.current.flat()) {
      if (!notification.read) void store.markAsRead(notification);
    }
  }, [navigation, store]);

  useFocusEffect(markSeen);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', markSeen);
    return () => subscription.remove();
  }, [markSeen]);

  // The list itself reports other places on the screen, but not other rows in the same places.
  useEffect(() => list.current?.recomputeViewableItems(), [list, rows]);

  const [reports] = useState(() =>
    SEEN.map((viewabilityConfig, index) => ({
      viewabilityConfig,
      onViewableItemsChanged({ viewableItems }: ViewableChange) {
        visible.current[index] = viewableItems.map(({ item }) => item);
        markSeen();
      },
    })),
  );
  return reports;
}
