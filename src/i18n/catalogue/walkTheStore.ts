import type { French } from '../catalogueTypes';

const en = {
  orderComplete: 'Order Completed! You just saved on groceries and on food waste',
} as const;

const fr: French<typeof en> = {
  orderComplete:
    "Commande terminée ! Vous venez de réduire votre facture d'épicerie et votre gaspillage alimentaire",
};

export const texts = { en, fr };
