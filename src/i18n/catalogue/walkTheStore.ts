import type { French } from '../catalogueTypes';

export const en = {
  orderComplete: 'Order Completed! You just saved on groceries and on food waste',
} as const;

export const fr: French<typeof en> = {
  orderComplete:
    "Commande terminée\u202f! Vous venez de réduire votre facture d'épicerie et votre gaspillage alimentaire",
};
