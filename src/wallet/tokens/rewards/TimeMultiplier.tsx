/*
 * Translates a time multiplier into days and a bar, and shows both in a `Gauge`. The days count
 * from a multiplier of 1, while the bar is filled by the multiplier's share of 3.
 */
import { clamp } from 'es-toolkit/math/clamp';
import { StyleSheet, View } from 'react-native';

import { formatAmount } from '@/kit/controls/formatAmount';
import { B3 } from '@/kit/typography/texts';
import { Gauge } from './Gauge';

const YEAR = 365;
const HIGHEST = 3;

const styles = StyleSheet.create({ fill: { height: '100%', backgroundColor: '#A3C000' } });

/** It rises evenly for a year, from 1 to 3. */
export const calculateDaysFromMultiplier = (multiplier: number) =>
  ((multiplier - 1) * YEAR) / (HIGHEST - 1);

/** How long tokens were held or provided, and by how much that raises a score. */
export function TimeMultiplier({ multiplier }: { multiplier: number | string }) {
  const factor = Number(multiplier) || 0;
  // A multiplier of 1.5 gives 0.5 * 365 / 2 = 91.25 days. One below 1, or unreadable and so 0,
  // would give negative days and is raised to 0.
  const days = Math.max(0, calculateDaysFromMultiplier(factor));
  const share = factor === 1 ? 0 : clamp(factor / HIGHEST, 0, 1);
  return (
    <Gauge
      info="The longer you stake tokens, the more the time multiplier will increase. The maximum time multiplier is 3.0 (52 weeks)"
      infoSize={{ width: 225, height: 100 }}
      label={<B3 align="center" font="medium">{`${formatAmount(days)} / ${YEAR} days`}</B3>}
      text={formatAmount(factor)}
      valueShare={1 / 2}
    >
      <View style={[styles.fill, { width: `${share * 100}%` }]} />
    </Gauge>
  );
}
