import type { ComponentType } from 'react';

import { ButtonsPage } from './ButtonsPage';
import { IconsPage } from './IconsPage';
import { LayoutPage } from './LayoutPage';
import { SheetsPage } from './SheetsPage';
import { TextsPage } from './TextsPage';

/** The pages of the gallery, one for each family of the kit. */
export const PAGES: Record<string, ComponentType> = {
  layout: LayoutPage,
  texts: TextsPage,
  icons: IconsPage,
  buttons: ButtonsPage,
  sheets: SheetsPage,
};
