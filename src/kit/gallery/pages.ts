import type { ComponentType } from 'react';

import { AvatarsPage } from './AvatarsPage';
import { ButtonsPage } from './ButtonsPage';
import { ControlsPage } from './ControlsPage';
import { IconsPage } from './IconsPage';
import { InputsPage } from './InputsPage';
import { LayoutPage } from './LayoutPage';
import { MenusPage } from './MenusPage';
import { ScreensPage } from './ScreensPage';
import { SheetsPage } from './SheetsPage';
import { StatusPage } from './StatusPage';
import { TextsPage } from './TextsPage';

/** The pages of the gallery, one for each family of the kit. */
export const PAGES: Record<string, ComponentType> = {
  layout: LayoutPage,
  texts: TextsPage,
  icons: IconsPage,
  buttons: ButtonsPage,
  avatars: AvatarsPage,
  menus: MenusPage,
  screens: ScreensPage,
  status: StatusPage,
  sheets: SheetsPage,
  inputs: InputsPage,
  controls: ControlsPage,
};
