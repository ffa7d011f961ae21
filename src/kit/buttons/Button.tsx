import { withSpacer } from '../layout/withSpacer';
import { ButtonComponent } from './ButtonComponent';

/** The button of every screen: solid, outlined or flat; plain, for the main action or for a warning. */
export const Button = withSpacer(ButtonComponent);
