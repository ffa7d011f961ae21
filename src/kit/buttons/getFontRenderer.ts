import { Btn1, Btn2, Btn3 } from '../typography/texts';
import type { ButtonSize } from './buttonSizes';

/** The text component for the label of a button of this size. */
export function getFontRenderer(size: ButtonSize) {
  switch (size) {
    case 'pill':
    case 'tiny':
      return Btn3;
    case 'small':
      return Btn2;
    default:
      return Btn1;
  }
}
