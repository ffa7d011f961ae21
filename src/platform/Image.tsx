import { Image as SystemImage, type ImageProps } from 'expo-image';

/** A picture that is given no words is decoration: screen readers pass over it. */
export function Image(props: ImageProps) {
  return <SystemImage accessibilityLabel="" {...props} />;
}
