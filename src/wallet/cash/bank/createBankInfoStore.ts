import dayjs from 'dayjs';
import { pick } from 'es-toolkit/object/pick';
import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js/max';
import { observable } from 'mobx';

import '@/foundation/i18n/dates';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import type { WalletStore } from '../../createWalletStore';
import type { PayoutDetails } from '../../payoutDetails';

const ACCOUNT_FIELDS = [
  'country',
  'firstName',
  'lastName',
  'gender',
  'dob',
  'phoneNumber',
  'ssn',
  'personalIdNumber',
  'street',
  'city',
  'state',
  'postCode',
  'stripeAgree',
] as const;
const BANK_FIELDS = ['country', 'accountNumber', 'routingNumber', 'phoneNumber'] as const;

/** Who leaves halfway finds these again. The others are secrets. */
const KEPT_FIELDS = [
  'country',
  'firstName',
  'lastName',
  'dob',
  'phoneNumber',
  'street',
  'city',
  'state',
  'postCode',
] as const;

export type FormField = (typeof ACCOUNT_FIELDS | typeof BANK_FIELDS)[number];
type FormValues = PayoutDetails & { gender: string; stripeAgree: boolean };
type FormRecord = Partial<Pick<FormValues, FormField>>;

type Countries = Partial<Record<FormField, readonly string[]>>;

/** All that is not in these tables is asked for, and needed, everywhere. */
const ASKED_ONLY_IN: Countries = {
  ssn: ['US'],
  routingNumber: ['US'],
  personalIdNumber: ['HK', 'SG'],
  state: ['US', 'AU', 'CA', 'IE', 'IN'],
};
const NOT_ASKED_IN: Countries = { city: ['SG'] };
const OPTIONAL_IN: Countries = { postCode: ['HK', 'IE'], state: ['IN'] };

/** What a member types into the forms for payouts. Secrets leave the screen for the server alone. */
export function createBankInfoStore(wallet: WalletStore) {
  const isSameAccount = new LoadGuard().start();
  return observable(
    {
      /** It is being saved. */
      loading: false,
      stripeAgree: false,
      wallet,
      details: { ...wallet.stripeDetails } as PayoutDetails,

      get dob(): Date | undefined {
        return this.details.dob ? dayjs.utc(this.details.dob).toDate() : undefined;
      },

      setLoading(loading: boolean): void {
        this.loading = loading;
      },
      setStripeAgree(): void {
        this.stripeAgree = !this.stripeAgree;
      },
      setCountry(country: string): void {
        this.details.country = country;
      },
      setFirstName(name: string): void {
        this.details.firstName = name;
      },
      setLastName(name: string): void {
        this.details.lastName = name;
      },
      setDob(day: string): void {
        this.details.dob = day;
      },
      setPhoneNumber(number: string): void {
        this.details.phoneNumber = number;
      },
      setPersonalId(id: string): void {
        this.details.personalIdNumber = id;
      },
      setSsn(ssn: string): void {
        this.details.ssn = ssn;
      },
      setAddress(street: string): void {
        this.details.street = street;
      },
      setCity(city: string): void {
        this.details.city = city;
      },
      setState(state: string): void {
        this.details.state = state;
      },
      setPostCode(code: string): void {
        this.details.postCode = code;
      },
      setIban(number: string): void {
        this.details.accountNumber = number;
      },
      setSortCode(code: string): void {
        this.details.routingNumber = code;
      },

      isCountry(codes: readonly string[]): boolean {
        return codes.includes(this.details.country);
      },

      /** Whether the chosen country wants to know it. */
      isAsked(field: FormField): boolean {
        const only = ASKED_ONLY_IN[field];
        return (!only || this.isCountry(only)) && !this.isCountry(NOT_ASKED_IN[field] ?? []);
      },

      /** Whether the chosen country takes what the record says there. */
      validate(record: FormRecord, field: FormField): boolean {
        if (field === 'gender') return true;
        if (field === 'phoneNumber') return isPhoneOf(record.country ?? '', record.phoneNumber);
        const isFree = !this.isAsked(field) || this.isCountry(OPTIONAL_IN[field] ?? []);
        return isFree || Boolean(record[field]);
      },

      /** What opens an account; empty where the chosen country does not ask. */
      getAccountRecord() {
        return this.collect(ACCOUNT_FIELDS);
      },
      getBankRecord() {
        return this.collect(BANK_FIELDS);
      },
      collect<Field extends FormField>(fields: readonly Field[]): Pick<FormValues, Field> {
        const values: FormValues = { ...this.details, gender: '', stripeAgree: this.stripeAgree };
        return Object.fromEntries(
          fields.map((field) => [field, this.isAsked(field) ? values[field] : '']),
        ) as never;
      },

      /** For the next visit, and for what the server does not send back. */
      keep(): void {
        if (isSameAccount()) Object.assign(wallet.stripeDetails, pick(this.details, KEPT_FIELDS));
      },
      /** The server has it all now: what it told is shown, and the secrets are forgotten. */
      startOver(): void {
        this.details = { ...wallet.stripeDetails };
      },
    },
    { wallet: false },
    { autoBind: true },
  );
}

export type BankInfoStore = ReturnType<typeof createBankInfoStore>;

/** Countries may share a calling code, so the number has to be one of that very country. */
function isPhoneOf(country: string, number = ''): boolean {
  const phone = parsePhoneNumberFromString(number, country as CountryCode);
  return phone !== undefined && phone.country === country && phone.isValid();
}
