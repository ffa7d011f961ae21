import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { hairline } from '../layout/hairline';
import { themedStyleSheet } from '../layout/themedStyleSheet';

export const SHEET_RADIUS = 18;

const styles = themedStyleSheet({
  handle: [
    'paddingVertical3x',
    'bgPrimaryBackgroundHighlight',
    { borderTopLeftRadius: SHEET_RADIUS, borderTopRightRadius: SHEET_RADIUS },
  ],
  bar: [
    'bgPrimaryBackgroundHighlight',
    { alignSelf: 'center', width: '20%', height: 5, borderRadius: 10 },
  ],
});

export interface HandleProps {
  /** Below the grab bar, above a thin line. */
  children?: ReactNode;
  showHandleBar?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The rounded top edge of a sheet. */
export function Handle({ children, showHandleBar = true, style }: HandleProps) {
  return (
    <View
      renderToHardwareTextureAndroid
      style={StyleSheet.compose(children ? [styles.handle, hairline.bottom] : styles.handle, style)}
    >
      {showHandleBar && <View style={styles.bar} />}
      {children}
    </View>
  );
}

/** The handle as the bottom-sheet package takes it. */
export const renderHandle = () => <Handle />;
