import type { ImageSource } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { H2 } from '@/kit/typography/texts';
import { Image } from '@/platform/Image';

const styles = StyleSheet.create({
  banner: { width: '100%', aspectRatio: 3.5, justifyContent: 'center', padding: 20 },
});

export interface ModalHeaderProps {
  title: string;
  source: ImageSource | number;
}

/** The banner of a card, with its title on the picture. */
export const ModalHeader = ({ title, source }: ModalHeaderProps) => (
  <View style={styles.banner}>
    <Image contentFit="cover" source={source} style={StyleSheet.absoluteFill} />
    <H2 accessibilityRole="header" color="white">
      {title}
    </H2>
  </View>
);
