/*
 * Takes a gift code from the route and shows the claim, then the claimed panel with confetti once
 * it has succeeded. Without a code it tells the member and goes back.
 */
import { useEffect } from 'react';

import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { Screen } from '@/kit/screens/Screen';
import { ClaimedPanel } from './ClaimedPanel';
import { ClaimPanel } from './ClaimPanel';
import { Confetti } from './Confetti';
import { PanelSwitch } from './PanelSwitch';
import { useGiftClaim } from './useGiftClaim';

/** Shows a gift card to whoever was given it, and puts it into their wallet. */
export default function GifCardClaimScreen({
  navigation,
  route,
}: RouteScreenProps<'GifCardClaim'>) {
  const code = route.params?.code;
  // Notifying and navigating are side effects, so they wait until after the render, which draws an
  // empty screen meanwhile.
  useEffect(() => {
    if (code) return;
    showNotification('Gift card code is required', 'info');
    navigation.goBack();
  }, [code, navigation]);
  return <Screen safe>{code ? <GiftClaim code={code} /> : null}</Screen>;
}

/**
 * A component of its own, so that `useGiftClaim` runs with a code in hand and never without one.
 */
function GiftClaim({ code }: { code: string }) {
  const gift = useGiftClaim(code);
  const { card, isClaimed } = gift;
  // The second panel needs the card for its amount, so `isClaimed` alone is not enough. The
  // confetti sits outside the scroll view and mounts on the claim, which starts its fall.
  return (
    <>
      <FitScrollView>
        <PanelSwitch
          first={<ClaimPanel {...gift} />}
          second={isClaimed && card ? <ClaimedPanel amount={card.amount} /> : undefined}
        />
      </FitScrollView>
      {isClaimed && <Confetti />}
    </>
  );
}
