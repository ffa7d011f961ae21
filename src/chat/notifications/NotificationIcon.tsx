/*
 * Draws the icon that `NOTIFICATION_KINDS` holds for a type, in a small filled circle. The type
 * must have an entry there, as reading `icon` from a missing one would throw.
 */
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { VectorIcon } from '@/kit/icons/VectorIcon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { NOTIFICATION_KINDS } from './notificationKinds';
import type { NotificationType } from './NotificationType';

const SIZE = 10;

/**
 * With a SIZE of 10 the circle is 20 wide with a radius of 10, and the negative margin draws it up
 * over what stands above it.
 */
const styles = themedStyleSheet({
  circle: [
    'bgLink',
    'centered',
    { width: 2 * SIZE, height: 2 * SIZE, borderRadius: SIZE, alignSelf: 'center', marginTop: -8 },
  ],
});

/** Tells at a glance what a notification is about. */
export function NotificationIcon({ type }: { type: NotificationType }) {
  return (
    <View style={styles.circle}>
      <VectorIcon
        {...NOTIFICATION_KINDS[type].icon}
        color={serviceLocator.styles.getColor('ButtonText')}
        size={SIZE}
      />
    </View>
  );
}
