import { changeEach, changeIn } from './places';

/**
 * The service writes one and the same number as 9.99 here and as "9.99" there. Gives what it sent with
 * numbers in the named places, or the very same where they are numbers already.
 *
 *     withNumbers(products, ['price', 'proteins.price', 'plan_prices.*'])
 */
export const withNumbers = <Received>(received: Received, places: readonly string[]): Received =>
  changeIn(received, places, toNumbers);

function toNumbers(part: unknown): unknown {
  if (Array.isArray(part)) return changeEach(part, toNumbers);
  return typeof part === 'string' ? toNumber(part) : part;
}

function toNumber(text: string): number | string {
  const number = Number(text);
  return text.trim() !== '' && Number.isFinite(number) ? number : text;
}
