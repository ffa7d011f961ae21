/*
 * Draws a round button at a fixed place in the lower right corner of its parent and passes presses
 * on. Whether it is shown, and whether a chat may be started, is up to the caller.
 */
import { StyleSheet } from 'react-native';

import { PressableScale } from '@/kit/buttons/PressableScale';
import { Icon } from '@/kit/icons/Icon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

/**
 * Width, height and radius all follow from this: a radius of 32 on a square of 64 makes a circle.
 */
const SIZE = 64;

const { place } = StyleSheet.create({ place: { position: 'absolute', right: 24, bottom: 28 } });

const styles = themedStyleSheet({
  circle: [
    'bgLink',
    'centered',
    {
      width: SIZE,
      height: SIZE,
      borderRadius: SIZE / 2,
      boxShadow: '0 2px 4px rgba(0, 0, 0, 0.3)',
    },
  ],
});

/** Floats over the list. */
export const ChatNewButton = ({ onPress }: { onPress: () => void }) => (
  <PressableScale
    accessibilityLabel="New chat"
    innerStyle={styles.circle}
    onPress={onPress}
    style={place}
  >
    <Icon color="PrimaryBackground" name="message-plus" size={32} />
  </PressableScale>
);
