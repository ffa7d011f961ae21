/*
 * Shows the payment method that a form will charge as one row, and opens from it a sheet to
 * choose, remove or add a card. One store per row is shared by the row and both sheets, so a
 * choice made in a sheet reaches the form through the store's onCardSelected and redraws whatever
 * observes it. The list sheet pushes the entry sheet, and the processor has to be running before
 * that one draws its card field.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { CardField } from '@/platform/cardPayments';
import { IconButton } from '../icons/IconButton';
import { InputBase, type InputBaseProps } from '../inputs/InputBase';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { CenteredLoading } from '../screens/CenteredLoading';
import { BottomSheetButton } from '../sheets/BottomSheetButton';
import { BottomSheetMenuItem } from '../sheets/BottomSheetMenuItem';
import { pushBottomSheet, type RouteSheetControls } from '../sheets/pushBottomSheet';
import { createCardSelectorStore, type CardSelectorStore } from './createCardSelectorStore';
import { describeCard, GIFTSCARD, type PaymentMethod } from './savedCards';

const styles = themedStyleSheet({
  row: ['rowJustifyStart', 'alignCenter', 'paddingRight3x'],
  option: ['flexContainer'],
  chosen: ['colorLink'],
  field: [{ alignSelf: 'center', width: '90%', height: 200, justifyContent: 'center' }],
});

export interface StripeCardSelectorProps extends Omit<
  InputBaseProps,
  'label' | 'value' | 'icon' | 'onPress'
> {
  /** Hears the card that is to be charged, also when it changes by itself, and nothing when none is left. */
  onCardSelected: (card?: PaymentMethod) => void;
  /** The card, or the gift credits, to begin with. */
  selectedCardId?: string;
  /** Offers gift credits, under this text. */
  creditLabel?: string;
  /** From then on the choice changes no more by itself. */
  onLoaded?: () => void;
}

/** The row of a form that says which card it charges, and opens the choice. */
export const StripeCardSelector = observer(function StripeCardSelector({
  onCardSelected,
  selectedCardId,
  creditLabel,
  onLoaded,
  ...row
}: StripeCardSelectorProps) {
  // Read on the first render alone: the store keeps that first callback and that first id,
  // whatever later renders pass.
  const [store] = useState(() => createCardSelectorStore({ onCardSelected, selectedCardId }));
  // The void keeps the promise from being returned, which React would take for a clean-up
  // function.
  useEffect(() => void store.init(), [store]);
  const { loaded } = store;
  // loaded turns true after a failed load too, and does not go back, so onLoaded is also called
  // when no card could be read.
  useEffect(() => {
    if (loaded) onLoaded?.();
  }, [loaded, onLoaded]);
  // The store has no title for gift credits, so the row takes creditLabel. This follows the prop
  // as it is now: a form that offers credits moves the row off them by passing the chosen card's
  // id back.
  const isCredit = selectedCardId === GIFTSCARD.id || (loaded && creditLabel && !selectedCardId);
  return (
    <InputBase
      {...row}
      icon="chevron-down"
      label={serviceLocator.i18n.t('orderReport.paymentMethod')}
      onPress={() => openCards(store, creditLabel)}
      value={isCredit ? creditLabel : store.currentCardTitle}
    />
  );
});

function openCards(store: CardSelectorStore, creditLabel?: string): void {
  // Nobody has to think that their cards are gone.
  if (store.hasFailed) void store.loadCards();
  // The reload above is not awaited, but has set isLoading by now, so an empty list opens on the
  // loading sign.
  pushBottomSheet({
    accessibilityLabel: serviceLocator.i18n.t('orderReport.paymentMethod'),
    safe: true,
    component: ({ close }) => <SavedCards close={close} creditLabel={creditLabel} store={store} />,
  });
}

interface SheetProps {
  store: CardSelectorStore;
  close: RouteSheetControls['close'];
}

const SavedCards = observer(function SavedCards({
  store,
  close,
  creditLabel,
}: SheetProps & { creditLabel?: string }) {
  const { i18n } = serviceLocator;
  // The form hears of the choice before the sheet starts to close.
  const choose = (id: string) => {
    store.selectCard(id);
    void close();
  };
  const getLook = (id: string) => ({
    accessibilityRole: 'radio' as const,
    'aria-checked': id === store.currentCardId,
    textStyle: id === store.currentCardId ? styles.chosen : undefined,
    onPress: () => choose(id),
  });
  return (
    <>
      {!!creditLabel && <BottomSheetMenuItem {...getLook(GIFTSCARD.id)} title={creditLabel} />}
      {store.isLoading && !store.cards.length && <CenteredLoading />}
      {store.cards.map((card) => (
        <View key={card.id} style={styles.row}>
          <BottomSheetMenuItem
            {...getLook(card.id)}
            style={styles.option}
            title={describeCard(card)}
          />
          <IconButton
            accessibilityLabel={`${i18n.t('delete')}: ${describeCard(card)}`}
            disabled={store.inProgress}
            name="close"
            onPress={() => store.removeCard(card)}
          />
        </View>
      ))}
      <BottomSheetButton action onPress={() => openNewCard(store)} text={i18n.t('wire.addCard')} />
      <BottomSheetButton onPress={close} text={i18n.t('cancel')} />
    </>
  );
});

async function openNewCard(store: CardSelectorStore): Promise<void> {
  // A key that is not known and a start that failed both come back as false, so one message serves
  // both.
  if (!(await store.startProcessor())) {
    showNotification(serviceLocator.i18n.t('cantReachServer'), 'danger');
    return;
  }
  // Completeness outlives the sheet in the store. Without this, a card typed in full and then
  // abandoned would offer the add button over an empty field.
  store.onCardChange(false);
  pushBottomSheet({
    accessibilityLabel: serviceLocator.i18n.t('wire.addCard'),
    safe: true,
    snapPoints: ['90%'],
    component: ({ close }) => <NewCard close={close} store={store} />,
  });
}

const NewCard = observer(function NewCard({ store, close }: SheetProps) {
  const { i18n, styles: theme } = serviceLocator;
  return (
    <>
      <CardField
        colors={{
          text: theme.getColor('PrimaryText'),
          placeholder: theme.getColor('SecondaryText'),
          error: theme.getColor('Alert'),
          background: theme.getColor('TertiaryBackground'),
          border: theme.getColor('SecondaryBackground'),
        }}
        onChange={store.onCardChange}
        style={styles.field}
      />
      {store.cardDetailsComplete ? (
        <BottomSheetButton
          action
          loading={store.inProgress}
          onPress={async () => {
            // After a false the sheet stays open with the card still entered, for another try.
            if (await store.addCard()) void close();
          }}
          text={i18n.t('wire.addCard')}
        />
      ) : (
        <BottomSheetButton onPress={close} text={i18n.t('cancel')} />
      )}
    </>
  );
});
