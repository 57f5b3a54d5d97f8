/** Every amount is worked out in whole cents, and becomes dollars only in an answer. */
export type Cents = number;

/** "12.50" */
export const dollars = (cents: Cents): string => (cents / 100).toFixed(2);

export const sumOf = <Item>(items: readonly Item[], amountOf: (item: Item) => number): number =>
  items.reduce((sum, item) => sum + amountOf(item), 0);

/** To the nearest cent, half a cent upwards. A rate has at most three decimals, as 9.975 has. */
export const percentOf = (cents: Cents, rate: number): Cents =>
  Math.round((cents * Math.round(rate * 1000)) / 100_000);
