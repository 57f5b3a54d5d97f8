import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Manage your delivery',
  subTitle: "Don't forget you have {{credits}} available for this order!",
  creditButton: 'Use my credits',
  deliveryDate: 'Your delivery will be on',
  changeDate: 'Change delivery date',
  changeBoxSize: 'Change box size',
  changePlan: 'Change plan',
  cantMakeWeek: "Can't make it this week somehow?",
  skipWeek: 'Skip this week',
  editDelivery: 'Edit Delivery',
  chatWithUs: 'Chat with us',
  cantBeModified: 'This delivery can no longer be modified at this time',
  proceed: 'Skip anyway',
  cantBeSkipped: 'This delivery can’t be skipped',
} as const;

const fr: Translation<typeof en> = {
  title: 'Gérez votre livraison',
  subTitle: 'N’oubliez pas, vous avez {{credits}} de crédits disponibles pour cette boîte!',
  creditButton: 'Utiliser mes crédits',
  deliveryDate: 'Votre livraison est prévue le',
  changeDate: 'Modifier la date de livraison',
  changeBoxSize: 'Modifier la taille de la boîte',
  changePlan: 'Modifier le plan',
  cantMakeWeek: 'Cette semaine ne vous convient pas?',
  skipWeek: 'Sauter cette semaine',
  editDelivery: 'Modifier',
  chatWithUs: 'Clavarder avec nous',
  cantBeModified: 'Cette livraison ne peut plus être modifiée',
  proceed: 'Sauter quand même',
  cantBeSkipped: 'Cette livraison ne peut pas être sautée',
};

export const texts: Texts<typeof en> = { en, fr };
