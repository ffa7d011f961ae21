/*
 * Shows the receiver address of a wallet as a QR code and as selectable text, together with its
 * label and balance. The wallet comes from the route if one was passed, otherwise from the shared
 * stores. The code, its accessibility label and the text are built from the same lowercase
 * address, so they cannot differ. An observer draws it again when observable wallet data changes.
 */
import { observer } from 'mobx-react-lite';

import type { RouteScreenProps } from '@/frame/navigation/routes';
import { LabeledComponent } from '@/kit/controls/LabeledComponent';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Screen } from '@/kit/screens/Screen';
import { MText } from '@/kit/typography/MText';
import { B2 } from '@/kit/typography/texts';
import { useStores } from '@/models/stores/useStores';
import { toPlainText } from '../shared/toPlainText';
import { getQRSize } from './getQRSize';
import { QrCode } from './QrCode';

const styles = themedStyleSheet({
  box: ['bgSecondaryBackground', { boxShadow: '0 2px 5px rgba(0, 0, 0, 0.25)' }],
  label: [{ fontSize: 15, marginBottom: 5 }],
  balance: ['fontXL'],
});

/** The address at which the member receives tokens on the chain; nothing without one. */
export default observer(function ReceiverAddressScreen({
  route,
}: RouteScreenProps<'ReceiverAddressScreen'>) {
  const { wallet } = useStores();
  const { receiver } = (route.params?.walletStore ?? wallet).wallet;
  // Lowercase drops the checksum that an Ethereum address can carry in its mixed case; the address
  // itself stays the same.
  const address = receiver.address?.toLowerCase();
  // Covers a missing address as well as an empty one. The hook stands above, since hooks must run
  // in the same order on each render.
  if (!address) return null;
  return (
    <Screen scroll>
      <InputContainer editable={false} placeholder="Address Label" value={receiver.label} />
      <Column align="centerBoth" vertical="XL">
        <Column bottom="L" containerStyle={styles.box}>
          <QrCode accessibilityLabel={address} size={getQRSize(0.5)} text={`ethereum:${address}`} />
        </Column>
        <B2 align="center" horizontal="L" selectable>
          {address}
        </B2>
      </Column>
      <Column horizontal="L">
        <LabeledComponent label="Balance" labelStyle={styles.label}>
          <MText style={styles.balance}>{toPlainText(receiver.balance)}</MText>
        </LabeledComponent>
      </Column>
    </Screen>
  );
});
