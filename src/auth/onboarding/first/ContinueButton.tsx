/*
 * Draws the large button that leaves a step; the step passes the handler and decides through
 * `disabled` when it may be pressed.
 */
import { Button } from '@/kit/buttons/Button';
import { ScreenSection } from '@/kit/screens/ScreenSection';

interface ContinueButtonProps {
  onPress: () => void;
  disabled?: boolean;
}

/** At the bottom of every step. */
export const ContinueButton = (props: ContinueButtonProps) => (
  <ScreenSection bottom="L">
    <Button {...props} mode="solid" size="large" type="action">
      Continue
    </Button>
  </ScreenSection>
);
