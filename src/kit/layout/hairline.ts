import { StyleSheet } from 'react-native';

import { themedStyleSheet } from './themedStyleSheet';

/** The thinnest line the screen draws, below a row or a block. */
export const hairline = themedStyleSheet({
  bottom: [{ borderBottomWidth: StyleSheet.hairlineWidth }, 'bcolorPrimaryBorder'],
});
