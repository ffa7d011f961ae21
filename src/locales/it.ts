/*
 * Sets the earn screen's title alone; the type lets others be absent.
 */
import type { TranslationTable } from './TranslationTable';

export const translationsIt: TranslationTable = {
  earnScreen: {
    title: 'Earn',
  },
};
