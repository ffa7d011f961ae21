/*
 * Lays out the form for a tip, with one tab for tokens and one for US dollars. The screen creates
 * one store and hands it to the form of the current tab; the fields write to it through its
 * setters and, as observers, read the amount, errors and payment back. The button in the header
 * calls confirmSend on that same store and shows as loading while the payment is being sent.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { IS_FROM_STORE, ONCHAIN_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { StripeCardSelector } from '@/kit/cards/StripeCardSelector';
import { CheckBox } from '@/kit/controls/CheckBox';
import { DismissKeyboard } from '@/kit/controls/DismissKeyboard';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { Column } from '@/kit/layout/Column';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { TopbarTabbar } from '@/kit/topbar/TopbarTabbar';
import { B1 } from '@/kit/typography/texts';
import { usePaymentNews } from '../usePaymentNews';
import { createFabScreenStore, type FabScreenStore } from './createFabScreenStore';
import { ChannelBannerAvatar, ChannelNameHeader } from './TipOwner';
import { VelmsSwitch } from './VelmsSwitch';

/**
 * Tokens must stay first, as the slice below keeps the first entry alone.
 */
const TABS = [
  { id: 'tokens', title: 'Tokens' },
  { id: 'usd', title: 'USD' },
] as const;
/** Apps from a store take no cards. */
const OFFERED_TABS = IS_FROM_STORE ? TABS.slice(0, 1) : TABS;

/** A tip for a channel: once or every month, in tokens or by a saved card. */
export default observer(function FabScreen({ route }: RouteScreenProps<'WireFab'>) {
  const { i18n } = serviceLocator;
  const { owner, onComplete } = route.params;
  // The member may have left before the payment has arrived.
  const close = useCloseOnce();
  // Created in the initialiser, so one store lives as long as the screen and keeps what was typed
  // from render to render. initialLoad gets the params of the first render; later ones do not
  // reach it.
  const [store] = useState(() => {
    const created = createFabScreenStore();
    created.initialLoad(owner, onComplete, close);
    return created;
  });
  usePaymentNews(store.wire.guid);
  const send = useSingleTap(() => {
    Keyboard.dismiss();
    return store.confirmSend();
  });
  return (
    <Screen safe>
      <ScreenHeader
        back
        extra={
          <Button
            loading={store.wire.sending}
            mode="flat"
            onPress={send}
            size="small"
            type="action"
          >
            {i18n.t('channel.fabSend')}
          </Button>
        }
        title={i18n.t('channel.fabPay')}
      />
      <FitScrollView>
        <DismissKeyboard>
          <ChannelBannerAvatar user={owner} />
          <ChannelNameHeader pay user={owner} />
          <TopbarTabbar current={store.tab} onChange={store.setTab} tabs={OFFERED_TABS} />
          {store.tab === 'tokens' ? <TipTokensForm store={store} /> : <TipUsdForm store={store} />}
        </DismissKeyboard>
      </FitScrollView>
    </Screen>
  );
});

interface FormProps {
  /**
   * Handed on whole: a component is drawn again for the fields it reads itself, so each reader
   * below has to be an observer.
   */
  store: FabScreenStore;
}

/**
 * The box for a monthly payment stands only beside offchain tokens; setTokenType clears recurring
 * for the others, so a hidden tick is not sent along. A balance of 0 is shown as 0, and the dash
 * stands for null or undefined.
 */
const TipTokensForm = observer(function TipTokensForm({ store }: FormProps) {
  const { i18n } = serviceLocator;
  // Changing the tab mounts the form anew, so the last amount is asked for on each change and not
  // just when the screen opens.
  useEffect(() => {
    store.getLastAmount();
    void store.getWalletBalance();
  }, [store]);
  const offchain = i18n.t('blockchain.offchain');
  return (
    <>
      <AmountField label="Tokens" store={store} />
      <Column horizontal="L" top="L">
        <B1 color="secondary">Wallet Type</B1>
        {ONCHAIN_ENABLED ? (
          <VelmsSwitch
            initialValue
            leftText={offchain}
            leftValue
            onSelectedValueChange={(isOffchain) => store.wire.setTokenType(isOffchain)}
            rightText={i18n.t('blockchain.onchain')}
            rightValue={false}
          />
        ) : (
          <B1>{offchain}</B1>
        )}
        <B1 color="secondary" top="L">
          Wallet Balance
        </B1>
        <B1>{String(store.walletBalance ?? '–')}</B1>
      </Column>
      {store.wire.offchain && <RepeatField store={store} />}
    </>
  );
});

const TipUsdForm = observer(function TipUsdForm({ store }: FormProps) {
  // The arrow passes on what getLastAmount returns, and React takes that for a cleanup: it may be
  // nothing or a function, but not a promise.
  useEffect(() => store.getLastAmount(), [store]);
  return (
    <>
      <AmountField label="USD" store={store} />
      <StripeCardSelector
        onCardSelected={store.setCard}
        selectedCardId={store.wire.paymentMethodId}
      />
      <RepeatField store={store} />
    </>
  );
});

/**
 * Both forms use this field with the same testID, which stays unique because one form is mounted
 * at a time.
 */
const AmountField = observer(function AmountField({ store, label }: FormProps & { label: string }) {
  return (
    <InputContainer
      error={store.errors.amount}
      keyboardType="decimal-pad"
      onChangeText={store.setAmount}
      placeholder={label}
      // It begins with an amount, which is not to stand before the one that is typed.
      selectTextOnFocus
      testID="fabTokensInput"
      value={String(store.amount)}
    />
  );
});

/**
 * The box keeps no state of its own: it shows recurring from the payment, so clearing that
 * elsewhere also clears the tick.
 */
const RepeatField = observer(function RepeatField({ store }: FormProps) {
  return (
    <Column horizontal="L" top="L">
      <B1 color="secondary">Repeat Payment Monthly</B1>
      <CheckBox
        accessibilityLabel="Repeat Payment Monthly"
        checked={store.wire.recurring}
        onPress={store.setRepeat}
        title={<B1>Repeat ?</B1>}
      />
    </Column>
  );
});
