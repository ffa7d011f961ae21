/*
 * Draws a box with a short text and a button, and leaves to the caller what a press does;
 * `LoadMore` uses it to show the spam comments.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { MPressable } from '@/kit/buttons/MPressable';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B2 } from '@/kit/typography/texts';

const styles = themedStyleSheet({
  box: [
    'border1x',
    'borderRadius5x',
    'bcolorPrimaryBorder',
    'margin4x',
    'padding4x',
    'gap3x',
    { flexDirection: 'row', alignItems: 'center' },
  ],
  text: ['flexContainer'],
});

/** Offers the comments that were held back. */
export function SpamPrompt({ onPress }: { onPress: () => void }) {
  const { i18n } = serviceLocator;
  // Box and button share one handler, so a press beside the button does the same. The box is given
  // no accessibility role of its own.
  return (
    <MPressable accessibilityRole="none" onPress={onPress} style={styles.box}>
      <B2 color="secondary" containerStyle={styles.text}>
        {i18n.t('comments.spamPrompt')}
      </B2>
      <Button mode="outline" onPress={onPress} size="small">
        {i18n.t('comments.spamPromptAction')}
      </Button>
    </MPressable>
  );
}
