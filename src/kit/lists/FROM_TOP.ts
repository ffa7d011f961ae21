/**
 * For a list's `maintainVisibleContentPosition`: whoever sees its top sees what is new there. By itself the
 * list would keep the first row where it was, and put the new ones above, out of sight.
 */
export const FROM_TOP = { disabled: true };
