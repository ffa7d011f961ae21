/*
 * Draws the cards of two plans and of a community network from the same parts: container, title,
 * price, bullets and a button. The plan cards lead to a screen inside the app, whereas the network
 * card opens a web page. Texts, icons and prices come from the card, while colours and button
 * labels are fixed here.
 */
import { useNavigation } from '@react-navigation/native';

import { GOOGLE_PLAY_STORE, VELMS_URI } from '@/foundation/config/constants';
import { openLinkInInAppBrowser } from '@/frame/links/openLinkInInAppBrowser';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { BulletsList, GradientContainer, IconTitle, Starting } from './cardParts';
import type { UpgradeCard } from './parseData';

/** Opens the screen that sells a plan. It closes by itself. */
function useOpenPlan(pro: boolean) {
  const navigation = useNavigation<AppNavigation>();
  // Both plans go to the same route, and this parameter alone tells them apart: false from the
  // Zuro card, true from the Pro card.
  return useSingleTap(() => navigation.navigate('UpgradeScreen', { pro }));
}

export function VelmsZuroSection(card: UpgradeCard) {
  const open = useOpenPlan(false);
  // No iconBackground is passed here, so the bullet icons don't get the white on colour of the
  // other two cards.
  return (
    <GradientContainer colors={['#424448', '#111113', '#000000']}>
      <IconTitle {...card} />
      <Starting color="white" priceTextArray={card.priceTextArray} />
      <BulletsList bullets={card.bullets} />
      <Button align="center" onPress={open} size="large">
        Get Velms+
      </Button>
    </GradientContainer>
  );
}

export function VelmsProSection(card: UpgradeCard) {
  const open = useOpenPlan(true);
  return (
    <GradientContainer colors={['#7A6323', '#0F0F10', '#000000']}>
      <IconTitle {...card} />
      <Starting color="white" priceTextArray={card.priceTextArray} />
      <BulletsList bullets={card.bullets} iconBackground="#54420E" />
      <Button align="center" onPress={open} size="large" type="action">
        Get Velms Pro
      </Button>
    </GradientContainer>
  );
}

/**
 * Kept outside the component so that each render passes the same object.
 */
const purpleBorder = { borderColor: '#A02BB3' };

/** A community network of one's own. */
export function ServerSection(card: UpgradeCard) {
  const learnMore = useSingleTap(() => openLinkInInAppBrowser(`${VELMS_URI}about/networks`));
  // Where GOOGLE_PLAY_STORE is set the card loses its button, and with it the way to the web page,
  // but still shows title, price and bullets.
  return (
    <GradientContainer colors={['#4E1556', '#0F0F10', '#000000']}>
      <IconTitle {...card} />
      <Starting color="white" priceTextArray={card.priceTextArray} />
      <BulletsList bullets={card.bullets} iconBackground="#4C1555" />
      {!GOOGLE_PLAY_STORE && (
        <Button
          align="center"
          color="white"
          mode="outline"
          onPress={learnMore}
          overlayStyle={purpleBorder}
          size="large"
        >
          Learn more
        </Button>
      )}
    </GradientContainer>
  );
}
