/*
 * Drives the card store against a sandbox server, with the card processor and the question before
 * a removal mocked. Adding a card takes two steps that can fail apart: the processor confirms an
 * intent, then the server saves it. The later tests break one step or the other and check what a
 * second try does. openSelector does the common start and tells what the form would charge, read
 * from the last onCardSelected call.
 */
import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { confirmCard, startCardPayments } from '@/platform/cardPayments';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createCardSelectorStore } from './createCardSelectorStore';
import { initStripe } from './savedCards';

jest.mock('@/platform/cardPayments', () => ({
  startCardPayments: jest.fn(() => Promise.resolve()),
  confirmCard: jest.fn(),
}));
jest.mock('@/kit/sheets/Confirm', () => ({ confirm: () => Promise.resolve(true) }));

const sandbox = sandboxFor();
const toasts = collectToasts();
const ada = () => sandbox.state.members.lookUp('ada')!.guid;
const SAVE = 'api/v2/payments/stripe/paymentmethods/apply';

// Has to come first: the started processor is kept in savedCards for the whole file, and a
// store.init before this would have started it.
test('the processor starts once its key is known, and once only', async () => {
  const settings = jest.spyOn(serviceLocator.config, 'getSettings').mockReturnValueOnce(null);
  await expect(initStripe()).resolves.toBe(false);
  expect(startCardPayments).not.toHaveBeenCalled();
  settings.mockRestore();
  await expect(Promise.all([initStripe(), initStripe()])).resolves.toEqual([true, true]);
  expect(startCardPayments).toHaveBeenCalledTimes(1);
});

beforeEach(() => {
  sandbox.state.cards.of(ada()).forEach(({ id }) => sandbox.state.cards.remove(ada(), id));
  // Does the processor's part on the sandbox. An answer without a refusal means that the card was
  // taken in; an empty refusal would still count as one.
  jest.mocked(confirmCard).mockImplementation(async (secret) => {
    sandbox.state.cards.confirm(secret, 'visa');
    return {};
  });
});

/** Saves cards, of which the server names the last one first. */
async function openSelector(count: number, selectedCardId?: string) {
  const ids = Array.from({ length: count }, () => sandbox.state.cards.add(ada(), 'visa'));
  const onCardSelected = jest.fn();
  const store = createCardSelectorStore({ onCardSelected, selectedCardId });
  await store.init();
  // init does not wait for its intent; one that came late would replace the one a test is working
  // with.
  await waitFor(() => expect(store.intentKey).not.toBe(''));
  const getCharged = () => onCardSelected.mock.lastCall?.[0]?.id as string | undefined;
  return { store, ids, getCharged, onCardSelected };
}

test.each([
  { removed: 'another card', place: 0, left: 2 },
  { removed: 'the chosen card', place: 2, left: 1 },
])('$removed is removed: the row names the card that the form charges', async (example) => {
  const { store, ids, getCharged } = await openSelector(3);
  expect(store.cards.map(({ id }) => id)).toEqual(ids);
  expect(getCharged()).toBe(ids[2]);
  // At place 2 the chosen card goes, nothing moves up into its place, and the last of the two that
  // are left, at 1, is chosen.
  await store.removeCard(store.cards[example.place]!);
  expect(store.currentCardId).toBe(ids[example.left]);
  expect(getCharged()).toBe(ids[example.left]);
});

test('without the last card nothing is chosen, and no gift credits either', async () => {
  const { store, onCardSelected } = await openSelector(1);
  await store.removeCard(store.cards[0]!);
  expect(onCardSelected).toHaveBeenLastCalledWith(undefined);
  expect([store.isGiftCards(), store.currentCardTitle]).toEqual([false, undefined]);
});

test('gift credits are chosen where the form says so, whatever cards there are', async () => {
  // No card has this id, so the search falls back on the server's first; setCards looks for the
  // credits before it uses that.
  const { getCharged } = await openSelector(1, 'giftscard');
  expect(getCharged()).toBe('giftscard');
});

test('two cards are added in one visit; one that the network refuses to save can be tried again', async () => {
  const { store } = await openSelector(0);
  await expect(store.addCard()).resolves.toBe(true);
  sandbox.faults.add({ path: SAVE, status: 400, body: { status: 'error', message: 'Not now' } });
  await expect(store.addCard()).resolves.toBe(false);
  expect(toasts).toEqual(['Not now']);
  sandbox.faults.clear();
  await expect(store.addCard()).resolves.toBe(true);
  // Three tries but two confirmations: the refused save left its intent confirmed, and the third
  // try went straight to saving.
  expect(confirmCard).toHaveBeenCalledTimes(2);
  await waitFor(() => expect(store.cards).toHaveLength(2));
});

test('a card that is added is charged, whichever the form began with', async () => {
  const first = sandbox.state.cards.add(ada(), 'visa');
  const { store, getCharged } = await openSelector(0, first);
  expect(getCharged()).toBe(first);
  // Saving forgets the id the form began with; otherwise the reload would choose that card again.
  await store.addCard();
  await waitFor(() => expect(store.cards).toHaveLength(2));
  expect(getCharged()).toBe(store.cards.find(({ id }) => id !== first)!.id);
});

test('a card that the processor has taken in without an answer can be entered again', async () => {
  const { store } = await openSelector(0);
  jest.mocked(confirmCard).mockImplementationOnce(async (secret) => {
    sandbox.state.cards.confirm(secret, 'visa');
    return { refusal: 'There was a problem with the connection' };
  });
  await expect(store.addCard()).resolves.toBe(false);
  await expect(store.addCard()).resolves.toBe(true);
  await waitFor(() => expect(store.cards).toHaveLength(1));
});

test('another card that is entered after a refusal is the one that is saved', async () => {
  const { store } = await openSelector(0);
  sandbox.faults.add({ path: SAVE, status: 400, times: 1 });
  await expect(store.addCard()).resolves.toBe(false);

  jest.mocked(confirmCard).mockImplementationOnce(async (secret) => {
    sandbox.state.cards.confirm(secret, 'mastercard');
    return {};
  });
  // The false, as when the field is edited, drops the confirmed intent, so the next try confirms
  // the new card. autoBind lets the method be passed on its own.
  [false, true].forEach(store.onCardChange);
  await expect(store.addCard()).resolves.toBe(true);
  await waitFor(() => expect(store.cards).toMatchObject([{ card_brand: 'mastercard' }]));
});

test('a card is not called saved because others are there, which the app had not seen', async () => {
  sandbox.faults.add({ path: 'api/v2/payments/stripe/paymentmethods', status: 500, times: 1 });
  const { store } = await openSelector(2);
  expect(store.cards).toHaveLength(0);
  sandbox.faults.add({ path: SAVE, drop: true });
  // The server is counted afresh before saving: 2 cards, and still 2 after. Measured against the
  // store's 0, the old cards would have passed for the new one.
  await expect(store.addCard()).resolves.toBe(false);
});
