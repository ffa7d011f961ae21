/*
 * Switches between two labelled values and tells the caller which one is now chosen. The whole
 * pill is one button, so a press on the half already chosen switches too.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1 } from '@/kit/typography/texts';

const styles = themedStyleSheet({
  pill: [
    'bcolorPrimaryBorder',
    { flexDirection: 'row', alignSelf: 'flex-start', borderWidth: 1, borderRadius: 22 },
  ],
  half: [{ padding: 10, borderRadius: 20, minHeight: 44, justifyContent: 'center' }],
  chosen: ['bgPrimaryBorder'],
});

interface VelmsSwitchProps<Value> {
  leftText: string;
  rightText: string;
  leftValue: Value;
  rightValue: Value;
  /**
   * Read on the first render only, and the callback is not called for it.
   */
  initialValue: Value;
  onSelectedValueChange: (value: Value) => void;
}

/** Two values, of which each press takes the other. */
export function VelmsSwitch<Value>({
  leftText,
  rightText,
  leftValue,
  rightValue,
  initialValue,
  onSelectedValueChange,
}: VelmsSwitchProps<Value>) {
  const [selected, setSelected] = useState(initialValue);
  const change = () => {
    // Compared with ===, so objects have to keep their identity between renders. With true on the
    // left and false on the right, true leads to false and false back to true.
    const next = selected === leftValue ? rightValue : leftValue;
    setSelected(next);
    onSelectedValueChange(next);
  };
  return (
    <Pressable accessibilityRole="switch" aria-checked={selected === leftValue} onPress={change}>
      <View style={styles.pill}>
        <View style={[styles.half, selected === leftValue && styles.chosen]}>
          <B1 font="medium">{leftText}</B1>
        </View>
        <View style={[styles.half, selected === rightValue && styles.chosen]}>
          <B1 font="medium">{rightText}</B1>
        </View>
      </View>
    </Pressable>
  );
}
