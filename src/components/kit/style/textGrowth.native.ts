/** The phone itself makes texts larger. */
export const textGrowth = 1;
