import { View } from 'react-native';

import { themedStyleSheet } from '../layout/themedStyleSheet';

const styles = themedStyleSheet({ line: ['borderBottom6x', 'bcolorBaseBackground'] });

/** A thick line between the parts of a screen. */
export const Divider = () => <View style={styles.line} />;
