import { withSpacer } from '../layout/withSpacer';
import { TypographyComponent } from './TypographyComponent';

/** A text, with the spacing props. Its short forms are H1 to H4, B1 to B4 and Btn1 to Btn3. */
export const Typography = withSpacer(TypographyComponent);
