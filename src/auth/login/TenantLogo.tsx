/*
 * Draws the tenant's logo in one of two shapes, fixed for the whole app by a constant. The size
 * and the space above follow from that shape, while the window's height and the theme are read at
 * each render.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';

import { TENANT, WELCOME_LOGO } from '@/foundation/config/constants';
import { useIsDarkTheme } from '@/kit/layout/useIsDarkTheme';
import { LogoAssets } from '@/kit/topbar/LogoAssets';
import { Image } from '@/platform/Image';

const IS_SQUARE = WELCOME_LOGO === 'square';
/** Of the height of the window. */
const SPACE_ABOVE = IS_SQUARE ? 0.15 : 0.1;

const styles = StyleSheet.create({
  logo: IS_SQUARE
    ? { width: '80%', maxHeight: '50%', aspectRatio: 1, alignSelf: 'center' }
    : { width: '65%', maxHeight: '60%', aspectRatio: 1.5, alignSelf: 'center' },
});

/** The logo that a tenant's network greets its members with. */
export function TenantLogo() {
  // In a window 800 high, a square logo gets 120 above it and a horizontal one 80.
  const { height } = useWindowDimensions();
  const isDark = useIsDarkTheme();
  // Only the horizontal logo has a variant for the dark theme here.
  const horizontal = isDark ? LogoAssets.LOGO_HORIZONTAL_DARK : LogoAssets.LOGO_HORIZONTAL;
  return (
    <Image
      accessibilityLabel={TENANT}
      contentFit="contain"
      source={IS_SQUARE ? LogoAssets.LOGO_SQUARED : horizontal}
      style={[styles.logo, { marginTop: height * SPACE_ABOVE }]}
    />
  );
}
