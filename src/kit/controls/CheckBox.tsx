import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';

import { Icon } from '../icons/Icon';
import { themedStyleSheet } from '../layout/themedStyleSheet';

const styles = themedStyleSheet({
  row: [{ flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 12, paddingVertical: 4 }],
  title: ['flexContainer'],
});

export interface CheckBoxProps {
  checked: boolean;
  /** A press on the box, or on the title beside its links. */
  onPress: () => void;
  /** For screen readers, which read the title by itself too. */
  accessibilityLabel: string;
  /** A text; its links keep their own presses. */
  title: ReactNode;
  testID?: string;
}

export function CheckBox({ checked, onPress, accessibilityLabel, title, testID }: CheckBoxProps) {
  return (
    <Pressable accessible={false} onPress={onPress} style={styles.row} tabIndex={-1}>
      <Pressable
        accessibilityLabel={accessibilityLabel}
        accessibilityRole="checkbox"
        aria-checked={checked}
        hitSlop={10}
        onPress={onPress}
        testID={testID}
      >
        <Icon
          color={checked ? 'Link' : 'SecondaryText'}
          name={checked ? 'checkbox-marked' : 'checkbox-blank'}
        />
      </Pressable>
      <View style={styles.title}>{title}</View>
    </Pressable>
  );
}
