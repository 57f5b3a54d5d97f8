/*
 * Thanks the customer for a completed order, in English and French, with a single sentence that
 * takes no values.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  orderComplete: 'Order Completed! You just saved on groceries and on food waste',
} as const;

const fr: Translation<typeof en> = {
  orderComplete:
    "Commande terminée ! Vous venez de réduire votre facture d'épicerie et votre gaspillage alimentaire",
};

export const texts: Texts<typeof en> = { en, fr };
