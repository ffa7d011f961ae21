import type { translationsEn } from './en';

type PartOf<Texts> = {
  readonly [Name in keyof Texts]?: Texts[Name] extends string ? string : PartOf<Texts[Name]>;
};

/** Part of the English texts in another language. */
export type TranslationTable = PartOf<typeof translationsEn>;
