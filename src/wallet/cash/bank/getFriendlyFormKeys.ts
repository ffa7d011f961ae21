/*
 * Words the labels of the payout forms for the country that the store holds. They are plain
 * strings, so a later change of country needs a new call. `isCountry` can be taken out of the
 * store because its methods are bound.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { BankInfoStore, FormField } from './createBankInfoStore';

/**
 * `gender` is sent empty and has no input. A new form field without a label fails to compile.
 */
type FormLabels = Record<Exclude<FormField, 'gender'>, string>;

/** What the form for payouts gives to each of its fields. */
export interface BankFormProps {
  localStore: BankInfoStore;
  friendlyFormKeys: FormLabels;
}

/** What the fields are called in the chosen country. */
export function getFriendlyFormKeys({ isCountry }: BankInfoStore): FormLabels {
  const { i18n } = serviceLocator;
  // Countries other than the US share one wording. For the personal number, all but HK get the
  // `nric` label, which matters just for SG, the other country that asks for it.
  const isUS = isCountry(['US']);
  return {
    country: i18n.t('wallet.bank.country'),
    firstName: i18n.t('wallet.bank.firstName'),
    lastName: i18n.t('wallet.bank.lastName'),
    dob: i18n.t('wallet.bank.dob'),
    ssn: i18n.t('wallet.bank.ssn'),
    personalIdNumber: i18n.t(isCountry(['HK']) ? 'wallet.bank.hkid' : 'wallet.bank.nric'),
    street: i18n.t('wallet.bank.address'),
    city: i18n.t('wallet.bank.town'),
    state: i18n.t(isUS ? 'wallet.bank.state' : 'wallet.bank.province'),
    postCode: i18n.t(isUS ? 'wallet.bank.zip' : 'wallet.bank.postal'),
    stripeAgree: `${i18n.t('wallet.bank.agree')} ${i18n.t('wallet.bank.ssa')}`,
    accountNumber: i18n.t('wallet.bank.iban'),
    routingNumber: i18n.t('wallet.bank.sortCode'),
    phoneNumber: i18n.t('wallet.bank.phoneNumber'),
  };
}
