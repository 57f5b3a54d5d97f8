export type Show = (what: string, result: string) => void;

export const median = (values: readonly number[]): number =>
  values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)] ?? NaN;

/** The most that a figure may be. */
export const aim = (figure: number, most: number): string =>
  `(aim: ${most}${figure <= most ? '' : ', missed'})`;

/**
 * How many times as long something takes as its yardstick. That is the same on every machine, as long as both
 * are the same kind of work, measured in turns, and equally new to the browser.
 */
export function compared(
  times: readonly number[],
  yardstick: { name: string; times: readonly number[] },
  most: number,
): string {
  const [own, other] = [median(times), median(yardstick.times)];
  const ratio = (own / other).toFixed(2);
  return `${ratio} × ${yardstick.name} ${aim(Number(ratio), most)}   ${own.toFixed(0)} and ${other.toFixed(0)} ms`;
}
