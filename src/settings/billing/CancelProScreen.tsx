/*
 * Offers one button that ends the plan and tells until when it still runs. Both the date, ready as
 * text, and the `cancel` handler come from the hook, so the screen keeps no state of its own.
 */
import { Button } from '@/kit/buttons/Button';
import { Screen } from '@/kit/screens/Screen';
import { ScreenSection } from '@/kit/screens/ScreenSection';
import { B1 } from '@/kit/typography/texts';
import { useCancelProSubscription } from './useCancelProSubscription';

/** Ends the member's subscription to the Pro plan. */
export default function CancelProScreen() {
  const { expiryString, cancel } = useCancelProSubscription();
  return (
    <Screen scroll>
      <ScreenSection horizontal="XXL" vertical="XL">
        <B1>Manage your subscription</B1>
        <Button mode="outline" onPress={cancel} spinner type="warning" vertical="L">
          Cancel Subscription
        </Button>
        <B1>{`You still have Velms Pro until ${expiryString}`}</B1>
      </ScreenSection>
    </Screen>
  );
}
