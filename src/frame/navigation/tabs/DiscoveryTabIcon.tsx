import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Icon, type IconProps } from '@/kit/icons/Icon';
import { Part } from '../parts';
import { NavigationIcon } from './NavigationIcon';

interface DiscoveryTabIconProps {
  active: boolean;
  size?: IconProps['size'];
  style?: StyleProp<ViewStyle>;
  /** The one that the network has chosen. */
  icon?: string;
}

/** The icon of the discovery section, with its badge. */
export function DiscoveryTabIcon({ active, size = 'large', style, icon }: DiscoveryTabIconProps) {
  return (
    <View style={style}>
      {icon ? (
        <NavigationIcon active={active} name={icon} />
      ) : (
        <Icon active={active} activeColor="PrimaryText" name="search" size={size} />
      )}
      <Part name="DiscoveryBadge" />
    </View>
  );
}
