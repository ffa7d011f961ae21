/*
 * Draws the title and description at the top of a step, with a Skip link if asked for. The header
 * decides nothing itself: the step passes `onSkip` and chooses where it leads.
 */
import { View } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { ScreenSection } from '@/kit/screens/ScreenSection';
import { B1, H3, H4 } from '@/kit/typography/texts';

/**
 * Positioned absolutely, the link takes no room in the layout and the title stays centred.
 */
const styles = themedStyleSheet({ skip: ['positionAbsoluteTopRight'] });

interface OnboardingHeaderProps {
  title?: string;
  description?: string;
  /** Moves the description away from the title. */
  spaced?: boolean;
  /** Shows a link to go on without an answer. */
  skip?: boolean;
  /**
   * Has an effect only together with `skip`, since the link is not drawn without it.
   */
  onSkip?: () => void;
}

export function OnboardingHeader({
  title,
  description,
  spaced,
  skip,
  onSkip,
}: OnboardingHeaderProps) {
  return (
    <ScreenSection vertical="L">
      <H3 accessibilityRole="header" align="center">
        {title}
      </H3>
      {skip && (
        <View style={styles.skip}>
          <H4 align="center" color="link" font="medium" onPress={onSkip}>
            Skip
          </H4>
        </View>
      )}
      <B1 align="center" top={spaced ? 'XL' : 'M'}>
        {description}
      </B1>
    </ScreenSection>
  );
}
