/*
 * Checks the offer rules without a screen: typing, validation, minimums, and the round trip from
 * form to offer and back. Most cases vary one cash form for a channel that takes at least 10 in
 * cash or 2 tokens.
 */
import '@/registerServices';

import { PaymentType, ReplyType } from '../store/SupervelmOffer';
import {
  buildOffer,
  createOfferForm,
  findOfferErrors,
  getOfferText,
  isSameOffer,
  readOffer,
} from './offerForm';

const linus = {
  guid: '1',
  username: 'linus',
  name: 'Linus',
  merchant: { service: 'stripe' },
  supervelm_settings: { min_cash: 10, min_offchain_tokens: 2 },
};
/**
 * An amount of 0 leaves the form's offer undefined, so the channel's minimum of 10 stands in for
 * it.
 */
const cash = createOfferForm({
  channel: linus,
  terms_agreed: true,
  payment_options: { amount: 0, payment_method_id: 'card', payment_type: PaymentType.cash },
});

/** Each key changes what the field holds, unless it is refused. */
const type = (keys: string) => [...keys].reduce((text, key) => readOffer(text + key) ?? text, '');

// Keys go in one at a time, which decides some rows: "0" stays while it is alone, then "01"
// becomes "1", and "0." becomes ".".
test.each([
  ['12.5', '12.5', undefined],
  ['12.50', '12.50', undefined],
  ['10', '10', undefined],
  ['012', '12', undefined],
  ['1x2', '12', undefined],
  ['9.99', '9.99', 'Offer must be greater than 10'],
  ['', '', 'Offer must be greater than 10'],
  ['12.505', '12.505', 'Must have less than 2 decimals'],
  ['1.2.3', '1.2.3', 'Offer is not valid'],
  ['0.', '.', 'Offer is not valid'],
  ['.5', '.5', 'Offer must be greater than 10'],
])('an offer typed as "%s"', (keys, text, error) => {
  const offer = type(keys);
  expect([offer, findOfferErrors({ ...cash, offer }).offer]).toEqual([text, error]);
});

test('a pasted number means what it says, or nothing', () => {
  // Pasted text arrives whole and ends in a digit, so readOffer lets it through; the stricter
  // pattern in findOfferErrors refuses it.
  expect(findOfferErrors({ ...cash, offer: readOffer('1e5') }).offer).toBe('Offer is not valid');
});

test('the smallest offer is that of the channel and the currency in force', () => {
  const others = { ...linus, supervelm_settings: { min_cash: 30, min_offchain_tokens: 5 } };
  const tokens = { ...cash, paymentMethod: PaymentType.tokens };
  expect(
    [cash, tokens, { ...cash, channel: others }, { ...cash, channel: undefined }].map(getOfferText),
  ).toEqual(['10', '2', '30', '0']);
});

test('what is missing is told, and the first of it first', () => {
  // Without a channel the minimum is 0 and the text "0", so no offer error appears. The cash
  // message replaces the one about a missing channel but keeps its first place.
  const form = { ...createOfferForm(), paymentMethod: PaymentType.cash };
  expect(Object.entries(findOfferErrors(form))).toEqual([
    ['username', 'Cannot receive cash offers'],
    ['card', 'Card is required'],
    ['termsAgreed', 'You have to agree to the Terms'],
  ]);
});

test('an offer that was opened and left as it is has not changed', () => {
  // The untouched form yields the amount 10, which reopens as the typed text "10" and builds the
  // same number again.
  const offer = buildOffer(cash);
  const reopened = createOfferForm(offer);
  expect(isSameOffer(buildOffer(reopened), offer)).toBe(true);
  expect(isSameOffer(buildOffer({ ...reopened, replyType: ReplyType.live }), offer)).toBe(false);
});
