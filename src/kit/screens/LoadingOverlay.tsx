import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { DotSpinner } from '../status/DotSpinner';

const styles = themedStyleSheet({
  // As wide as the page, although its content is centred.
  overlay: [
    'positionAbsolute',
    'centered',
    { alignSelf: 'auto', backgroundColor: 'rgba(0,0,0,0.45)' },
  ],
});

/** Dims what it covers and keeps touches from it while something is under way. */
export function LoadingOverlay() {
  return (
    <View style={styles.overlay}>
      <DotSpinner color={serviceLocator.styles.getColor('White')} />
    </View>
  );
}
