import { View } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

const ALERT = '#E02020';

const styles = themedStyleSheet({
  dot: [
    'bgLink',
    {
      position: 'absolute',
      width: 8,
      height: 8,
      borderRadius: 4,
      // From the middle of the tab to the upper right corner of its icon.
      top: '50%',
      left: '50%',
      marginTop: -19,
      marginLeft: 11,
    },
  ],
  small: [
    'bgLink',
    { position: 'absolute', width: 5, height: 5, borderRadius: 2.5, top: -5, right: 0 },
  ],
  alert: [
    'bcolorSecondaryBackground',
    {
      position: 'absolute',
      width: 10,
      height: 10,
      borderRadius: 5,
      borderWidth: 2,
      top: 7,
      left: 15,
      backgroundColor: ALERT,
    },
  ],
});

/** Something new is behind the tab. */
export const TabDot = () => <View style={styles.dot} />;

/** The same on a smaller icon. */
export const IconDot = () => <View style={styles.small} />;

/** Something waits for the member. */
export const AlertDot = () => <View style={styles.alert} testID="alert" />;
