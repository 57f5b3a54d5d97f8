/*
 * Holds the wording for price differences per serving, in English and French.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * `decrement` has no slot: the amount is added after it, and its trailing space keeps the two
 * apart, so it must not be trimmed. With $2.00, `increment` gives "+ $2.00 per serving", and "Save
 * " followed by `priceDifference` gives "Save $2.00 per serving".
 */
const en = {
  increment: '+ {{priceDifference}} per serving',
  decrement: 'Save ',
  priceDifference: '{{priceDifference}} per serving',
} as const;

/**
 * "Épargnez " keeps the trailing space for the same reason. The plus sign is part of the text, so
 * the amount should come without a sign.
 */
const fr: Translation<typeof en> = {
  increment: '+ {{priceDifference}} par portion',
  decrement: 'Épargnez ',
  priceDifference: '{{priceDifference}} par portion',
};

export const texts: Texts<typeof en> = { en, fr };
