import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { WELCOME_LOGO } from '@/foundation/config/constants';
import { LogoAssets } from '@/kit/topbar/LogoAssets';

const styles = StyleSheet.create({
  square: { marginTop: '15%', width: '80%', maxHeight: '50%', aspectRatio: 1, alignSelf: 'center' },
  horizontal: {
    marginTop: '10%',
    width: '65%',
    maxHeight: '60%',
    aspectRatio: 1.5,
    alignSelf: 'center',
  },
});

/** The logo that a tenant's network greets its members with. */
export function TenantLogo() {
  const isSquare = WELCOME_LOGO === 'square';
  return (
    <Image
      accessible={false}
      contentFit="contain"
      source={isSquare ? LogoAssets.LOGO_SQUARED : LogoAssets.LOGO_HORIZONTAL}
      style={isSquare ? styles.square : styles.horizontal}
    />
  );
}
