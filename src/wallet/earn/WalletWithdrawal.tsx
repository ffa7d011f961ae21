/*
 * A plain screen with a picture, a translated title and a fixed English sentence that the feature
 * is off; it takes no props and starts no transfer.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { B1 } from '@/kit/typography/texts';
import withdrawalbg from '../../../assets/images/withdrawalbg.svg';
import { ModalScreen } from './ModalScreen';

/** Stands where tokens will be moved to the blockchain. */
export default function WalletWithdrawal() {
  return (
    <ModalScreen
      source={withdrawalbg}
      testID="WalletWithdrawal"
      title={serviceLocator.i18n.t('wallet.transferToOnchain')}
    >
      <B1 horizontal="XL" vertical="XL">
        This functionality is disabled
      </B1>
    </ModalScreen>
  );
}
