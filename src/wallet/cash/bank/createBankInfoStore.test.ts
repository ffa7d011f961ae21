/*
 * Checks the store behind the payout forms: what it demands by country, what it blanks after a
 * change of country, and what outlasts a visit. `fillIn` makes a store with the answers common to
 * all countries, and `findMissing` runs the store's own records through its validation.
 */
import '@/registerServices';
import { createWalletStore } from '../../createWalletStore';
import { allowedCountries, countryList } from './countries';
import { createBankInfoStore } from './createBankInfoStore';

/**
 * The numbers must be real for their country, not just for its calling code: the US and Canada
 * share +1, and 506 is a Canadian area code.
 */
const PHONES: Record<string, string> = {
  US: '+12015550123',
  GB: '+447400123456',
  HK: '+85251234567',
  SG: '+6581234567',
  IE: '+353850123456',
  IN: '+918123456789',
  CA: '+15062345678',
};

function fillIn(country: string) {
  const store = createBankInfoStore(createWalletStore());
  store.setCountry(country);
  store.setFirstName('Ada');
  store.setLastName('Lovelace');
  store.setDob('1815-12-10');
  store.setPhoneNumber(PHONES[country]!);
  store.setAddress('12 St James Square');
  // This is a toggle, so a second call would take the consent back.
  store.setStripeAgree();
  store.setIban('000123456789');
  return store;
}

/** The fields that are still missing from a form with all that every country asks for. */
const findMissing = (store: ReturnType<typeof fillIn>) => {
  // The bank fields come first in the merged record, which is why `routingNumber` leads the list
  // expected for the US.
  const record = { ...store.getBankRecord(), ...store.getAccountRecord() };
  return Object.keys(record).filter((field) => !store.validate(record, field as never));
};

test.each([
  ['US', ['routingNumber', 'ssn', 'city', 'state', 'postCode']],
  ['GB', ['city', 'postCode']],
  ['HK', ['personalIdNumber', 'city']],
  ['SG', ['personalIdNumber', 'postCode']],
  ['IE', ['city', 'state']],
  ['IN', ['city', 'postCode']],
  ['CA', ['city', 'state', 'postCode']],
])('%s also asks for %j', (country, fields) => {
  const store = fillIn(country);
  expect(findMissing(store)).toEqual(fields);
  // Any text will do, as these fields are only checked for being filled in.
  for (const field of fields) Object.assign(store.details, { [field]: 'A1' });
  expect(findMissing(store)).toEqual([]);
  // A valid number from abroad must fail, so GB gets the Irish one and the others the British.
  store.setPhoneNumber(PHONES[country === 'GB' ? 'IE' : 'GB']!);
  expect(findMissing(store)).toEqual(['phoneNumber']);
});

test('what another country asked for is not sent to this one', () => {
  const store = fillIn('US');
  store.setSsn('6789');
  store.setState('Ohio');
  store.setCity('Columbus');
  store.setCountry('SG');
  // The values stay in `details` and are blanked just in the record, so going back to the US
  // brings them out again.
  expect(store.getAccountRecord()).toMatchObject({ ssn: '', state: '', city: '' });
  store.setCountry('US');
  expect(store.getAccountRecord()).toMatchObject({ ssn: '6789', state: 'Ohio', city: 'Columbus' });
});

test('who leaves halfway finds all but the secrets again', () => {
  const wallet = createWalletStore();
  const first = createBankInfoStore(wallet);
  first.setCity('Columbus');
  first.setSsn('6789');
  first.keep();
  wallet.forgetStripeAccount();
  // The new store starts from a copy of the wallet's details, into which `keep` wrote the city but
  // not the `ssn`.
  expect(createBankInfoStore(wallet).details).toMatchObject({ city: 'Columbus', ssn: null });
});

test('each country in which money can be received has a name', () => {
  const { allowedCountriesBankAccount: allowed } = allowedCountries;
  const offered = countryList.filter(({ code }) => allowed.includes(code));
  // A shorter list would mean that an allowed code is absent from `countryList`.
  expect(offered).toHaveLength(allowed.length);
  expect(offered.at(-1)).toEqual({ code: 'US', name: 'United States' });
  expect(countryList.filter(({ name }) => !name)).toEqual([]);
});
