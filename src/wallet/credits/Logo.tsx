import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { LogoAssets } from '@/kit/topbar/LogoAssets';
import { Image } from '@/platform/Image';

const styles = StyleSheet.create({ logo: { width: '40%', aspectRatio: 420 / 144 } });

/** The product's name, as it stands on its gift cards: its own colours are lost on that of the links. */
export const Logo = () => (
  <Image
    source={LogoAssets.LOGO_HORIZONTAL}
    style={styles.logo}
    tintColor={serviceLocator.styles.getColor('ButtonText')}
  />
);
