import type { ComponentType } from 'react';

import { AvatarsPage } from './AvatarsPage';
import { ButtonsPage } from './ButtonsPage';
import { ChannelsPage } from './ChannelsPage';
import { ControlsPage } from './ControlsPage';
import { ErrorsPage } from './ErrorsPage';
import { IconsPage } from './IconsPage';
import { ImagesPage } from './ImagesPage';
import { InputsPage } from './InputsPage';
import { LayoutPage } from './LayoutPage';
import { ListsPage } from './ListsPage';
import { MenusPage } from './MenusPage';
import { RichTextPage } from './RichTextPage';
import { ScreensPage } from './ScreensPage';
import { SheetsPage } from './SheetsPage';
import { StatusPage } from './StatusPage';
import { TextsPage } from './TextsPage';
import { TopbarsPage } from './TopbarsPage';

/** The pages of the showcase, one for each family of the kit. */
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
  topbars: TopbarsPage,
  lists: ListsPage,
  channels: ChannelsPage,
  'rich-text': RichTextPage,
  images: ImagesPage,
  errors: ErrorsPage,
};
