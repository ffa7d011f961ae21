import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { followChanges } from '@/models/entities/viewerChanges';
import { BoostStatus } from '../boostEnums';
import { BoostActionBar } from './BoostActionBar';
import { BoostEntity } from './BoostEntity';
import { BoostHeader } from './BoostHeader';
import type { BoostModel } from './BoostModel';
import { Rejection } from './Rejection';

const styles = themedStyleSheet({
  card: [
    'borderBottomHair',
    'borderTopHair',
    'bcolorPrimaryBorder',
    // Two of them share a line.
    { marginTop: -StyleSheet.hairlineWidth },
  ],
});

export interface BoostProps {
  boost: BoostModel;
}

/** A boost of the viewer: what is promoted, how it goes, and what can be done about it. */
export const Boost = observer(function Boost({ boost }: BoostProps) {
  useEffect(() => followChanges(boost), [boost]);
  const Footer = boost.boost_status === BoostStatus.REJECTED ? Rejection : BoostActionBar;
  return (
    <View style={styles.card}>
      <BoostHeader boost={boost} />
      <BoostEntity boost={boost} />
      <Footer boost={boost} />
    </View>
  );
});
