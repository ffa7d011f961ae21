import type { translationsEn } from '@/locales/en';

type PathIn<Table, Start extends string> = {
  [Name in keyof Table & string]: Table[Name] extends string
    ? `${Start}${Name}`
    : | PathIn<Table[Name], `${Start}${Name}.`>
      | (Table[Name] extends { one: string; other: string } ? `${Start}${Name}` : never);
}[keyof Table & string];

/** The path of a text in the English table, or of one that changes with a count. */
export type TranslationKey = PathIn<typeof translationsEn, ''>;
