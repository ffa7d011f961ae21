import horizontal from '../../../assets/images/logo_horizontal.png';
import horizontalDark from '../../../assets/images/logo_horizontal_dark.png';
import squared from '../../../assets/images/logo_square.png';

/** The product's logo. */
export const LogoAssets = {
  LOGO_SQUARED: squared,
  /** For the light theme. */
  LOGO_HORIZONTAL: horizontal,
  LOGO_HORIZONTAL_DARK: horizontalDark,
} as const;
