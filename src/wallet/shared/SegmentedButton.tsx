/*
 * Draws a pill that is a single touch target, whether it has one part or two. With a second part,
 * the corners where both meet become square and the padding there shrinks from 18 to 14. Colours
 * are looked up while rendering and come last in each style, because the static styles are made
 * once, when the module loads.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useIsDarkTheme } from '@/kit/layout/useIsDarkTheme';

/**
 * More than half of the least height of 40, so the outer ends are full half circles.
 */
const ROUND = 21;
const OUTER = 18;
const INNER = 14;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'flex-start' },
  segment: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: OUTER,
    paddingVertical: 9,
    borderWidth: 1,
    borderRadius: ROUND,
  },
  first: { borderTopRightRadius: 0, borderBottomRightRadius: 0, paddingRight: INNER },
  second: {
    borderLeftWidth: 0,
    borderTopLeftRadius: 0,
    borderBottomLeftRadius: 0,
    paddingLeft: INNER,
  },
});

interface SegmentedButtonProps {
  childrenButton1: ReactNode;
  /**
   * Leaving it out gives one part. Null is not the same: it still draws an empty second part.
   */
  childrenButton2?: ReactNode;
  onPress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** One button in one or two parts. */
export function SegmentedButton({
  childrenButton1,
  childrenButton2,
  onPress,
  containerStyle,
}: SegmentedButtonProps) {
  const { styles: theme } = serviceLocator;
  const border = theme.getColor('PrimaryBorder');
  // The second part has no left border, so the line between the two is the right border of the
  // first: white in the light theme.
  const colors = useIsDarkTheme()
    ? { borderColor: border, backgroundColor: theme.getColor('PrimaryBackground') }
    : { borderColor: '#FFFFFF', backgroundColor: border };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.row, containerStyle]}
    >
      <View style={[styles.segment, childrenButton2 !== undefined && styles.first, colors]}>
        {childrenButton1}
      </View>
      {childrenButton2 !== undefined && (
        <View style={[styles.segment, styles.second, colors]}>{childrenButton2}</View>
      )}
    </TouchableOpacity>
  );
}
