import { translationsEn } from '@/locales/en';
import type { TranslationTable } from '@/locales/TranslationTable';
import { englishDateWords, type DateWords } from './dates';
import type { Language } from './languages';

interface LanguageWords {
  table: TranslationTable;
  dateWords: DateWords;
}

// `require`, so that a language costs nothing until it is chosen and is there at once when it is.
const loaders: Record<Language, () => LanguageWords> = {
  en: () => ({ table: translationsEn, dateWords: englishDateWords }),
  es: () => ({
    table: require('@/locales/es').translationsEs,
    dateWords: require('dayjs/locale/es'),
  }),
  ar: () => ({
    table: require('@/locales/ar').translationsAr,
    dateWords: require('dayjs/locale/ar'),
  }),
  de: () => ({
    table: require('@/locales/de').translationsDe,
    dateWords: require('dayjs/locale/de'),
  }),
  fr: () => ({
    table: require('@/locales/fr').translationsFr,
    dateWords: require('dayjs/locale/fr'),
  }),
  hi: () => ({
    table: require('@/locales/hi').translationsHi,
    dateWords: require('dayjs/locale/hi'),
  }),
  it: () => ({
    table: require('@/locales/it').translationsIt,
    dateWords: require('dayjs/locale/it'),
  }),
  ja: () => ({
    table: require('@/locales/ja').translationsJa,
    dateWords: require('dayjs/locale/ja'),
  }),
  pt: () => ({
    table: require('@/locales/pt').translationsPt,
    dateWords: require('dayjs/locale/pt'),
  }),
  ru: () => ({
    table: require('@/locales/ru').translationsRu,
    dateWords: require('dayjs/locale/ru'),
  }),
  th: () => ({
    table: require('@/locales/th').translationsTh,
    dateWords: require('dayjs/locale/th'),
  }),
  vi: () => ({
    table: require('@/locales/vi').translationsVi,
    dateWords: require('dayjs/locale/vi'),
  }),
  zh: () => ({
    table: require('@/locales/zh').translationsZh,
    dateWords: require('dayjs/locale/zh-cn'),
  }),
  sk: () => ({
    table: require('@/locales/sk').translationsSk,
    dateWords: require('dayjs/locale/sk'),
  }),
};

export function loadLanguage(language: Language): LanguageWords {
  return loaders[language]();
}
