/*
 * Shows one centred text in the secondary colour. The default is looked up at each render that
 * leaves `text` out, not once at loading; an empty string is kept as it is.
 */
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';

const styles = themedStyleSheet({
  container: ['flexContainerCenter', 'padding4x'],
  text: ['fontXL', 'colorSecondaryText', 'textCenter'],
});

/** In the place of a list without rows. */
export function EmptyList({ text = serviceLocator.i18n.t('emptyList') }: { text?: string }) {
  return (
    <View style={styles.container}>
      <MText style={styles.text}>{text}</MText>
    </View>
  );
}
