/*
 * Draws a translated line of text on a see-through bar along the top. `VideoPlayer` puts it above
 * the picture but beneath the controls while the store says `transcoding`, unless an error has
 * taken their place.
 */
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';

const styles = themedStyleSheet({
  bar: ['positionAbsoluteTop', 'padding2x', 'bgSecondaryBackground', 'opacity75'],
  text: ['fontL', 'textCenter', 'colorPrimaryText'],
});

/** Lies over a video that the server is still making ready. */
export function Transcoding() {
  return (
    <View style={styles.bar}>
      <MText style={styles.text}>{serviceLocator.i18n.t('transcodingMediaDisplay')}</MText>
    </View>
  );
}
