/*
 * Puts the notifications badge over the bell as a `Part`, which mounts later than the icon and
 * draws nothing if it fails, so the bell shows either way.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Icon, type IconProps } from '@/kit/icons/Icon';
import { Part } from '../parts';

interface NotificationsTabIconProps {
  active: boolean;
  size?: IconProps['size'];
  style?: StyleProp<ViewStyle>;
}

/** The bell, with a dot while there are unread notifications. */
export function NotificationsTabIcon({ active, size = 'large', style }: NotificationsTabIconProps) {
  return (
    <View style={style}>
      <Icon active={active} activeColor="PrimaryText" name="notification" size={size} />
      <Part name="NotificationsBadge" />
    </View>
  );
}
