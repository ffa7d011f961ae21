/*
 * Lets the member pick a country by its name and hands the code back to the form. The choices keep
 * the order of `countryList`, whatever the order of `allowed`.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { countryList } from './countries';
import { RowInputSelector } from './RowInputSelector';

interface CountrySelectorProps {
  /** The codes to choose from; all by default. */
  allowed?: readonly string[];
  selected: string;
  onSelected: (code: string) => void;
}

/**
 * An absent `allowed` lets all countries through, while an empty one leaves nothing to choose.
 */
export const CountrySelector = ({ allowed, ...selection }: CountrySelectorProps) => (
  <RowInputSelector
    {...selection}
    data={countryList.filter(({ code }) => allowed?.includes(code) ?? true)}
    keyExtractor={({ code }) => code}
    label={serviceLocator.i18n.t('wallet.bank.country')}
    valueExtractor={({ name }) => name}
  />
);
