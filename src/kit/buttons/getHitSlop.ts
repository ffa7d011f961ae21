/** The smallest target that a finger hits reliably. */
const SMALLEST_TARGET = 44;

/** How far the touch area of a control reaches beyond it on each side, by the control's smaller side. */
export const getHitSlop = (points: number) => Math.max(0, (SMALLEST_TARGET - points) / 2);
