import type { French } from '../catalogueTypes';

export const en = {
  orderComplete: 'Order Completed! You just saved on groceries and on food waste',
} as const;

export const fr: French<typeof en> = {
  orderComplete:
    "Commande terminée! Vous économisez sur l'épicerie et réduisez le gaspillage alimentaire",
};
