import type { Texts, Translation } from '../catalogueTypes';

const en = {
  deliveryDayChangedOne: 'Your delivery day has been changed to ',
  deliveryDayChangedTwo: ', make changes by ',
} as const;

const fr: Translation<typeof en> = {
  deliveryDayChangedOne: 'Votre jour de livraison a été modifié pour ',
  deliveryDayChangedTwo: ', apportez des modifications avant le ',
};

export const texts: Texts<typeof en> = { en, fr };
