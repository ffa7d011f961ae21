/*
 * Draws the hero card of the upgrade page: a gradient frame around a title, the lowest price and a
 * link to a page about the upgrades. Title, price and link text come from the parsed card, and the
 * price is laid out by the same component that the other offers use. The link appears only when
 * the card has a text for it and GOOGLE_PLAY_STORE is not set.
 */
import { LinearGradient } from 'expo-linear-gradient';

import { GOOGLE_PLAY_STORE, VELMS_URI } from '@/foundation/config/constants';
import { openLinkInInAppBrowser } from '@/frame/links/openLinkInInAppBrowser';
import { PressableLine } from '@/kit/buttons/PressableLine';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1, H1 } from '@/kit/typography/texts';
import { Starting } from './cardParts';
import type { UpgradeCard } from './parseData';

const COLORS = ['#83E4D4', '#FFD048'] as const;
/**
 * Paired with a start at 0, 0 this makes the colours run straight from left to right.
 */
const RIGHT = { x: 1, y: 0 };

/**
 * The gradient is seen only as a border 4 wide, the padding of the frame. The inner radius is
 * smaller by that width, 25 - 4 = 21, so both curves stay parallel.
 */
const styles = themedStyleSheet({
  frame: [{ borderRadius: 25, padding: 4 }],
  card: ['bgPrimaryBackground', { borderRadius: 21, gap: 16, padding: 26 }],
  link: [{ flexShrink: 1, textDecorationLine: 'underline' }],
});

/** What all offers have in common. */
export function UpgradeHero({ title, priceTextArray, linkText }: UpgradeCard) {
  const compare = useSingleTap(() => openLinkInInAppBrowser(`${VELMS_URI}about/upgrades`));
  return (
    <LinearGradient colors={COLORS} end={RIGHT} start={{ x: 0, y: 0 }} style={styles.frame}>
      <Column containerStyle={styles.card}>
        <H1 accessibilityRole="header" align="center">
          {title}
        </H1>
        <Starting align="center" priceTextArray={priceTextArray} />
        {linkText && !GOOGLE_PLAY_STORE && (
          <PressableLine accessibilityRole="link" onPress={compare} style={null}>
            <Row align="centerBoth">
              <B1 style={styles.link}>{linkText}</B1>
              <Icon left="XS" name="arrow-right" size="small" />
            </Row>
          </PressableLine>
        )}
      </Column>
    </LinearGradient>
  );
}
