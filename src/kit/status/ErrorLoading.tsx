import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useRenewedSession } from '@/network/sessions/useRenewedSession';

import { ButtonComponent } from '../buttons/ButtonComponent';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { B1 } from '../typography/texts';

const styles = themedStyleSheet({
  container: ['padding3x', 'flexColumnCentered', 'marginTop2x', { marginBottom: 120 }],
  inverted: ['padding3x', 'flexColumnCentered', 'marginTop2x', { marginTop: 120 }],
  offline: ['fontM', 'colorSecondaryText'],
});

export interface ErrorLoadingProps {
  /** What could not be loaded. */
  message: string;
  tryAgain: () => void;
  /** For lists that grow upwards: leaves the free space above instead of below. */
  inverted?: boolean;
}

/** In the place of what could not be loaded. Says so when the device is offline. */
export const ErrorLoading = observer(function ErrorLoading({
  message,
  tryAgain,
  inverted,
}: ErrorLoadingProps) {
  const { i18n } = serviceLocator;
  const { isConnected } = serviceLocator.resolve('connectivity');
  useRenewedSession(tryAgain);
  return (
    <View style={inverted ? styles.inverted : styles.container}>
      <B1 align="center" bottom="XL" font="bold">
        {`${message.replace(/\.$/, '')}. `}
        {!isConnected && <MText style={styles.offline}>{i18n.t('noInternet')}</MText>}
      </B1>
      <ButtonComponent align="center" onPress={tryAgain}>
        {i18n.t('tryAgain')}
      </ButtonComponent>
    </View>
  );
});
