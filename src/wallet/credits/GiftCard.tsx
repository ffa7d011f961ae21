/*
 * Draws a gift as a card: the logo above, and a bar with the product's name and the dollar amount
 * below.
 */
import { View } from 'react-native';

import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useIsDarkTheme } from '@/kit/layout/useIsDarkTheme';
import { B1 } from '@/kit/typography/texts';
import type { GiftCardProductIdEnum } from '@/network/graphql/generated';
import { Logo } from './Logo';
import { useTranslation } from './useTranslation';

/**
 * Shared by the card and the lower corners of its bar. The card does not clip its children, so a
 * bar with other corners would stick out.
 */
const RADIUS = 17;

/**
 * Picture and bar split the height of 220 by 3 to 1, which gives 165 and 55.
 */
const styles = themedStyleSheet({
  card: ['bgLink', { height: 220, borderRadius: RADIUS }],
  picture: [{ flex: 3, alignItems: 'center', justifyContent: 'center' }],
  bar: [{ flex: 1, borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS }],
  light: ['bgTertiaryBackground'],
  dark: ['bgWhite'],
});

interface GiftCardProps {
  /** The amount in dollars. */
  gift: { productId: GiftCardProductIdEnum; amount: number };
}

export function GiftCard({ gift: { productId, amount } }: GiftCardProps) {
  const t = useTranslation();
  // The product id is part of the translation key, so each new product needs a text under
  // `claim.type`. The theme changes the bar's background, while both texts ask for the same
  // colour.
  return (
    <View style={styles.card}>
      <View style={styles.picture}>
        <Logo />
      </View>
      <Row
        align="centerBetween"
        containerStyle={[styles.bar, useIsDarkTheme() ? styles.dark : styles.light]}
        horizontal="L"
        spacingType="padding"
      >
        <B1 color="black" font="bold">
          {t(`claim.type.${productId}`)}
        </B1>
        <B1 color="black">${amount}</B1>
      </Row>
    </View>
  );
}
