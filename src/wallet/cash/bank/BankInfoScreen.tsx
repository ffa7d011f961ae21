/*
 * Loads the member's payout account first and then shows one of two forms: for opening an account,
 * or for adding a bank to it. Both share one form store and one save button. Saving validates the
 * record, sends it through the wallet store, and either moves on to the bank form, as hasAccount
 * turns true, or closes the screen.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { isUserError } from '@/foundation/errors/UserError';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation, RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { useSaveButton } from '@/kit/buttons/useSaveButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { useStores } from '@/models/stores/useStores';
import type { WalletStore } from '../../createWalletStore';
import { BankAccountForm } from './BankAccountForm';
import { createBankInfoStore } from './createBankInfoStore';
import { getFriendlyFormKeys } from './getFriendlyFormKeys';
import { PayoutAccountForm } from './PayoutAccountForm';

/** The way to cash payouts that does not leave the app. */
export default observer(function BankInfoScreen({
  navigation,
  route,
}: RouteScreenProps<'BankInfoScreen'>) {
  const stores = useStores();
  // A wallet handed over by the route comes first, so that its owner sees the new account too;
  // otherwise the shared one is used.
  const wallet = route.params?.walletStore ?? stores.wallet;
  const [hasFailed, setFailed] = useState(false);
  const lookUp = useCallback(async () => {
    // Cleared before each attempt, so that a retry shows the loading state instead of the old
    // error.
    setFailed(false);
    const { loaded } = await wallet.loadStripeAccount();
    setFailed(!loaded);
  }, [wallet]);
  useEffect(() => {
    if (!wallet.stripeDetails.loaded) void lookUp();
  }, [wallet, lookUp]);

  // Before that, somebody who has an account might be asked to open another.
  if (wallet.stripeDetails.loaded) return <Forms navigation={navigation} wallet={wallet} />;
  return (
    <Screen>
      {hasFailed ? (
        <ErrorLoading message={serviceLocator.i18n.t('cantLoad')} tryAgain={() => void lookUp()} />
      ) : (
        <CenteredLoading />
      )}
    </Screen>
  );
});

/**
 * A component of its own, mounted once the details are loaded, so that the form store is created
 * from a wallet that already knows them.
 */
const Forms = observer(function Forms({
  navigation,
  wallet,
}: {
  navigation: AppNavigation;
  wallet: WalletStore;
}) {
  const { i18n, log } = serviceLocator;
  const [store] = useState(() => createBankInfoStore(wallet));
  // The effect does nothing on mounting: store.keep is returned as its cleanup and runs when the
  // form goes away.
  useEffect(() => store.keep, [store]);
  const { hasAccount } = wallet.stripeDetails;
  const friendlyFormKeys = getFriendlyFormKeys(store);
  const close = useCloseOnce();

  // Gives the first field, in the record's own order, that does not pass, or undefined if all do.
  // Checking goes against the whole record, as a field may depend on another, such as a phone
  // number on the country.
  const findMistake = (record: Parameters<typeof store.validate>[0]) => {
    const fields = Object.keys(record) as (keyof typeof friendlyFormKeys)[];
    return fields.find((field) => !store.validate(record, field));
  };
  const save = useSingleTap(async () => {
    // Undefined without an account, and that decides the rest of the save: what is validated,
    // which request is sent and whether the screen closes.
    const bank = hasAccount ? store.getBankRecord() : undefined;
    const account = store.getAccountRecord();
    const mistake = findMistake(bank ?? account);
    if (mistake) {
      const input = friendlyFormKeys[mistake];
      showNotification(i18n.t('wallet.bank.check', { input }), 'info', 3000);
      // Leaves before loading is set, so there is nothing to undo here.
      return;
    }
    store.setLoading(true);
    store.keep();
    try {
      await (bank ? wallet.addStripeBank(bank) : wallet.createStripeAccount(account));
      // Reached after a success only; a failed save leaves the entries in place for another try.
      store.startOver();
      // Opening the account is just the first step, so the screen stays for the bank.
      if (bank) close();
    } catch (failure) {
      // An aborted request ends silently, with neither a log entry nor a toast.
      if (isAbort(failure)) return;
      log.exception('[BankInfoScreen] createStripeAccount', failure);
      // Logged, but this screen adds no toast of its own.
      if (isUserError(failure)) return;
      showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'danger');
    } finally {
      // Runs after the early returns in the catch as well, so the form does not stay covered by
      // the loading state.
      store.setLoading(false);
    }
  });
  useSaveButton(navigation, { onPress: save });

  const Form = hasAccount ? BankAccountForm : PayoutAccountForm;
  return (
    // The form stays below, for a save that fails.
    <Screen safe edges={['bottom']} loading={store.loading}>
      <Form friendlyFormKeys={friendlyFormKeys} localStore={store} />
    </Screen>
  );
});
