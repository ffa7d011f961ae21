/*
 * Draws a filled circle with a check for the chosen row and an empty outlined one otherwise.
 */
import { View } from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

/**
 * The radius is half the side, and both states share the size, so choosing a row does not shift
 * its text.
 */
const circle = { width: 30, height: 30, borderRadius: 15 };

const styles = themedStyleSheet({
  selected: ['bgLink', 'centered', { alignSelf: 'auto', ...circle }],
  empty: ['bcolorPrimaryBorder', { borderWidth: 1, ...circle }],
});

/** Tells the chosen row from the others. */
export function ChoiceMark({ selected }: { selected: boolean }) {
  return (
    <View style={selected ? styles.selected : styles.empty}>
      {selected && <Icon color="PrimaryBackground" name="check" size="small" />}
    </View>
  );
}
