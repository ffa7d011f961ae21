import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { Language } from '@/foundation/i18n/languages';

interface CountryTable {
  /** By the two letters of a country. The first name is the most formal one. */
  countries: Record<string, string | string[]>;
}

// `require`, so that a language costs nothing until it is needed.
const loaders: Record<Language, () => CountryTable> = {
  en: () => require('i18n-iso-countries/langs/en.json'),
  es: () => require('i18n-iso-countries/langs/es.json'),
  ar: () => require('i18n-iso-countries/langs/ar.json'),
  de: () => require('i18n-iso-countries/langs/de.json'),
  fr: () => require('i18n-iso-countries/langs/fr.json'),
  hi: () => require('i18n-iso-countries/langs/hi.json'),
  it: () => require('i18n-iso-countries/langs/it.json'),
  ja: () => require('i18n-iso-countries/langs/ja.json'),
  pt: () => require('i18n-iso-countries/langs/pt.json'),
  ru: () => require('i18n-iso-countries/langs/ru.json'),
  th: () => require('i18n-iso-countries/langs/th.json'),
  vi: () => require('i18n-iso-countries/langs/vi.json'),
  zh: () => require('i18n-iso-countries/langs/zh.json'),
  sk: () => require('i18n-iso-countries/langs/sk.json'),
};

/** The names of countries in the member's language, by their two letters. */
export function getCountryNames(): Partial<Record<string, string>> {
  const { countries } = loaders[serviceLocator.i18n.locale]();
  return Object.fromEntries(
    Object.entries(countries).map(([code, names]) => [code, [names].flat()[0]]),
  );
}
