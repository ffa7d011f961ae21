/*
 * Sets the earn screen's title alone; the type lets others be absent.
 */
import type { TranslationTable } from './TranslationTable';

export const translationsVi: TranslationTable = {
  earnScreen: {
    title: 'Earn',
  },
};
