/** What the controls lie on is always dark. */
export const CONTROL_COLOR = '#F7F7F7';
export const CONTROL_SIZE = 26;
