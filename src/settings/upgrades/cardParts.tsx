/*
 * Holds the pieces that offer cards are built from: the gradient container, the title with its
 * icon, the price line and the list of bullets. They take their content from a parsed card, while
 * colours come from whoever draws it. Titles and bullets are always white and need a dark
 * background; the price line takes its colour as a property.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';

import { IconCircled } from '@/kit/icons/IconCircled';
import { Icon } from '@/kit/icons/Icon';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import type { TextColor } from '@/kit/typography/TypographyComponent';
import { B1, B2, H2 } from '@/kit/typography/texts';
import { iconMap } from './iconMap';
import type { UpgradeCard } from './parseData';

/**
 * The title style serves the bullet texts as well, so a change to it reaches both.
 */
const styles = themedStyleSheet({
  card: ['bcolorPrimaryBorder', { borderRadius: 25, borderWidth: 1, gap: 16, padding: 26 }],
  title: ['flexContainer'],
});

interface GradientContainerProps {
  /** From top to bottom. White can be read on each of them. */
  colors: readonly [string, string, string];
  children: ReactNode;
}

/** The card of an offer. */
export const GradientContainer = ({ colors, children }: GradientContainerProps) => (
  <LinearGradient colors={colors} style={styles.card}>
    {children}
  </LinearGradient>
);

/** What the offer is called. */
export const IconTitle = ({ title, titleIconId }: UpgradeCard) => (
  <Row align="centerBetween">
    <H2 accessibilityRole="header" color="white" style={styles.title}>
      {title}
    </H2>
    <Icon color="White" left="S" name={iconMap(titleIconId)} />
  </Row>
);

interface StartingProps {
  priceTextArray?: string[];
  color?: TextColor;
  align?: 'center';
}

/** What the offer costs at least. */
export function Starting({ priceTextArray, color, align }: StartingProps) {
  // A card whose rows held no price has no array, and the line is left out.
  if (!priceTextArray) return null;
  // "From {{$5}} a month" arrives as 'From ', '5' and ' a month'; the dollar sign was taken out in
  // parsing and is put back below. A text without a marked price is a single element, so it shows
  // alone, with no stray sign.
  const [before, price, after] = priceTextArray;
  return (
    <B2 align={align} color={color}>
      {before}
      {price !== undefined && (
        <B2 color={color} font="bold">
          ${price}
        </B2>
      )}
      {after}
    </B2>
  );
}

/**
 * With a background the icons turn white; without one both colours are left to IconCircled.
 */
interface BulletsListProps extends Pick<UpgradeCard, 'bullets'> {
  /** A colour value, behind the icons. */
  iconBackground?: string;
}

/** What the offer holds. */
export const BulletsList = ({ bullets, iconBackground }: BulletsListProps) =>
  bullets.map(({ displayText, iconId }, index) => (
    <Row key={index} align="centerStart">
      <IconCircled
        backgroundColor={iconBackground}
        color={iconBackground ? 'White' : undefined}
        name={iconMap(iconId)}
        right="M"
        size="small"
      />
      <B1 color="white" style={styles.title}>
        {displayText}
      </B1>
    </Row>
  ));
