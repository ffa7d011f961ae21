import { type CountryCode, getCountries, getCountryCallingCode } from 'libphonenumber-js/max';
import { type Ref, useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { type SelectorControls, SelectorV2 } from '../sheets/SelectorV2';
import { getCountryNames } from './getCountryNames';
import { getFlag } from './getFlag';

export type CountryPickerControls = SelectorControls;

interface CountryPickerProps {
  onSelect: (country: CountryCode) => void;
  /** The codes to choose from; all by default. */
  countries?: readonly string[];
  /** Opens the list. */
  ref?: Ref<CountryPickerControls>;
}

/** The countries with their flags and calling codes. */
export function CountryPicker({ onSelect, countries, ref }: CountryPickerProps) {
  const { i18n } = serviceLocator;
  const named = useMemo(() => getNamedCountries(countries), [countries]);
  return (
    <SelectorV2
      ref={ref}
      data={named}
      keyExtractor={({ code }) => code}
      onItemSelect={({ code }) => onSelect(code)}
      title={i18n.t('wallet.bank.country')}
      valueExtractor={({ code, name }) =>
        `${getFlag(code)}  ${name} (+${getCountryCallingCode(code)})`
      }
    />
  );
}

function getNamedCountries(codes: readonly string[] = getCountries()) {
  const names = getCountryNames();
  // Android would set up the rules of the language anew for each pair of `localeCompare`, and stand still meanwhile.
  const { compare } = new Intl.Collator(serviceLocator.i18n.locale);
  return getCountries()
    .flatMap((code) => {
      const name = names[code];
      return name && codes.includes(code) ? { code, name } : [];
    })
    .sort((a, b) => compare(a.name, b.name));
}
