import type { TextProps } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';

const styles = themedStyleSheet({
  plain: ['colorLink'],
  underlined: [{ textDecorationLine: 'underline' }, 'colorLink'],
});

export interface LinkProps extends TextProps {
  /** Opened by a press, instead of `onPress`. */
  url?: string;
  /** Underlines it, unless it is false. */
  decoration?: boolean;
}

/** A piece of text that leads somewhere. */
export function Link({ url, decoration = true, onPress, style, ...textProps }: LinkProps) {
  return (
    <MText
      accessibilityRole="link"
      {...textProps}
      onPress={url ? () => serviceLocator.resolve('openURL').open(url) : onPress}
      style={[decoration ? styles.underlined : styles.plain, style]}
    />
  );
}
