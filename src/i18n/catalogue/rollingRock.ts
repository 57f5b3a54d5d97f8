import type { French } from '../catalogueTypes';

export const en = {
  deliveryDayChangedOne: 'Your delivery day has been changed to ',
  deliveryDayChangedTwo: ', make changes by ',
} as const;

export const fr: French<typeof en> = {
  deliveryDayChangedOne: 'Votre jour de livraison a été modifié pour ',
  deliveryDayChangedTwo: ', apportez des modifications avant le ',
};
