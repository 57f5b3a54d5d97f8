/** As `hitSlop`, where neighbours are near: the control takes the presses on itself, and no others. */
export const NO_SLOP = {};
