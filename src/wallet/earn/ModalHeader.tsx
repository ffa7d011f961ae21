/*
 * Draws a title over a picture that fills the whole banner and is cropped to fit.
 */
import type { ImageSource } from 'expo-image';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { H2 } from '@/kit/typography/texts';
import { Image } from '@/platform/Image';

const styles = StyleSheet.create({
  banner: { justifyContent: 'center', padding: 20 },
});

export interface ModalHeaderProps {
  title: string;
  source: ImageSource | number;
}

/** The banner of a card, with its title on the picture. */
export function ModalHeader({ title, source }: ModalHeaderProps) {
  // The height follows the window, also when it is resized: a width of 350 gives at least 100. As
  // a minimum, it lets a long title make the banner taller.
  const { width } = useWindowDimensions();
  return (
    <View style={[styles.banner, { minHeight: width / 3.5 }]}>
      <Image contentFit="cover" source={source} style={StyleSheet.absoluteFill} />
      <H2 accessibilityRole="header" color="white">
        {title}
      </H2>
    </View>
  );
}
