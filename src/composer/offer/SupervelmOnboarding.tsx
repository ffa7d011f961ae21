/*
 * Shows three steps on how offers work, over whatever lies beneath, with a button at the end. It
 * remembers nothing: the button only calls onDismiss, and the parent has to take the overlay away,
 * at which point it fades out.
 */
import { StyleSheet } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { B1, B2, H3 } from '@/kit/typography/texts';

/**
 * The content grows to at least the height of the view, which lets the empty flex column push the
 * button to the bottom; longer content scrolls.
 */
const styles = themedStyleSheet({
  layer: ['bgPrimaryBackground', StyleSheet.absoluteFill],
  content: ['paddingHorizontal4x', 'paddingVertical6x', { flexGrow: 1 }],
});

/**
 * The number is part of the translation keys as well as the React key, so step 2 reads
 * "steps.2.title" and "steps.2.subtitle".
 */
const STEPS = [
  { step: 1, icon: 'money' },
  { step: 2, icon: 'sms' },
  { step: 3, icon: 'date-range' },
] as const;

/** Tells somebody who makes their first offer how offers work. */
export function SupervelmOnboardingOverlay({ onDismiss }: { onDismiss: () => void }) {
  const { i18n } = serviceLocator;
  // Only the title and the subtitle of step 1 take this suffix, as in "title-iOS"; the other texts
  // are the same on both platforms.
  const platform = IS_IOS ? '-iOS' : '';
  return (
    <Animated.View exiting={FadeOut} style={styles.layer}>
      <FitScrollView contentContainerStyle={styles.content}>
        <H3 accessibilityRole="header" bottom="XL">
          {i18n.t(`supervelm.onboarding.consumer.title${platform}`)}
        </H3>
        {STEPS.map(({ step, icon }) => (
          <Row key={step} bottom="XL">
            <Icon name={icon} right="M" size={30} />
            <Column flex>
              <B1 font="bold">{i18n.t(`supervelm.onboarding.consumer.steps.${step}.title`)}</B1>
              <B2 color="secondary">
                {step === 1
                  ? i18n.t(`supervelm.onboarding.consumer.steps.1.subtitle${platform}`)
                  : i18n.t(`supervelm.onboarding.consumer.steps.${step}.subtitle`)}
              </B2>
            </Column>
          </Row>
        ))}
        <Column flex />
        <Button mode="outline" onPress={onDismiss} testID="dismissButton" type="action">
          Continue
        </Button>
      </FitScrollView>
    </Animated.View>
  );
}
