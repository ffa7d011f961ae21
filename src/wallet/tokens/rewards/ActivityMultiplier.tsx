/*
 * Shows the activity multiplier on a gauge of three segments, with the name of the level below the
 * number and an explanation of all levels behind the info button. The given value is first made a
 * number, then matched against the table of levels, which also supplies the segments and the
 * texts.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { B3 } from '@/kit/typography/texts';
import { Gauge } from './Gauge';

/**
 * In rising order, since the segments are drawn from left to right. The const assertion keeps the
 * explanations as exact translation keys.
 */
const LEVELS = [
  { level: 1, name: 'Casual', explanation: 'wallet.activity.oneDay' },
  { level: 2, name: 'Core', explanation: 'wallet.activity.threeDay' },
  { level: 3, name: 'Hardcore', explanation: 'wallet.activity.sixDay' },
] as const;

const HAIRLINE = StyleSheet.hairlineWidth;

/**
 * The borders of the middle segment are the two lines that part the three.
 */
const styles = themedStyleSheet({
  segment: [{ flex: 1 }],
  middle: ['bcolorPrimaryBorder', { borderLeftWidth: HAIRLINE, borderRightWidth: HAIRLINE }],
  filled: [{ backgroundColor: '#69A617' }],
  title: ['colorButtonText', { fontFamily: FONT_FAMILY.medium }],
});

/** How active the member was in the last seven days. */
export function ActivityMultiplier({ multiplier }: { multiplier: number | string }) {
  const { i18n } = serviceLocator;
  // '2.0' becomes 2, and what cannot be read as a number becomes 0, which matches no level: the
  // gauge then says 0.0, without a name or a filled segment.
  const reached = (typeof multiplier === 'string' ? parseInt(multiplier, 10) : multiplier) || 0;
  const current = LEVELS.find(({ level }) => level === reached);
  // A multiplier of 2 reads 2.0 and Core, and fills the first two segments. In the explanation a
  // blank line goes before each level but the first.
  return (
    <Gauge
      info={LEVELS.map(({ level, name, explanation }) => (
        <Fragment key={level}>
          {level > 1 && '\n\n'}
          <MText style={styles.title}>{`${name} · ${level}x\n`}</MText>
          {i18n.t(explanation)}
        </Fragment>
      ))}
      infoSize={{ width: 250, height: 200 }}
      label={<B3 font="medium">{current?.name}</B3>}
      text={reached.toFixed(1)}
      valueShare={5 / 8}
    >
      {LEVELS.map(({ level }) => (
        <View
          key={level}
          style={[
            styles.segment,
            level === 2 && styles.middle,
            current && level <= current.level && styles.filled,
          ]}
        />
      ))}
    </Gauge>
  );
}
