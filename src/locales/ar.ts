/*
 * Holds no texts, which the type allows because names are optional.
 */
import type { TranslationTable } from './TranslationTable';

export const translationsAr: TranslationTable = {};
