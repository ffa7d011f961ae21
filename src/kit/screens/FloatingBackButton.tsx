import { Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { IconButton, type IconButtonProps } from '../icons/IconButton';

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: 0,
    // Only iOS shades the icon itself; elsewhere the shadow would be that of its box.
    ...Platform.select({
      ios: { shadowOpacity: 0.2, shadowRadius: 3, shadowOffset: { width: 1, height: 1 } },
    }),
  },
});

export interface FloatingBackButtonProps extends Pick<
  IconButtonProps,
  'size' | 'onPress' | 'style' | 'light' | 'shadow'
> {
  icon?: IconButtonProps['name'];
}

/** A back button over a picture, a clip or the camera. */
export function FloatingBackButton({
  size = 'huge',
  icon = 'chevron-left',
  style,
  ...buttonProps
}: FloatingBackButtonProps) {
  const { top } = useSafeAreaInsets();
  return (
    <IconButton
      accessibilityLabel={serviceLocator.i18n.t('goback')}
      name={icon}
      size={size}
      style={[{ top: top || 5 }, styles.button, style]}
      testID="floatingBackButton"
      {...buttonProps}
    />
  );
}
