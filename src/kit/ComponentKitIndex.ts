export { Avatar } from './avatar/AvatarIndex';
export { Button, ButtonComponent } from './buttons/ButtonIndex';
export { PressableLine } from './buttons/PressableLineIndex';
export { Icon, IconButton, IconButtonNext, IconCircled, IconNext } from './icons/IconsIndex';
export {
  Column,
  HairlineColumn,
  HairlineRow,
  HairlineSpacer,
  Item,
  Row,
  Spacer,
  withSpacer,
} from './layout/LayoutIndex';
export { ModalFullScreen, Screen, ScreenHeader, ScreenSection } from './screens/ScreenIndex';
export {
  B1,
  B2,
  B3,
  B4,
  Btn1,
  Btn2,
  Btn3,
  H1,
  H2,
  H3,
  H4,
  PressableText,
} from './typography/TypographyIndex';
