/**
 * Sorts a copy; of 4, 1, 3, 2 it gives 3, of none NaN.
 */
export const median = (values: readonly number[]): number =>
  values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)] ?? NaN;
