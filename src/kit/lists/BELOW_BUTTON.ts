/** For the content of a list with a round button over it: its end can be scrolled clear of the button. */
export const BELOW_BUTTON = { paddingBottom: 100 };
