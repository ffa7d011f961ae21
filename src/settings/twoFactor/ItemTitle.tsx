/*
 * Draws a factor's name and description, with a badge beside the name while the factor is on. The
 * layout is fixed in the style sheet, but the badge's colours are worked out at rendering, because
 * they depend on the theme in use.
 */
import { View } from 'react-native';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FONT_FAMILY } from '@/foundation/styles/tokens';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { B2, H4 } from '@/kit/typography/texts';

/**
 * The block is 300 wide but gives way to a narrower parent, so a long description wraps and does
 * not run out of it.
 */
const styles = themedStyleSheet({
  block: [{ width: 300, maxWidth: '100%' }],
  line: ['rowJustifyStart', 'alignCenter'],
  badge: [
    {
      borderRadius: 3,
      fontFamily: FONT_FAMILY.bold,
      fontSize: 14,
      marginLeft: 18,
      overflow: 'hidden',
      paddingHorizontal: 6,
      paddingVertical: 2,
    },
  ],
});

interface ItemTitleProps {
  /**
   * Completes the translation keys, so 'app' reads appTitle and appDescription; another option
   * would need both texts.
   */
  option: 'app' | 'email';
  isEnabled: boolean;
}

/** One way in which the network can ask who is signing in. */
export function ItemTitle({ option, isEnabled }: ItemTitleProps) {
  const { i18n, styles: theme } = serviceLocator;
  // In the colours of the other theme, so that it stands out.
  const otherTheme = theme.theme === 0 ? 1 : 0;
  // Both colours come from the same theme, so the text still contrasts with its background. With
  // theme 0 in use they are those of theme 1, and the other way round.
  const colors = {
    backgroundColor: theme.getColor('PrimaryBackground', otherTheme),
    color: theme.getColor('PrimaryText', otherTheme),
  };
  return (
    <View style={styles.block}>
      <View style={styles.line}>
        <H4 font="medium">{i18n.t(`settings.TFAOptions.${option}Title`)}</H4>
        {isEnabled && <MText style={[styles.badge, colors]}>{i18n.t('enabled')}</MText>}
      </View>
      <B2 color="secondary">{i18n.t(`settings.TFAOptions.${option}Description`, { TENANT })}</B2>
    </View>
  );
}
