/*
 * Covers its parent with a three-step explanation until it is dismissed, and draws nothing from
 * then on. The type picks the icons, the texts and the key under which the dismissal is kept. The
 * button dismisses first and then tells the parent through onDismiss.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';

import { GradientButton } from '@/channels/buttons/GradientButton';
import { useDismissible } from '@/feeds/lists/useDismissible';
import { APP_URI, IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { shieldApp } from '@/kit/buttons/AppShield';
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useExiting } from '@/kit/layout/useExiting';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { Link } from '@/kit/text/Link';
import { B1, B2, H3 } from '@/kit/typography/texts';

const styles = themedStyleSheet({
  layer: ['bgPrimaryBackground', StyleSheet.absoluteFill],
  content: ['paddingHorizontal4x', 'paddingVertical6x', { flexGrow: 1 }],
});

/**
 * Each list needs one icon for each entry of STEPS, since the step number less one is the index:
 * step 3 of a consumer takes "date-range".
 */
const ICONS = {
  producer: ['money', 'sms', 'delete'],
  consumer: ['money', 'sms', 'date-range'],
} as const;
const STEPS = [1, 2, 3] as const;

interface SupervelmOnboardingOverlayProps {
  /** Who makes offers, or who receives them. */
  type: keyof typeof ICONS;
  /**
   * Runs on a press of the button, not when the overlay was dismissed earlier and never appears.
   */
  onDismiss?: () => void;
  /**
   * Comes after the layer style, so it can override it.
   */
  style?: StyleProp<ViewStyle>;
}

/** Tells how paid replies work, until the member has closed it. */
export const SupervelmOnboardingOverlay = observer(function SupervelmOnboardingOverlay({
  type,
  onDismiss,
  style,
}: SupervelmOnboardingOverlayProps) {
  const { i18n } = serviceLocator;
  // Producer and consumer have keys of their own, so closing one explanation leaves the other to
  // be shown.
  const { isDismissed, dismiss } = useDismissible(`supervelm:onboarding:${type}`);
  const exiting = useExiting(() => new FadeOut());
  // Has to stay below the hooks: they must run in the same order on each render, also on the one
  // after the dismissal.
  if (isDismissed) return null;

  // Apple's shop wants other words where money is named.
  const getText = (key: string, hasVariant = false) =>
    i18n.tf(`supervelm.onboarding.${type}.${key}${IS_IOS && hasVariant ? '-iOS' : ''}`, '');
  // On iOS the consumer title and the first subtitle of both types use a variant, such as
  // "steps.1.subtitle-iOS"; the producer title does not.
  return (
    <Animated.View exiting={exiting} style={[styles.layer, style]}>
      <FitScrollView contentContainerStyle={styles.content}>
        <H3 accessibilityRole="header" bottom="XL">
          {getText('title', type === 'consumer')}
        </H3>
        {STEPS.map((step) => (
          <Row key={step} bottom="XL">
            <Icon name={ICONS[type][step - 1]!} right="M" size={30} />
            <Column flex>
              <B1 font="bold">{getText(`steps.${step}.title`)}</B1>
              <B2 color="secondary">
                {getText(`steps.${step}.subtitle`, step === 1)}
                {type === 'producer' && step === 1 && (
                  <>
                    {' '}
                    <Link url={`${APP_URI}p/terms`}>{getText('steps.1.seeTerms')}</Link>
                  </>
                )}
              </B2>
            </Column>
          </Row>
        ))}
        <Column flex />
        <GradientButton
          onPress={() => {
            // An offer may lie below, with the button that declines it.
            shieldApp();
            // The parent is told after the dismissal; the compose screen uses that moment to focus
            // its amount field.
            dismiss();
            onDismiss?.();
          }}
          testID="dismissButton"
          title="Continue"
        />
      </FitScrollView>
    </Animated.View>
  );
});
