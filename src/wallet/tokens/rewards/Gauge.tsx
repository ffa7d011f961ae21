/*
 * Lays out one pressable row in two parts: a value with its bar up to 3.0 on the left, and a free
 * label on the right. The caller works out all figures and hands in the filled part of the bar,
 * whose percentage width counts against the bar and not the whole row.
 */
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

import { InfoPopup } from '@/kit/inputs/InfoPopup';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B3 } from '@/kit/typography/texts';

/**
 * The left part rounds its left corners and the right part its right ones, so together they look
 * like one box.
 */
const ROUND = 4;

const styles = themedStyleSheet({
  gauge: [{ flex: 1, flexDirection: 'row', minHeight: 28 }],
  value: [
    'bgPrimaryBackground',
    {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 6,
      borderTopLeftRadius: ROUND,
      borderBottomLeftRadius: ROUND,
    },
  ],
  bar: ['bgSecondaryBackground', { flex: 1, flexDirection: 'row', height: 8 }],
  label: [
    'bgTertiaryBackground',
    {
      alignItems: 'center',
      justifyContent: 'center',
      borderTopRightRadius: ROUND,
      borderBottomRightRadius: ROUND,
    },
  ],
});

interface GaugeProps {
  /** The value, before the bar. */
  text: string;
  /** Of the width, from 0 to 1. */
  valueShare: number;
  label: ReactNode;
  /** The filled part of the bar. */
  children: ReactNode;
  info: ReactNode;
  /**
   * Both sizes are required here, whatever the popup itself demands.
   */
  infoSize: Required<Pick<ComponentProps<typeof InfoPopup>, 'width' | 'height'>>;
}

/** How far a multiplier is on its way to 3; a press explains it. */
export const Gauge = ({ text, valueShare, label, children, info, infoSize }: GaugeProps) => (
  <InfoPopup {...infoSize} info={info} isThemed style={styles.gauge}>
    <View style={[styles.value, { flex: valueShare }]}>
      <B3>{text}</B3>
      <View style={styles.bar}>{children}</View>
      <B3>3.0</B3>
    </View>
    <View style={[styles.label, { flex: 1 - valueShare }]}>{label}</View>
  </InfoPopup>
);
