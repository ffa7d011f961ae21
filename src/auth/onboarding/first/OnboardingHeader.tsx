import { ScreenSection } from '@/kit/screens/ScreenSection';
import { B1, H3 } from '@/kit/typography/texts';

interface OnboardingHeaderProps {
  title: string;
  description: string;
}

export function OnboardingHeader({ title, description }: OnboardingHeaderProps) {
  return (
    <ScreenSection vertical="L">
      <H3 accessibilityRole="header" align="center">
        {title}
      </H3>
      <B1 align="center" top="M">
        {description}
      </B1>
    </ScreenSection>
  );
}
