import { Image as SystemImage, type ImageProps } from 'expo-image';

/** A picture without words is decoration: screen readers pass over it. An iPhone's would do so with any other, too. */
export function Image(props: ImageProps) {
  const hasWords = Boolean(props.accessibilityLabel);
  return <SystemImage accessibilityLabel="" accessible={hasWords} {...props} />;
}
