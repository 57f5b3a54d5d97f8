/*
 * Holds the message for a confirmed order; detail ends in 'for' or 'pour le', so a date has to
 * follow it.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Hooray!',
  detail: 'You have an order confirmed for',
  buttonCTA: 'Continue Shopping',
} as const;

const fr: Translation<typeof en> = {
  title: 'Hourra!',
  detail: 'Votre commande est confirmée pour le',
  buttonCTA: 'Continuer à magasiner',
};

export const texts: Texts<typeof en> = { en, fr };
