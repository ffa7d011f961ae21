import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useRenewedSession } from '@/network/sessions/useRenewedSession';

import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';

const styles = themedStyleSheet({
  error: ['colorSecondaryText', 'textCenter', 'fontL', 'marginVertical4x'],
  tryAgain: ['colorLink'],
});

/** In the place of a part of a screen that could not be loaded; a press tries again. */
export function LoadingFailed({ onPress }: { onPress: () => void }) {
  const { i18n } = serviceLocator;
  useRenewedSession(onPress);
  return (
    <MText accessibilityRole="button" onPress={onPress} style={styles.error}>
      {`${i18n.t('error')}\n`}
      <MText style={styles.tryAgain}>{i18n.t('tryAgain')}</MText>
    </MText>
  );
}
