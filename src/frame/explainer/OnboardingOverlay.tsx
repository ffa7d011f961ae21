/*
 * Lays an explanation written by editors over a screen until the member dismisses it. useExplainer
 * supplies the content and the dismissal, and useRoomBelowHeader the paddings that keep the
 * layer's content clear of the header. Pressing the button runs the mutation, whose success
 * updates the query cache, and that renders this component again with nothing to show.
 */
import { StyleSheet } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';

import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { useExiting } from '@/kit/layout/useExiting';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { MarkDown } from '@/kit/text/MarkDown';
import { B1, H4 } from '@/kit/typography/texts';

import { useExplainer } from './useExplainer';
import { useRoomBelowHeader } from './useRoomBelowHeader';

const styles = themedStyleSheet({
  layer: ['bgPrimaryBackground', StyleSheet.absoluteFill],
  content: ['marginTop12x', 'padding6x', { flexGrow: 1 }],
  secondary: ['colorSecondaryText', 'fontM'],
});

interface OnboardingOverlayProps {
  /** The key of the part of the app that is explained. */
  type: string;
  disableLinks?: boolean;
}

/** Explains a screen to a member who opens it for the first time. The screen draws it last. */
export function OnboardingOverlay({ type, disableLinks }: OnboardingOverlayProps) {
  const { explainer, dismissed, onDismiss } = useExplainer(type);
  const room = useRoomBelowHeader();
  const exiting = useExiting(() => new FadeOut());
  // An unanswered dismissal query counts as dismissed, since undefined is not null, so nothing
  // shows before the answer. The return has to stay below the hooks, which React needs in the same
  // order on each render. It also takes the Animated.View away, which is what sets off the fade.
  if (!explainer || dismissed) return null;

  // Editors may leave gaps: an empty entry is skipped, and a blank button text becomes "Continue".
  const { subtitle, section, continueButton } = explainer;
  return (
    <Animated.View exiting={exiting} style={[styles.layer, room]}>
      <FitScrollView contentContainerStyle={styles.content}>
        <H4 accessibilityRole="header" bottom="L">
          {subtitle}
        </H4>
        {section?.map(
          (entry, index) =>
            entry && (
              <Row key={index} bottom="M">
                <Icon name={entry.icon as IconName} right="M" size={20} top="XS" />
                <Column flex>
                  <B1 font="bold">{entry.title}</B1>
                  <MarkDown disableLinks={disableLinks} textStyle={styles.secondary}>
                    {entry.description?.trim() ?? ''}
                  </MarkDown>
                </Column>
              </Row>
            ),
        )}
        <Button
          mode="outline"
          onPress={onDismiss}
          spinner
          testID="dismissButton"
          top="L"
          type="action"
        >
          {continueButton?.text || 'Continue'}
        </Button>
      </FitScrollView>
    </Animated.View>
  );
}
