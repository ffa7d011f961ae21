/*
 * Fills the screen with one flat colour, labelled with TENANT.
 */
import { View } from 'react-native';

import { TENANT } from '@/foundation/config/constants';

export default function FirstScreen() {
  return <View style={{ flex: 1, backgroundColor: '#FFD048' }} aria-label={TENANT} />;
}
