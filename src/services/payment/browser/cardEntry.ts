/*
 * Holds the rules for a card's number, expiration and cvc, as functions over an entry of bare
 * digits. `withTyped` makes the next entry from typed text and cuts it to the lengths that the
 * number calls for. `validityOf` judges one part of it, `stateOf` sums the parts up for the form,
 * and `shownText` adds the spaces and the slash for display alone.
 */
import type { CardFieldState } from '../types';

/** The digits in the three parts of the field. */
export interface CardEntry {
  number: string;
  expiration: string;
  cvc: string;
}

export type CardPart = keyof CardEntry;
type Validity = CardFieldState['validNumber'];

const isAmex = (number: string) => /^3[47]/.test(number);

export const lengthsOf = (number: string): Record<CardPart, number> =>
  isAmex(number) ? { number: 15, expiration: 4, cvc: 4 } : { number: 16, expiration: 4, cvc: 3 };

function hasRightCheckDigit(number: string): boolean {
  // Counted from the right, every second digit is doubled, less 9 if that gives two digits (8
  // becomes 16, then 7). In 4242424242424242 each "42" adds 2 + 8, so the sum is 80 and passes.
  const sum = Array.from(number, Number)
    .reverse()
    .map((digit, place) => (place % 2 ? digit * 2 - (digit > 4 ? 9 : 0) : digit))
    .reduce((all, one) => all + one, 0);
  return sum % 10 === 0;
}

/**
 * Expects all four digits, "0460" for month 4 of 2060; with the year still missing it would give
 * 2000.
 */
export const expiryOf = (expiration: string) => ({
  exp_month: Number(expiration.slice(0, 2)),
  exp_year: 2000 + Number(expiration.slice(2)),
});

function isToCome(expiration: string): boolean {
  const { exp_month, exp_year } = expiryOf(expiration);
  // `Date` counts months from 0, so this is the first day of the month after: 12/60 holds until 1
  // January 2061.
  return exp_month >= 1 && exp_month <= 12 && new Date(exp_year, exp_month, 1) > new Date();
}

export function validityOf(entry: CardEntry, part: CardPart): Validity {
  const digits = entry[part];
  if (digits.length < lengthsOf(entry.number)[part]) return 'Incomplete';
  if (part === 'number') return hasRightCheckDigit(digits) ? 'Valid' : 'Invalid';
  return part === 'cvc' || isToCome(digits) ? 'Valid' : 'Invalid';
}

export const PARTS: readonly CardPart[] = ['number', 'expiration', 'cvc'];

export const stateOf = (entry: CardEntry): CardFieldState => ({
  complete: PARTS.every((part) => validityOf(entry, part) === 'Valid'),
  validNumber: validityOf(entry, 'number'),
});

/** The entry after a part was given this text. */
export function withTyped(entry: CardEntry, part: CardPart, text: string): CardEntry {
  const digits = text.replace(/\D/g, '');
  // "4" can only mean April, and browsers fill in the year with four digits.
  const meant =
    part === 'expiration'
      ? digits.replace(/^[2-9]/, '0$&').replace(/^(\d\d)20(\d\d)$/, '$1$2')
      : digits;
  // The lengths come from the new number, so changing it can shorten the cvc as well: 1234 beside
  // 37… becomes 123 once the number begins with 4.
  const next = { ...entry, [part]: meant };
  const lengths = lengthsOf(next.number);
  return {
    number: next.number.slice(0, lengths.number),
    expiration: next.expiration.slice(0, lengths.expiration),
    cvc: next.cvc.slice(0, lengths.cvc),
  };
}

/** In the groups in which the card shows them. */
export function shownText(entry: CardEntry, part: CardPart): string {
  if (part === 'cvc') return entry.cvc;
  // The slash waits for a third digit, "126" reading "12/6". Put behind "12" already, it would
  // come back each time the person deleted it.
  if (part === 'expiration') return entry.expiration.replace(/^(\d\d)(?=\d)/, '$1/');
  return isAmex(entry.number)
    ? [entry.number.slice(0, 4), entry.number.slice(4, 10), entry.number.slice(10)].join(' ').trim()
    : entry.number.replace(/\d{4}(?=\d)/g, '$& ');
}
