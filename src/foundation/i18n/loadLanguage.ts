/*
 * Keeps the texts and date words of each language together and fetches them on demand. English is
 * bundled and present from the start; the others come through dynamic imports and then stay in one
 * shared record. Callers can ask that record synchronously first and wait for a load only when it
 * has nothing.
 */
import { translationsEn } from '@/locales/en';
import type { TranslationTable } from '@/locales/TranslationTable';
import { englishDateWords, type DateWords } from './dates';
import type { Language } from './languages';

export interface LanguageWords {
  table: TranslationTable;
  dateWords: DateWords;
}

const loaded: Partial<Record<Language, LanguageWords>> = {
  en: { table: translationsEn, dateWords: englishDateWords },
};

/**
 * Both imports are already under way when they arrive here as promises, so awaiting one after the
 * other costs no extra time. If either fails, the whole language fails.
 */
const join = async (
  table: Promise<TranslationTable>,
  dateWords: Promise<{ default: DateWords }>,
): Promise<LanguageWords> => ({ table: await table, dateWords: (await dateWords).default });

// A language costs nothing until it is chosen.
const loaders: Record<Exclude<Language, 'en'>, () => Promise<LanguageWords>> = {
  es: () =>
    join(
      import('@/locales/es').then(({ translationsEs }) => translationsEs),
      import('dayjs/locale/es'),
    ),
  ar: () =>
    join(
      import('@/locales/ar').then(({ translationsAr }) => translationsAr),
      import('dayjs/locale/ar'),
    ),
  de: () =>
    join(
      import('@/locales/de').then(({ translationsDe }) => translationsDe),
      import('dayjs/locale/de'),
    ),
  fr: () =>
    join(
      import('@/locales/fr').then(({ translationsFr }) => translationsFr),
      import('dayjs/locale/fr'),
    ),
  hi: () =>
    join(
      import('@/locales/hi').then(({ translationsHi }) => translationsHi),
      import('dayjs/locale/hi'),
    ),
  it: () =>
    join(
      import('@/locales/it').then(({ translationsIt }) => translationsIt),
      import('dayjs/locale/it'),
    ),
  ja: () =>
    join(
      import('@/locales/ja').then(({ translationsJa }) => translationsJa),
      import('dayjs/locale/ja'),
    ),
  pt: () =>
    join(
      import('@/locales/pt').then(({ translationsPt }) => translationsPt),
      import('dayjs/locale/pt'),
    ),
  ru: () =>
    join(
      import('@/locales/ru').then(({ translationsRu }) => translationsRu),
      import('dayjs/locale/ru'),
    ),
  th: () =>
    join(
      import('@/locales/th').then(({ translationsTh }) => translationsTh),
      import('dayjs/locale/th'),
    ),
  vi: () =>
    join(
      import('@/locales/vi').then(({ translationsVi }) => translationsVi),
      import('dayjs/locale/vi'),
    ),
  // The date words are those of 'zh-cn', and that name is the one the calendar forms are listed
  // under.
  zh: () =>
    join(
      import('@/locales/zh').then(({ translationsZh }) => translationsZh),
      import('dayjs/locale/zh-cn'),
    ),
  sk: () =>
    join(
      import('@/locales/sk').then(({ translationsSk }) => translationsSk),
      import('dayjs/locale/sk'),
    ),
};

/** What is there already: English, and the languages chosen since the start. */
export function getLanguage(language: Language): LanguageWords | undefined {
  return loaded[language];
}

export async function loadLanguage(language: Language): Promise<LanguageWords> {
  // The entry is written only after the loader succeeds, so a failed load leaves it empty and the
  // next call tries again. Calls that overlap each run the loader. English is in the record from
  // the start, which is why the cast can leave it out.
  return (loaded[language] ??= await loaders[language as Exclude<Language, 'en'>]());
}
