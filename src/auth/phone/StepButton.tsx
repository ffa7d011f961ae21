/*
 * Gives the buttons of both phone steps one look.
 */
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

const styles = themedStyleSheet({
  button: [
    'marginTop8x',
    'bgPrimaryBackgroundHighlight',
    'width80',
    { paddingVertical: 18, borderRadius: 30 },
  ],
});

interface StepButtonProps {
  loading: boolean;
  /**
   * Any result is accepted, so the store's async actions fit without a wrapper.
   */
  onPress: () => unknown;
  children: string;
}

/** Ends a step of the phone's validation. */
export function StepButton({ children, ...buttonProps }: StepButtonProps) {
  // The style and text come after the spread, so the passed props cannot replace them.
  return <LegacyButton {...buttonProps} containerStyle={styles.button} text={children} />;
}
